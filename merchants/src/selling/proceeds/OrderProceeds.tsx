/*
 * Shows what a shop receives under a caption, with lines below on how final the amount is. The
 * record after refunds takes the place of the order's own one when there is an adjustment, and the
 * amount, the caption and the explanation all depend on that choice. A missing amount is shown as
 * not available, not as zero.
 */
import { formatUgx, Stack, ThemedText } from '@marevo/ui';
import type { SellerMoney } from '../../records/SellerMoney';
import { proceedsLabel } from './proceedsLabel';

interface OrderProceedsProps {
  money: SellerMoney | null | undefined;
  /** Nothing more is earned with the order. */
  historical?: boolean;
  /** Leaves out the explanation of an ordinary amount. */
  compact?: boolean;
  /** One short explanation, and no sums. */
  simple?: boolean;
  awaitingPayment?: boolean;
  /** The shop has to accept the order again before its buyer can pay. */
  awaitsShop?: boolean;
}

/** What a shop receives for an order, and how sure that is. */
export function OrderProceeds({ money, ...view }: OrderProceedsProps) {
  // Undefined means no adjustment, while null means an adjustment whose amount is unknown. Null
  // must not fall back to the original amount, which would ignore the refund.
  const isAdjusted = money?.after_refunds !== undefined;
  const shown = isAdjusted ? money?.after_refunds : money;
  const lines = explanation(shown, { ...view, isAdjusted });
  // The lines serve as their own keys, so the texts within one list must differ.
  return (
    <Stack gap={1} testID="order-proceeds">
      <ThemedText variant="caption" tone="muted">
        {caption({ money, ...view }, shown)}
      </ThemedText>
      <ThemedText variant="heading" accessibilityRole="text" testID="order-proceeds-value">
        {shown ? formatUgx(shown.you_receive) : 'Not available'}
      </ThemedText>
      {lines.map((line) => (
        <ThemedText key={line} variant="caption" tone="muted">
          {line}
        </ThemedText>
      ))}
    </Stack>
  );
}

function caption({ money, historical, awaitingPayment }: OrderProceedsProps, shown: SellerMoney | null | undefined) {
  // Takes the whole `money` instead of `shown`, because `proceedsLabel` looks for `after_refunds`
  // itself.
  if (!awaitingPayment || historical) return proceedsLabel(money, historical);
  return shown?.basis === 'ESTIMATED' ? 'Estimated amount if buyer pays' : 'You receive if buyer pays';
}

type View = Omit<OrderProceedsProps, 'money'> & { isAdjusted: boolean };

function explanation(shown: SellerMoney | null | undefined, view: View): string[] {
  const { isAdjusted, historical, compact, simple, awaitingPayment, awaitsShop } = view;
  if (!shown) {
    return isAdjusted
      ? ['The refund adjustment cannot be verified yet.']
      : ['The order’s commission amount is not confirmed.'];
  }
  const isEstimated = shown.basis === 'ESTIMATED';
  if (simple) {
    // Refunds are tested before history, here and in `certainty`, so an old order with refunds is
    // described by its adjusted amount.
    if (isAdjusted) return ['After refunds and commission. Not your wallet balance.'];
    if (historical) return ['Original amount before later changes.'];
    const usual = isEstimated ? 'Estimate after commission.' : 'After Marevo commission. Not your wallet balance.';
    // While the shop has to accept again, the buyer cannot pay yet, so the line about paying is
    // left out.
    return awaitingPayment && !awaitsShop ? [usual, 'Buyer must pay first.'] : [usual];
  }
  const value = `${isAdjusted ? 'Adjusted order value' : 'Order value'} ${formatUgx(shown.order_value)}`;
  const sums = `${value} · Marevo commission − ${formatUgx(shown.commission)}`;
  const isPlain = !historical && !isAdjusted && !isEstimated;
  // Even when compact, an estimated, adjusted or historical amount keeps its caveat.
  return compact && isPlain ? [sums] : [sums, certainty(isAdjusted, historical, isEstimated)];
}

function certainty(isAdjusted: boolean, historical = false, isEstimated = false): string {
  if (isAdjusted) {
    return 'After posted merchandise refunds and commission reversals; not your available balance.';
  }
  if (historical) return 'Original order figures before refunds or other adjustments; not your available balance.';
  return isEstimated
    ? 'Estimate only. The final amount follows the locked order terms and settlement.'
    : 'Before any later refunds or adjustments. Available for withdrawal only after settlement.';
}
