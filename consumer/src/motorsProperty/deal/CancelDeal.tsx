import { Button, Card, IntoView, TextInput, ThemedText } from '@marevo/ui';
import { arrivedAnyway } from '@marevo/ui/writes';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getAssetDeal, withdrawDeal } from '../../api/calls/assetDeals';
import { ChoiceButtons } from '../selling/ChoiceButtons';
import type { DealProps } from './useDeal';

const REASONS = ['I changed my mind', 'We could not agree', 'I cannot go ahead'].map((text) => [text, text] as const);

/** Either side can end a deal before any payment has begun. */
export function CancelDeal({ deal }: DealProps) {
  const { offer, record, ready, panel, toggle, isPaymentUnclear } = deal;
  const mayCancel =
    !record.closed &&
    !record.dispute &&
    offer.paymentState === 'CREATED' &&
    !record.latestPayment &&
    // A payment may be on its way that the server has not shown yet.
    !isPaymentUnclear;
  if (!mayCancel) return null;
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
  const [reason, setReason] = useState('');
  const isVehicle = kind.vertical === 'MOTORS';

  const cancel = () =>
    deal.run('cancel', async ({ offer, record }) => {
      if (record.latestPayment || offer.paymentState !== 'CREATED') {
        throw new Error('Payment work has started. Report a problem instead.');
      }
      await withdrawDeal(dealId, reason).catch((error: unknown) =>
        arrivedAnyway(error, async () => !!(await getAssetDeal(dealId)).deal.withdrawn_at),
      );
      return { tone: 'success', text: 'Deal withdrawn.' };
    });

  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading" accessibilityRole="header">
        Cancel this deal
      </ThemedText>
      {isVehicle && <ChoiceButtons block choices={REASONS} value={reason} disabled={busy} onChange={setReason} />}
      <TextInput
        label={isVehicle ? 'Other reason (optional)' : 'Why do you want to cancel?'}
        multiline
        value={reason}
        onChangeText={setReason}
        editable={!busy}
      />
      <Button
        block
        variant="danger"
        disabled={!ready || reason.trim() === ''}
        loading={running === 'cancel'}
        onPress={cancel}
      >
        Confirm cancellation
      </Button>
      <Button block variant="secondary" about="cancellation" disabled={busy} onPress={() => toggle('WITHDRAW')}>
        Back
      </Button>
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
