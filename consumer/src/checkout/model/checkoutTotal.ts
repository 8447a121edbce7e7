import { formatUgx } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';
import type { CartItem } from '../../api/calls/cart';
import { isReviewed } from './cartKind';
import { isDelivered, isMerchantDelivery } from './checkoutChoices';
import type { CheckoutFacts, OrderProgress } from './checkoutFacts';
import { isFoodPriced, isReviewReady } from './readiness';

export const NO_AMOUNT = '—';

/** What some pieces of an item cost, in shillings. */
export const lineTotal = ({ price_at_add, quantity }: CartItem): number => (hundredths(price_at_add) * quantity) / 100;

export const itemsTotal = (items: readonly CartItem[] = []): number =>
  items.reduce((cents, item) => cents + hundredths(lineTotal(item)), 0) / 100;

/** The whole price with delivery; a dash unless it is the price at which the order would go out. */
export function checkoutTotal(facts: CheckoutFacts, progress: OrderProgress): string {
  const { kind, cart, choices, pricing, quote } = facts;
  if (isReviewed(kind) && !isReviewReady(facts, progress)) return NO_AMOUNT;
  if (kind === 'food' && !isFoodPriced(facts)) return NO_AMOUNT;
  const payable = pricing?.payable_before_delivery ?? itemsTotal(cart?.items);
  if (!isDelivered(choices)) return formatUgx(payable);
  if (!quote) return NO_AMOUNT;
  if (!isMerchantDelivery(choices)) return formatUgx(quote.order_total);
  const offer = quote.merchant_provided_delivery;
  if (!offer?.available) return NO_AMOUNT;
  return formatUgx((hundredths(payable) + hundredths(offer.delivery_total ?? 0)) / 100);
}
