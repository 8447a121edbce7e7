/*
 * Shows a single button until the form of this supplier is open, then the fields of an agreement
 * record. The values and the open state live in useBusinessForm under a key with the supplier's
 * id, while whether the details are unfolded is local state. Saving trims the details and hands
 * the form itself to writes.addAgreement together with the values.
 */
import { Button, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessSupplier } from '../../records/business/suppliers';
import { useBusinessForm } from '../page/useBusinessForm';
import { supplierInWords } from './supplierInWords';
import type { SupplierWrites } from './useSupplierWrites';

const EMPTY = { title: '', quoteId: '', terms: '', startsOn: '', endsOn: '' };

interface AgreementFormProps {
  supplier: BusinessSupplier;
  writes: SupplierWrites;
}

/** Notes what was agreed with a supplier. What was typed is kept for this supplier until it is saved. */
export function AgreementForm({ supplier, writes }: AgreementFormProps) {
  const { id, acceptedPrices } = supplier;
  const form = useBusinessForm(`agreement ${id}`, EMPTY);
  const { change } = form;
  const { title, quoteId, terms, startsOn, endsOn } = form.values;
  // Starts unfolded if the kept draft already has terms or a date, so that typed details aren't
  // hidden when the user comes back. This is read on the first render only; afterwards the toggle
  // decides.
  const [hasDetails, setHasDetails] = useState(Boolean(terms || startsOn || endsOn));
  const { busy, running } = writes;

  // An unchosen quoteId is left out of the request altogether, whereas terms and dates are sent
  // even when they are blank. Folding the details away doesn't clear them, so hidden values are
  // saved too.
  const save = () =>
    writes.addAgreement(
      {
        title,
        ...(quoteId && { quoteId }),
        terms: terms.trim(),
        startsOn: startsOn.trim(),
        endsOn: endsOn.trim(),
      },
      form,
    );

  // The hooks above must stay before this early return, as React needs them to run in the same
  // order on every render.
  if (!form.isOpen) {
    return (
      <Button
        block
        variant="secondary"
        about={supplierInWords(supplier)}
        disabled={busy}
        onPress={() => {
          // This component stays mounted while its form is closed, so without the reset a new form
          // would open with the details as the last one left them.
          setHasDetails(false);
          form.open();
        }}
      >
        Save an agreement record
      </Button>
    );
  }
  return (
    <Stack gap={3}>
      <ThemedText>
        Keep a private record of a purchasing arrangement. This does not create a new contract or payment.
      </ThemedText>
      <TextInput
        label="Agreement name"
        maxLength={120}
        editable={!busy}
        value={title}
        onChangeText={(text) => change({ title: text })}
      />
      {acceptedPrices.length > 0 && (
        <Select
          label="Link an accepted price (optional)"
          options={[
            { value: '', label: 'No accepted price' },
            ...acceptedPrices.map((price) => ({ value: price.id, label: price.label })),
          ]}
          disabled={busy}
          value={quoteId}
          onValueChange={(chosen) => change({ quoteId: chosen })}
        />
      )}
      <Button block variant="secondary" expanded={hasDetails} onPress={() => setHasDetails(!hasDetails)}>
        {hasDetails ? 'Hide details' : 'Add dates and details'}
      </Button>
      {hasDetails && (
        <>
          <TextInput
            label="What was agreed?"
            multiline
            maxLength={500}
            editable={!busy}
            value={terms}
            onChangeText={(text) => change({ terms: text })}
          />
          <TextInput
            label="Start date (YYYY-MM-DD)"
            placeholder="2026-12-04"
            maxLength={10}
            editable={!busy}
            value={startsOn}
            onChangeText={(text) => change({ startsOn: text })}
          />
          <TextInput
            label="End date (YYYY-MM-DD)"
            maxLength={10}
            editable={!busy}
            value={endsOn}
            onChangeText={(text) => change({ endsOn: text })}
          />
        </>
      )}
      <Button block loading={running === 'agreement'} disabled={busy || !title.trim()} onPress={() => void save()}>
        Save record
      </Button>
      <Button block variant="secondary" disabled={busy} onPress={form.clear}>
        Cancel
      </Button>
    </Stack>
  );
}
