import { formatUgx } from '@marevo/ui';
import { BY_MERCHANT } from '../delivery/merchantDeliveryPrice';
import { isMerchantDelivery } from '../model/checkoutChoices';
import type { CheckoutFacts } from '../model/checkoutFacts';
import { isQuoteUsable } from '../model/readiness';
import type { Checkout } from '../useCheckout';
import { costOf, MODE_LABELS } from './modeTexts';

type Way = Pick<CheckoutFacts, 'choices' | 'quote'>;

const priceOf = ({ choices, quote }: Way) => costOf({ data: quote }, isMerchantDelivery(choices)) ?? 0;

/** In shillings: what a way has to save to be named. Between cities, pickup points do. */
const MUCH = 15_000;

/** Whether the delivery to the door costs so much that there may be a cheaper way to name. */
export const isDear = ({ choices, lastQuote }: Checkout): boolean =>
  choices.mode === 'DOOR' && priceOf({ choices, quote: lastQuote }) >= MUCH;

/**
 * Names a way that costs much less than the one to the door. It is never "Collect from the store", which may be 300 km
 * away.
 */
export function cheaperWay({ kind, choices, quote, pickupQuote }: Checkout): string | undefined {
  const price = priceOf({ choices, quote });
  if (choices.mode !== 'DOOR') return undefined;
  const ways = [
    // The shop's own team comes first: it leads to the same door.
    { label: BY_MERCHANT, choices: { ...choices, byMerchant: true }, quote },
    { label: MODE_LABELS.PUDO[kind], choices: { ...choices, mode: 'PUDO' as const }, quote: pickupQuote.data },
  ];
  const way = ways.find((one) => isQuoteUsable(one) && price - priceOf(one) >= MUCH);
  if (!way) return undefined;
  return `${priceOf(way) === 0 ? 'Free' : `Only ${formatUgx(priceOf(way))}`} with "${way.label}"`;
}
