/*
 * Lets the buyer confirm the handover in two presses: the first opens a panel with the
 * consequences, the second sends the confirmation. The card disappears once the receipt has been
 * accepted or the deal leaves nothing to confirm, and explains what is still awaited while
 * confirming is not yet possible. The write checks the latest record again before it sends, and
 * reads the steps afterwards to tell whether the confirmation arrived.
 */
import { Button, Card, InlineAlert, IntoView, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { confirmDealReceipt } from '../../api/calls/assetDeals';
import type { AssetDealDetail } from '../../records/assets/AssetDeal';
import { ClosingButton } from '../../shared/ClosingButton';
import { isReceiptInReview, isReceiptStep } from '../dealWords/dealSteps';
import { PanelAnswer } from './PanelAnswer';
import type { DealProps } from './useDeal';

/** The buyer's word that all was handed over. */
export function ReceiptCard({ deal }: DealProps) {
  const { dealId, isBuyer, priceText, record, ready, busy, running, panel, toggle } = deal;
  const { noun } = deal.kind;
  if (!isBuyer || isConfirmed(deal) || deal.deal.completion_approved_at || record.closed) return null;
  // When confirming is not possible, the card stays only to say what it waits for. A deal that is
  // over or a receipt already in review has nothing to wait for here.
  if (!record.canConfirmReceipt && (deal.isOver || isReceiptInReview(deal.steps))) return null;

  const confirm = () =>
    deal.write({
      name: 'receipt',
      sends: 'CONFIRM',
      // The buyer agreed to the text and price on the screen, so a deal that differs from what was
      // shown needs a new look before the confirmation goes out.
      obstacle: ({ record: now, isAsShown }) => !(now.canConfirmReceipt && isAsShown) && 'Deal changed. Review again.',
      // Sends the version of the record that passed the check above, not the one from this render.
      send: ({ record: now }) => confirmDealReceipt(dealId, now.version),
      // A receipt in review proves this confirmation only if it was not in review when the button
      // was pressed; `deal.steps` still holds the steps of that moment. An accepted receipt counts
      // in either case.
      isDone: (now) => isConfirmed(now) || (isReceiptInReview(now.steps) && !isReceiptInReview(deal.steps)),
      isFinal: true,
      done: 'Receipt recorded. Check the settlement status below.',
    });

  return (
    <Card style={styles.card}>
      <ThemedText variant="heading">{`Confirm you received the ${noun}`}</ThemedText>
      {!record.canConfirmReceipt && (
        <ThemedText tone="muted">
          {`Available after the necessary payment and ${noun} checks are confirmed.`}
        </ThemedText>
      )}
      {record.canConfirmReceipt && panel !== 'RECEIPT' && (
        <Button block disabled={!ready} onPress={() => toggle('RECEIPT')}>
          Review receipt confirmation
        </Button>
      )}
      {record.canConfirmReceipt && panel === 'RECEIPT' && (
        <IntoView>
          <Stack gap={3}>
            <InlineAlert tone="warning">
              {`Confirm only if you received the ${noun} and its ownership documents as agreed. This is a completion decision, not confirmation of seller payment.`}
            </InlineAlert>
            <ThemedText variant="label">{`Marevo can then pay the seller your ${priceText}.`}</ThemedText>
            <PanelAnswer deal={deal} name="receipt" />
            <Button block disabled={!ready} loading={running === 'receipt'} onPress={confirm}>
              {`I received the ${noun} and documents`}
            </Button>
            <ClosingButton block disabled={busy} onPress={() => toggle('RECEIPT')}>
              Not yet
            </ClosingButton>
          </Stack>
        </IntoView>
      )}
    </Card>
  );
}

/**
 * Missing steps count as not confirmed.
 */
const isConfirmed = ({ steps }: AssetDealDetail) =>
  !!steps?.some((step) => isReceiptStep(step) && step.state === 'ACCEPTED');

const styles = StyleSheet.create({ card: { gap: 12 } });
