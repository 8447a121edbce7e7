/*
 * Renders the form with which a member asks for permission to sell one asset: a market, a price, a
 * reason and a confirmation that the business has the right to sell. The typed values live in the
 * business form, while the price, the trimmed note and the list of what is missing are worked out
 * afresh on each render. Sending goes through the shared writes, whose busy flag locks the fields
 * and whose failure under the name REQUEST is shown above the send button.
 */
import { AmountInput, AnswerAlert, Button, Select, Stack, TextInput, ThemedText } from '@marevo/ui';
import { longRequestKey } from '@marevo/ui/writes';
import { changeAssetDisposal } from '../../../api/calls/businessAssets';
import type { BusinessAssetDetail } from '../../../records/business/assets';
import { useBusinessForm } from '../../page/useBusinessForm';
import { assetMoney } from '../AssetForm';
import type { AssetWrites } from '../useAsset';
import { isRequestFor, missingForSale, saleChannels } from './disposalRules';

interface AskToSellProps {
  detail: BusinessAssetDetail;
  writes: AssetWrites;
  onClose: () => void;
}

/** Asks once for permission to sell a thing. */
export function AskToSell({ detail, writes, onClose }: AskToSellProps) {
  const { asset, businessId } = detail;
  // The asset id is part of the form's name, so what is typed for one asset is not filed under
  // another.
  const form = useBusinessForm(`sell ${asset.id}`, {
    vertical: asset.saleVertical,
    price: '',
    note: '',
    isConfirmed: false,
  });
  const { values, change } = form;
  const channels = saleChannels(asset);
  // A colleague may have corrected the kind of thing: the chosen market may not be open to it any more.
  const vertical = channels.some(({ value }) => value === values.vertical) ? values.vertical : asset.saleVertical;
  // Takes the corrected market, not the stored choice, because an ownership document is asked for
  // in every market but SECOND_HAND.
  const missing = missingForSale(detail, vertical);
  // The note is trimmed here because isRequestFor trims only the saved copy before it compares the
  // two. A note of spaces becomes empty and keeps the send button off.
  const [price, note] = [assetMoney(values.price), values.note.trim()];
  const failure = writes.failureOf('REQUEST');
  const send = () => {
    const request = {
      action: 'REQUEST',
      assetVersion: asset.version,
      vertical,
      price,
      note,
      confirmOwned: true,
    };
    void writes.write({
      name: 'REQUEST',
      sends: request,
      form,
      newKey: longRequestKey,
      // The key joins the body only here, so the request compared in isDone stays free of it.
      send: ({ key }) => changeAssetDisposal(businessId, asset.id, { ...request, key }),
      isDone: ({ disposal }) => isRequestFor(disposal?.current, request),
      isFinal: true,
      // The request rests on the version on screen and on no other request being in force; a
      // colleague's edit or earlier request makes this false.
      isAsSeen: (now) => now.asset.version === asset.version && !now.disposal?.current,
      changedText: 'This item has changed meanwhile. Check it before you ask.',
      close: onClose,
    });
  };
  const leave = () => {
    // A running write keeps its outcome, since BusinessDisposal can still show a REQUEST failure
    // beside the request in force after this form has gone.
    if (!writes.busy) writes.forgetOutcome();
    onClose();
  };
  return (
    <Stack gap={3} evenButtons>
      <Select
        label="Where should we sell it?"
        options={channels}
        value={vertical}
        onValueChange={(chosen) => change({ vertical: chosen })}
        disabled={writes.busy}
      />
      {missing.map((text) => (
        <ThemedText key={text}>{text}</ThemedText>
      ))}
      <AmountInput
        cents
        label="Selling price (UGX)"
        value={values.price}
        onChange={(typed) => change({ price: typed })}
        editable={!writes.busy}
      />
      <TextInput
        label="Why are we selling it?"
        multiline
        value={values.note}
        onChangeText={(typed) => change({ note: typed })}
        editable={!writes.busy}
      />
      <Button
        variant={values.isConfirmed ? 'primary' : 'secondary'}
        selected={values.isConfirmed}
        disabled={writes.busy}
        onPress={() => change({ isConfirmed: !values.isConfirmed })}
      >
        {values.isConfirmed
          ? 'Confirmed: the business has the right to sell'
          : 'Confirm the business owns it and can sell it'}
      </Button>
      {failure && <AnswerAlert tone="alert">{failure}</AnswerAlert>}
      <Button
        loading={writes.running === 'REQUEST'}
        disabled={writes.busy || missing.length > 0 || !values.isConfirmed || !price || !note}
        onPress={send}
      >
        Send request
      </Button>
      <Button variant="secondary" onPress={leave}>
        Back
      </Button>
    </Stack>
  );
}
