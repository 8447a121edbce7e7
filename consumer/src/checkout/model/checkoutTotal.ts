import { formatUgx } from '@marevo/ui';
import { hundredths } from '@marevo/ui/hundredths';
import { isPartsOrBuild } from '../../cart/cartKind';
import { itemsTotal } from '../../cart/line/cartTotal';
import { isDelivery, isMerchantDelivery } from './checkoutChoices';
import type { CheckoutFacts, OrderProgress } from './checkoutFacts';
import { isFoodPriced, isPartsOrBuildReady } from './readiness';

export const NO_AMOUNT = '—';

/** The whole price with delivery; a dash unless it is the price at which the order would go out. */
export function checkoutTotal(facts: CheckoutFacts, progress: OrderProgress): string {
  const { kind, cart, choices, pricing, quote } = facts;
  if (isPartsOrBuild(kind) && !isPartsOrBuildReady(facts, progress)) return NO_AMOUNT;
  if (kind === 'food' && !isFoodPriced(facts)) return NO_AMOUNT;
  const payable = pricing?.payable_before_delivery ?? itemsTotal(cart?.items);
  if (!isDelivery(choices)) return formatUgx(payable);
  if (!quote) return NO_AMOUNT;
  if (!isMerchantDelivery(choices)) return formatUgx(quote.order_total);
  const offer = quote.merchant_provided_delivery;
  if (!offer?.available) return NO_AMOUNT;
  return formatUgx((hundredths(payable) + hundredths(offer.delivery_total ?? 0)) / 100);
}
