/*
 * Sums up where the money stands in one card: a headline, a warning while a problem is open, the
 * payout rule, the recorded release time and a line for each refund. `statusOf` picks the headline
 * from the settlement state and, while completion is pending, from the steps that are left. The
 * rest depends on whether the deal was called off, because the payout rule means nothing for a
 * sale that will not happen.
 */
import { Card, InlineAlert, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { motorRefundLabel, motorSaleSummary, motorSettlementLabel } from '../dealWords/dealPayment';
import { isReceiptInReview, isReceiptStep, isStepLeft } from '../dealWords/dealSteps';
import { motorPrice } from '../facts/motorPrice';
import { ugandaMoment } from '../visits/ugandaTime';
import { sellerPaidText } from './sellerMoney';
import type { Deal, DealProps } from './useDeal';

const ELIGIBLE = {
  MOTORS: 'Seller proceeds become eligible seven days after verified handover and ownership transfer.',
  PROPERTY: 'Seller proceeds become eligible after verified transaction completion.',
};

/** Where the money is between buyer and seller. */
export function MoneyStatus({ deal }: DealProps) {
  const { kind, offer, record, isCalledOff, hasPayment } = deal;
  // A called-off deal keeps the card if a payment exists or a problem is open. Withdrawn with
  // neither, it has no money to tell of.
  if (isCalledOff && !hasPayment && !record.dispute) return null;
  const release = ugandaMoment(record.releaseAt);
  return (
    <Card style={styles.card}>
      <ThemedText variant="heading">Money status</ThemedText>
      <ThemedText variant="subheading">{statusOf(deal)}</ThemedText>
      {record.dispute && (
        <InlineAlert tone="warning">
          A problem has been reported. Marevo must review it. A transfer already sent may not be stopped.
        </InlineAlert>
      )}
      {!isCalledOff && (
        <ThemedText tone="muted">
          {record.legacyPolicy
            ? 'This deal uses an earlier settlement policy. Ask Marevo if you need clarification.'
            : `${ELIGIBLE[kind.vertical]} Approval and the payment provider's confirmation are separate.`}
        </ThemedText>
      )}
      {release !== '' && <ThemedText>{`Recorded earliest release: ${release}`}</ThemedText>}
      {record.refundMoves?.map(({ id, state, amount }) => (
        <ThemedText key={id}>{`${motorRefundLabel(state)}: ${motorPrice(amount, offer.currency)}`}</ThemedText>
      ))}
    </Card>
  );
}

function statusOf(deal: Deal): string {
  const { kind, isBuyer, offer, record, steps } = deal;
  const { settlementState } = offer;
  // This state alone does not say who has to act next, so the steps that are left decide the
  // words.
  if (settlementState === 'PENDING_COMPLETION') {
    if (deal.isOver) return motorSaleSummary(deal.deal);
    const left = (steps ?? []).filter(isStepLeft);
    // The length test is needed because `every` is true for an empty list, which would ask for a
    // receipt when no step is left.
    if (left.length > 0 && left.every(isReceiptStep) && !record.dispute) {
      // With just the receipt left, it is either under review, or the buyer has to act. A receipt
      // in review that can be confirmed again counts as the buyer's turn.
      if (isReceiptInReview(steps) && !record.canConfirmReceipt) return motorSettlementLabel('AWAITING_REVIEW');
      return `Waiting for ${isBuyer ? 'you' : 'the buyer'} to confirm the receipt`;
    }
    // A property with, say, a document check left ends here; a vehicle in the same position falls
    // through to the general label below.
    if (kind.vertical === 'PROPERTY') return 'Complete the property checks';
  }
  return sellerPaidText(deal, settlementState) ?? motorSettlementLabel(settlementState);
}

const styles = StyleSheet.create({ card: { gap: 8 } });
