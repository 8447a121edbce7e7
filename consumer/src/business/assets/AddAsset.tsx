/*
 * Shows the form for a new durable thing and sends it to the server under a key that the sender
 * supplies. The typed values and the state of the sending come from useNewAsset, which the list
 * calls too, so the list can still tell what became of a thing after its form was left. Choosing a
 * purchase line fills in the name and takes the place of cost and date. Saving first fixes that
 * line in the form and then posts; success refreshes the asset queries and, if the screen is still
 * in front, opens the new thing.
 */
import { AmountInput, Button, IntoView, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { Fragment, useState } from 'react';
import { addAsset, getAssetReceipts } from '../../api/calls/businessAssets';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { AssetReceiptLine, BusinessAssetBook } from '../../records/business/assets';
import { useSendOnce } from '../../shared/useSendOnce';
import { BackTo } from '../page/BackTo';
import { useOpenBusiness } from '../page/OpenBusinessContext';
import { SendingOutcome } from '../page/SendingOutcome';
import { useBusinessForm } from '../page/useBusinessForm';
import { businessKey, ofThisBusiness, useBusinessQuery } from '../page/useBusinessQuery';
import { type AssetForm, assetMoney, emptyAssetForm } from './AssetForm';
import { ASSET_CATEGORY_LABELS, ASSET_CONDITION_LABELS, choicesOf } from './assetWords';
import { PlaceAndUser } from './PlaceAndUser';

interface AddAssetProps {
  /**
   * Undefined while no page of the register has been read. The form then offers no purchases,
   * saved places or people.
   */
  book: BusinessAssetBook | undefined;
  onBack: () => void;
  onAdded: (assetId: string) => void;
}

/** The thing that is being added. It stays until it is saved. */
export function useNewAsset() {
  const { businessId } = useOpenBusiness();
  // The initializer runs once per mount, so the start values, with today's date among them, stay
  // the same object through later renders.
  const [empty] = useState(emptyAssetForm);
  const form = useBusinessForm('asset', { ...empty, receipt: null as AssetReceiptLine | null, isOwned: false });
  const failureText = 'Could not complete this action.';
  return { form, sending: useSendOnce({ record: `new asset of ${businessId}`, form, failureText }) };
}

/** Adds a thing to the register, once. */
export function AddAsset({ book, onBack, onAdded }: AddAssetProps) {
  const { businessId } = useOpenBusiness();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { form, sending } = useNewAsset();
  const { values, change } = form;
  const { busy, isUnclear } = sending;
  // If the thing may have been saved, the form must not scroll into view: the message below it comes first.
  const [Place] = useState(() => (isUnclear ? Fragment : IntoView));
  // After a lost answer, the form can only be sent again as it was: a changed one could add a second thing.
  const isLocked = busy || isUnclear;
  // Purchase lines are wanted only when the book sets testImports; a book that is not there yet
  // counts as a no. As long as there are no lines, the code below works with an empty list.
  const receipts = useBusinessQuery({
    name: ['asset-receipts'],
    read: getAssetReceipts,
    isWanted: book?.testImports === true,
  }).data?.receipts;
  // The chosen line as the server gives it now, since its remaining count and next unit may have
  // moved on after it was chosen. It is undefined when nothing is chosen or the line is no longer
  // offered.
  const latest = receipts?.find(({ id }) => id === values.receipt?.id);
  // After a lost answer, the unit that was sent is kept: the purchase may name the next one already.
  const receipt = isUnclear ? values.receipt : (latest ?? values.receipt);
  // A chosen line that the last answer no longer holds is put in front, so that the select can
  // still show it. A line that is still there comes from the answer alone and is not listed twice.
  // With r1 chosen and only r2 returned, the options are r1 and r2.
  const offered = [...(receipt && !latest ? [receipt] : []), ...(receipts ?? [])];

  // An amount that cannot be read gives undefined and blocks the save, here and at the button. An
  // empty field does not block, as the cost is optional.
  const cost = assetMoney(values.cost);
  const save = () => {
    if (cost === undefined) return;
    // After a lost answer the line is taken from the form alone, so the one that is about to be
    // sent must be in there. Say r1 was chosen with unit 1 and a later read brought unit 2:
    // without this step the first post would name unit 2 and the repeat unit 1.
    change({ receipt });
    // confirmOwned can be a plain true because the save button stays disabled until the user has
    // confirmed it. Without a purchase line, receiptLineId and sourceUnit are left out altogether.
    const asset = {
      name: values.name,
      category: values.category,
      condition: values.condition,
      identification: values.identification,
      acquiredOn: values.acquiredOn,
      cost,
      locationId: values.locationId,
      custodianId: values.custodianId,
      locationNote: values.locationNote,
      ownershipNote: values.ownershipNote,
      warrantyUntil: values.warrantyUntil,
      confirmOwned: true,
      ...(receipt && { receiptLineId: receipt.id, sourceUnit: receipt.nextUnit }),
    };
    void sending.send({
      sends: asset,
      // The key joins the body only here, so `sends` holds just what the user has entered.
      post: async (key) => ofThisBusiness(businessId, await addAsset(businessId, { ...asset, key })),
      onDone: () => void queries.invalidateQueries({ queryKey: businessKey(businessId, 'assets') }),
      close: (added) => {
        // An answer can come late. It opens the new thing only while this screen is in front, so
        // it does not move a user who has gone elsewhere.
        if (added && isInFront()) onAdded(added.asset.id);
      },
    });
  };

  // Forgets the failure that was shown here before going back, or the list would report it again.
  // The typed values are left alone and are there at the next visit.
  const leave = () => {
    sending.forgetFailure();
    onBack();
  };

  // Makes the props of a plain text field from its name: text('warrantyUntil') reads that value
  // and writes back a change of that field alone. The lock comes with it; fields that do not use
  // this helper have to pass the lock themselves.
  const text = (name: keyof AssetForm) => ({
    value: values[name],
    onChangeText: (typed: string) => change({ [name]: typed }),
    editable: !isLocked,
  });
  // "Bought elsewhere" matches no line, so the line is cleared and the typed fields stay. A real
  // line overwrites the name and empties cost and date, because their fields disappear and a value
  // left in them would be sent unseen.
  const chooseReceipt = (receiptId: string) => {
    const line = offered.find(({ id }) => id === receiptId);
    change({ receipt: line ?? null, ...(line && { name: line.name, cost: '', acquiredOn: '' }) });
  };
  return (
    <Place>
      <Stack gap={3} evenButtons>
        <BackTo label="Back to things we own" onBack={leave} />
        <ThemedText variant="bodySmall" tone="muted">
          Only add durable things the business owns, not food, meals or supplies that will be used up.
        </ThemedText>
        {offered.length > 0 && (
          <Select
            label="From a development purchase (optional)"
            options={[
              { value: '', label: 'Bought elsewhere' },
              ...offered.map(({ id, name, remaining, number }) => ({
                value: id,
                label: `${name} — ${remaining} available · ${number}`,
              })),
            ]}
            value={receipt?.id ?? ''}
            onValueChange={chooseReceipt}
            disabled={isLocked}
          />
        )}
        <TextInput label="What is it?" {...text('name')} />
        <Select
          label="Kind of thing"
          options={choicesOf(ASSET_CATEGORY_LABELS)}
          value={values.category}
          onValueChange={(category) => change({ category })}
          disabled={isLocked}
        />
        <TextInput label="Serial or identification number (optional)" {...text('identification')} />
        <Select
          label="Condition"
          options={choicesOf(ASSET_CONDITION_LABELS)}
          value={values.condition}
          onValueChange={(condition) => change({ condition })}
          disabled={isLocked}
        />
        {receipt ? (
          <ThemedText>Purchase cost comes from the accepted test goods record, excluding delivery.</ThemedText>
        ) : (
          <>
            <TextInput label="When we bought it (YYYY-MM-DD, optional)" {...text('acquiredOn')} />
            <AmountInput
              cents
              label="How much we paid (UGX, optional)"
              value={values.cost}
              onChange={(typed) => change({ cost: typed })}
              editable={!isLocked}
            />
          </>
        )}
        <PlaceAndUser form={values} book={book} onChange={change} disabled={isLocked} />
        <TextInput label="Ownership or document notes (optional)" multiline {...text('ownershipNote')} />
        <TextInput label="Warranty ends (YYYY-MM-DD, optional)" {...text('warrantyUntil')} />
        <Button
          variant={values.isOwned ? 'primary' : 'secondary'}
          selected={values.isOwned}
          disabled={isLocked}
          onPress={() => change({ isOwned: !values.isOwned })}
        >
          {values.isOwned ? 'Confirmed: owned by this business' : 'Confirm this is owned by the business'}
        </Button>
        <SendingOutcome
          sending={sending}
          unclear="This item may have been saved. Save it again to be sure: it is added only once."
        />
        <Button
          loading={busy}
          disabled={busy || cost === undefined || !values.isOwned || values.name.trim() === ''}
          onPress={save}
        >
          Save item
        </Button>
      </Stack>
    </Place>
  );
}
