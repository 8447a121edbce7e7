import { formatUgx } from '@marevo/ui';
import { itemsTotal } from '../../cart/line/cartTotal';
import { BY_MERCHANT } from '../delivery/merchantDeliveryPrice';
import { isMerchantDelivery } from '../model/checkoutChoices';
import type { CheckoutFacts } from '../model/checkoutFacts';
import { isQuoteUsable } from '../model/readiness';
import type { Checkout } from '../useCheckout';
import { costOf, MODE_LABELS } from './modeTexts';

type Way = Pick<CheckoutFacts, 'choices' | 'quote'>;

const priceOf = ({ choices, quote }: Way) => costOf({ data: quote }, isMerchantDelivery(choices)) ?? 0;

/**
 * Names a cheaper way, as long as the one to the door costs more than the goods. It is never "Collect from the store",
 * which may be 300 km away.
 */
export function cheaperWay({ kind, cart, choices, quote, pickupQuote }: Checkout): string | undefined {
  const price = priceOf({ choices, quote });
  if (choices.mode !== 'DOOR' || price <= itemsTotal(cart?.items)) return undefined;
  const ways = [
    // The shop's own team comes first: it leads to the same door.
    { label: BY_MERCHANT, choices: { ...choices, byMerchant: true }, quote },
    { label: MODE_LABELS.PUDO[kind], choices: { ...choices, mode: 'PUDO' as const }, quote: pickupQuote.data },
  ];
  const way = ways.find((one) => isQuoteUsable(one) && priceOf(one) < price);
  if (!way) return undefined;
  return `${priceOf(way) === 0 ? 'Free' : `Only ${formatUgx(priceOf(way))}`} with "${way.label}"`;
}
