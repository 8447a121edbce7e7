/*
 * Draws a read-only card for one sale from the sale alone, without the shared sales work.
 * saleLines gathers the texts in display order, asks saleStatus for the progress and drops lines
 * whose condition is not met. Each line also serves as its React key, so the texts within one sale
 * have to differ.
 */
import { Card, formatDateTime, formatUgx, lookUp, Stack, ThemedText } from '@marevo/ui';
import type { SellerSale } from '../../api/calls/sellerSales';

/** A sale that needs nothing from the seller: how far it is, and where its money is. */
export function OtherSale({ sale }: { sale: SellerSale }) {
  return (
    <Card>
      <Stack gap={1}>
        <ThemedText variant="subheading">{sale.item}</ThemedText>
        {saleLines(sale).map((line) => (
          <ThemedText key={line} variant="bodySmall">
            {line}
          </ThemedText>
        ))}
      </Stack>
    </Card>
  );
}

/**
 * A settlement that is missing or not among these keys falls back to "Check earnings status" in
 * saleLines.
 */
const SALE_SETTLEMENT_LABEL = {
  NO_EARNING: 'No earnings recorded',
  NOT_YET_EARNED: 'Not yet earned',
  PENDING_SETTLEMENT_RULE: 'Waiting for settlement terms',
  PENDING: 'Waiting for release',
  AVAILABLE_OR_PAID: 'Released or already paid',
  REFUNDED: 'Refunded',
};

function saleLines(sale: SellerSale): string[] {
  const { expected_proceeds, expected_platform_fee, locked_platform_fee_percent: percent, payable_from } = sale;
  const isCancelled = sale.dropoff_status === 'CANCELLED';
  // Stays false for a cancelled sale or an unknown fee. A fee of 0 is still shown, as the test is
  // for null and not for falsiness.
  const fee = !isCancelled && expected_platform_fee != null && `Locked Marevo fee: ${formatUgx(expected_platform_fee)}`;
  // A missing value becomes 0 or NaN, and neither is greater than 0, so no debt is shown for it.
  const owed = Number(sale.returned_sale_fee_owed) > 0;
  // Unmet conditions leave false, null or undefined in the array, and the filter by type takes
  // them out. A fee of 50 with 5 percent reads "Locked Marevo fee: UGX 50 (5%)"; without a
  // percentage the brackets are left off.
  return [
    `Parcel: ${sale.parcel_number || sale.order_number || '-'}`,
    saleStatus(sale),
    !isCancelled && expected_proceeds != null && `Expected at sale: ${formatUgx(expected_proceeds)}`,
    `Recorded earnings: ${formatUgx(sale.your_proceeds ?? 0)}`,
    fee && (percent == null ? fee : `${fee} (${percent}%)`),
    sale.settlement === 'PENDING' &&
      payable_from &&
      `Scheduled release review: ${formatDateTime(payable_from)}. Returns or disputes may delay release.`,
    lookUp(SALE_SETTLEMENT_LABEL, sale.settlement ?? '') ?? 'Check earnings status',
    owed && `Returned sale fee owed: ${formatUgx(sale.returned_sale_fee_owed ?? 0)}`,
  ].filter((line) => typeof line === 'string');
}

/**
 * The order decides: a cancelled sale stays "Sale cancelled" even if it has a collection time, and
 * collection outranks RECEIVED. A status not known here ends in "Check sale status".
 */
function saleStatus({ dropoff_status, collected_at }: SellerSale): string {
  if (dropoff_status === 'CANCELLED') return 'Sale cancelled';
  if (collected_at) return 'Buyer collected';
  return dropoff_status === 'RECEIVED' ? 'Handed over to Marevo' : 'Check sale status';
}
