import { formatUgx, Stack } from '@marevo/ui';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { AmountRow } from '../../shared/AmountRow';
import { TaxRows } from '../../shared/TaxRows';

/** What promo codes take off the price of the cart, and the taxes in it. */
export function PricingRows({ pricing }: { pricing?: CartPricing }) {
  if (!Array.isArray(pricing?.taxes)) return null;
  return (
    <Stack gap={2}>
      {Number(pricing.discount_total) > 0 && (
        <AmountRow label="Promo discount" amount={`−${formatUgx(pricing.discount_total)}`} />
      )}
      <TaxRows taxes={pricing.taxes} note={pricing.tax_note} />
    </Stack>
  );
}
