/*
 * Lists the saved agreements of a supplier and, for those who can manage them, adds a way to close
 * each one and the form for a new one. Closing takes two steps: the row's button puts its id in
 * asked, and the question that replaces the button calls writes.closeAgreement. The form and the
 * closing share the same writes object, so busy locks both and StepOutcome reports on either by
 * its step name.
 */
import { Button, Divider, formatDate, Question, Stack, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import type { BusinessSupplier, SupplierAgreement } from '../../records/business/suppliers';
import { StepOutcome } from '../page/StepOutcome';
import { AgreementForm } from './AgreementForm';
import type { SupplierWrites } from './useSupplierWrites';

interface AgreementRecordsProps {
  supplier: BusinessSupplier;
  writes: SupplierWrites;
  canManage: boolean;
}

/** What was agreed with a supplier, as the business has noted it for itself. */
export function AgreementRecords({ supplier, writes, canManage }: AgreementRecordsProps) {
  const { agreements } = supplier;
  // The id of the one agreement whose closing is being confirmed, or undefined. Asking about
  // another row replaces it, so two questions can't be open together. That is also why running ===
  // 'close' is enough to mark the right question, though it names no agreement. A yes doesn't
  // reset the id: the question stays until its row leaves the list or the user keeps the record.
  const [asked, setAsked] = useState<string>();
  return (
    <>
      {agreements.length > 0 && (
        <Stack gap={3}>
          <Divider />
          <ThemedText variant="subheading">Saved agreement records</ThemedText>
          {agreements.map((agreement) => (
            <Stack key={agreement.id} gap={2}>
              <AgreementFacts agreement={agreement} />
              {canManage &&
                (asked === agreement.id ? (
                  <Question
                    plain
                    title="Close this record?"
                    text="You can't get it back."
                    yes="Yes, close it"
                    no="Keep record"
                    variant="danger"
                    disabled={writes.busy}
                    busy={writes.running === 'close'}
                    onYes={() => void writes.closeAgreement(agreement)}
                    onNo={() => setAsked(undefined)}
                  />
                ) : (
                  <Button
                    size="sm"
                    variant="secondary"
                    about={agreement.title}
                    disabled={writes.busy}
                    onPress={() => setAsked(agreement.id)}
                  >
                    Close record
                  </Button>
                ))}
            </Stack>
          ))}
        </Stack>
      )}
      {canManage && <AgreementForm supplier={supplier} writes={writes} />}
      <StepOutcome work={writes} done={{ agreement: 'Agreement record saved.', close: 'Agreement record closed.' }} />
    </>
  );
}

/**
 * One date is enough to show the period: with just an end date it reads "No start date – " and
 * then that date, and with neither the line is left out. The last line depends on acceptedQuoteId,
 * so a linked price isn't presented as still valid.
 */
function AgreementFacts({ agreement }: { agreement: SupplierAgreement }) {
  const { title, terms, startsOn, endsOn, acceptedQuoteId } = agreement;
  return (
    <Stack gap={1}>
      <ThemedText variant="label">{title}</ThemedText>
      {terms ? <ThemedText>{terms}</ThemedText> : null}
      {(startsOn || endsOn) && (
        <ThemedText variant="bodySmall">
          {`${startsOn ? formatDate(startsOn) : 'No start date'} – ${endsOn ? formatDate(endsOn) : 'No end date'}`}
        </ThemedText>
      )}
      <ThemedText variant="bodySmall" tone="muted">
        {acceptedQuoteId
          ? 'Linked to an accepted price; check its current validity.'
          : 'Internal note only; not a supplier commitment.'}
      </ThemedText>
    </Stack>
  );
}
