import { Card, formatUgx, PriceSummary, Stack, ThemedText } from '@marevo/ui';
import { itemsTotal } from '../../cart/cartTotal';
import { PART_CHECK_NOTICE } from '../../cart/partNotices';
import { merchantDeliveryPrice } from '../delivery/merchantDeliveryPrice';
import { isDelivered, isMerchantDelivery } from '../model/checkoutChoices';
import type { CheckoutFacts, OrderProgress } from '../model/checkoutFacts';
import { checkoutTotal, NO_AMOUNT } from '../model/checkoutTotal';
import { PricingRows } from '../pricing/PricingRows';
import type { Checkout } from '../useCheckout';
import { SummaryLine } from './SummaryLine';

interface SummaryCardProps {
  checkout: Checkout;
  progress: OrderProgress;
}

const TITLES = { food: 'Your food order', parts: 'Check what you are buying' };

/** What is bought, and what it costs with its delivery. */
export function SummaryCard({ checkout, progress }: SummaryCardProps) {
  const { kind, choices, quote } = checkout;
  const items = checkout.cart?.items ?? [];
  const policies = new Set(items.flatMap(({ returnPolicy }) => returnPolicy?.disclosure || []));
  const factors = isDelivered(choices) && kind !== 'food' && kind !== 'health' && quote?.factors_line;
  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="subheading" accessibilityRole="header">
            {kind === 'food' || kind === 'parts' ? TITLES[kind] : 'Order summary'}
          </ThemedText>
          {kind === 'food' && <ThemedText tone="muted">{items[0]?.merchantBusinessName}</ThemedText>}
        </Stack>
        {items.map((item) => (
          <SummaryLine key={item.cart_item_id} item={item} kind={kind} />
        ))}
        <PriceSummary lines={[{ label: 'Items', value: formatUgx(itemsTotal(items)) }]} />
        {[...policies].map((policy) => (
          <ThemedText key={policy} variant="caption" tone="muted">
            {policy}
          </ThemedText>
        ))}
        {kind === 'parts' && <ThemedText variant="bodySmall">{PART_CHECK_NOTICE}</ThemedText>}
        <PricingRows pricing={checkout.pricing} />
        <PriceSummary
          lines={deliveryLines(checkout)}
          note={factors}
          total={{ label: 'Total', value: checkoutTotal(checkout, progress), testID: 'checkout-total' }}
        />
      </Stack>
    </Card>
  );
}

function deliveryPrice({ choices, quote, reads }: CheckoutFacts): string {
  if (!quote) return reads.quote.isFetching ? 'Calculating…' : NO_AMOUNT;
  if (!isMerchantDelivery(choices)) return formatUgx(quote.delivery_total);
  const offer = quote.merchant_provided_delivery;
  return offer?.available ? merchantDeliveryPrice(offer.delivery_total) : 'Not available';
}

/** What the delivery adds to the price; nothing for who collects from the merchant. */
function deliveryLines(facts: CheckoutFacts) {
  if (!isDelivered(facts.choices)) return [];
  const free = isMerchantDelivery(facts.choices) ? 0 : (facts.quote?.merchant_free_delivery?.total ?? 0);
  return [
    { label: 'Delivery', value: deliveryPrice(facts), testID: 'checkout-delivery' },
    ...(Number(free) > 0
      ? [{ label: 'Free delivery from the merchant', value: `-${formatUgx(free)}`, saving: true }]
      : []),
  ];
}
