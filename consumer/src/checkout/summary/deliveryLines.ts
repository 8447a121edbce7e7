import { formatUgx } from '@marevo/ui';
import { merchantDeliveryPrice } from '../delivery/merchantDeliveryPrice';
import { isDelivered, isMerchantDelivery } from '../model/checkoutChoices';
import type { CheckoutFacts } from '../model/checkoutFacts';
import { NO_AMOUNT } from '../model/checkoutTotal';

function deliveryPrice({ choices, quote, reads }: CheckoutFacts): string {
  if (!quote) return reads.quote.isFetching ? 'Calculating…' : NO_AMOUNT;
  if (!isMerchantDelivery(choices)) return formatUgx(quote.delivery_total);
  const offer = quote.merchant_provided_delivery;
  return offer?.available ? merchantDeliveryPrice(offer.delivery_total) : 'Not available';
}

/** What the delivery adds to the price; nothing for who collects from the merchant. */
export function deliveryLines(facts: CheckoutFacts) {
  if (!isDelivered(facts.choices)) return [];
  const free = facts.quote?.merchant_free_delivery?.total ?? 0;
  return [
    { label: 'Delivery', value: deliveryPrice(facts), testID: 'checkout-delivery' },
    ...(Number(free) > 0
      ? [{ label: 'Free delivery from the merchant', value: `-${formatUgx(free)}`, saving: true }]
      : []),
  ];
}
