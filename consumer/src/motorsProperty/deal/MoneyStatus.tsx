import { Card, InlineAlert, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { motorRefundLabel, motorSettlementLabel } from '../dealWords/dealPayment';
import { motorPrice } from '../facts/motorPrice';
import { ugandaMoment } from '../visits/ugandaTime';
import { sellerPaidText } from './sellerMoney';
import type { DealProps } from './useDeal';

const ELIGIBLE = {
  MOTORS: 'Seller proceeds become eligible seven days after verified handover and ownership transfer.',
  PROPERTY: 'Seller proceeds become eligible after verified transaction completion.',
};

/** Where the money is between buyer and seller. */
export function MoneyStatus({ deal }: DealProps) {
  const { kind, offer, record } = deal;
  const { settlementState, currency } = offer;
  const waitsForProperty = kind.vertical === 'PROPERTY' && settlementState === 'PENDING_COMPLETION';
  const release = ugandaMoment(record.releaseAt);
  return (
    <Card style={styles.card}>
      <ThemedText variant="heading">Money status</ThemedText>
      <ThemedText variant="subheading">
        {waitsForProperty
          ? 'Complete the property checks'
          : (sellerPaidText(deal, settlementState) ?? motorSettlementLabel(settlementState))}
      </ThemedText>
      {record.dispute && (
        <InlineAlert tone="warning">
          A problem has been reported. Marevo must review it. A transfer already sent may not be stopped.
        </InlineAlert>
      )}
      <ThemedText tone="muted">
        {record.legacyPolicy
          ? 'This deal uses an earlier settlement policy. Ask Marevo if you need clarification.'
          : `${ELIGIBLE[kind.vertical]} Approval and the payment provider's confirmation are separate.`}
      </ThemedText>
      {release !== '' && <ThemedText>{`Recorded earliest release: ${release}`}</ThemedText>}
      {record.refundMoves?.map(({ id, state, amount }) => (
        <ThemedText key={id}>{`${motorRefundLabel(state)}: ${motorPrice(amount, currency)}`}</ThemedText>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 8 } });
