import { formatUgx, Stack } from '@marevo/ui';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { AmountRow } from '../../shared/AmountRow';
import { TaxRows } from '../../shared/TaxRows';

/** What promo codes and points take off the price of the cart, and the taxes in it. */
export function PricingRows({ pricing }: { pricing?: CartPricing }) {
  if (!Array.isArray(pricing?.taxes)) return null;
  const { rewards } = pricing;
  return (
    <Stack gap={2}>
      {Number(pricing.discount_total) > 0 && (
        <AmountRow label="Promo discount" amount={`−${formatUgx(pricing.discount_total)}`} />
      )}
      {rewards && rewards.applied_points > 0 && (
        <AmountRow
          label={`${rewards.points_name} (${rewards.applied_points})`}
          amount={`−${formatUgx(rewards.discount_amount)}`}
        />
      )}
      <TaxRows taxes={pricing.taxes} note={pricing.tax_note} />
    </Stack>
  );
}
