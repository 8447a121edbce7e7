/*
 * Offers to end a deal and sends the withdrawal with a reason. The outer component decides whether
 * cancelling is possible at all and swaps its button for the panel through the deal's shared
 * `panel` value. The panel keeps the reason as a form draft, hands the request to `deal.write`,
 * and shows a failure through PanelAnswer under the same name, 'cancel'.
 */
import { Button, Card, IntoView, TextInput, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { withdrawDeal } from '../../api/calls/assetDeals';
import { AskBeforeLeaving } from '../../shared/AskBeforeLeaving';
import { ClosingButton } from '../../shared/ClosingButton';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { ChoiceButtons } from '../selling/ChoiceButtons';
import { PanelAnswer } from './PanelAnswer';
import type { DealProps } from './useDeal';

/**
 * Each text is both value and label, so a pressed choice lands in the text field as it stands and
 * can be edited there before it is sent.
 */
const REASONS = ['I changed my mind', 'We could not agree', 'I cannot go ahead'].map((text) => [text, text] as const);

/** Either side can end a deal before any payment has begun. */
export function CancelDeal({ deal }: DealProps) {
  const { record, ready, panel, toggle, isOver, hasPayment } = deal;
  if (isOver || record.dispute || hasPayment) return null;
  return panel === 'WITHDRAW' ? (
    <IntoView>
      <CancelPanel deal={deal} />
    </IntoView>
  ) : (
    <Button block variant="secondary" disabled={!ready} onPress={() => toggle('WITHDRAW')}>
      Cancel this deal
    </Button>
  );
}

function CancelPanel({ deal }: DealProps) {
  const { dealId, kind, ready, busy, running, toggle } = deal;
  const form = useCustomerForm(`cancel ${dealId}`, { reason: '' });
  const { reason } = form.values;
  const setReason = (text: string) => form.change({ reason: text });
  const isVehicle = kind.vertical === 'MOTORS';
  const isSending = running === 'cancel';
  // Doubles as the rule that a reason is required: the confirm button stays disabled while this is
  // false, so a reason of blanks cannot be sent.
  const isUnsaved = reason.trim() !== '';

  const cancel = () =>
    deal.write({
      name: 'cancel',
      sends: reason,
      form,
      // Looks at the offer and record that `write` passes in, not at those of this render, since a
      // payment may have begun while the panel was open. A latest payment blocks the withdrawal
      // whatever its state.
      obstacle: ({ offer, record }) =>
        (record.latestPayment || offer.paymentState !== 'CREATED') &&
        'Payment work has started. Use "Something is wrong" instead.',
      send: () => withdrawDeal(dealId, reason),
      // A withdrawal time on the deal is the proof that it has ended, whether or not the answer to
      // this request arrived.
      isDone: ({ deal: now }) => !!now.withdrawn_at,
      isFinal: true,
      done: 'Deal withdrawn.',
    });

  return (
    <Card style={styles.card}>
      <AskBeforeLeaving when={isUnsaved && !isSending} onLeave={form.clear} />
      <ThemedText variant="heading">Cancel this deal</ThemedText>
      {isVehicle && <ChoiceButtons block choices={REASONS} value={reason} disabled={busy} onChange={setReason} />}
      <TextInput
        label={isVehicle ? 'Other reason (optional)' : 'Why do you want to cancel?'}
        multiline
        value={reason}
        onChangeText={setReason}
        editable={!busy}
      />
      <PanelAnswer deal={deal} name="cancel" />
      <Button block variant="danger" disabled={!ready || !isUnsaved} loading={isSending} onPress={cancel}>
        Confirm cancellation
      </Button>
      <ClosingButton
        block
        about="cancellation"
        disabled={busy}
        isUnsaved={isUnsaved}
        onPress={() => toggle('WITHDRAW')}
      >
        Back
      </ClosingButton>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
