import { isReviewed } from '../../cart/cartKind';
import { isDelivered } from '../model/checkoutChoices';
import type { CheckoutFacts } from '../model/checkoutFacts';

/** Names what waits behind the closed section. */
export function moreOptionsLabel({ kind, choices }: CheckoutFacts): string {
  if (kind === 'food') return 'Discounts or order for someone else';
  if (kind === 'parts') return 'Discounts and other choices';
  const names = ['promo code', 'points'];
  if (isDelivered(choices)) names.push('someone else receiving', 'gift', ...(isReviewed(kind) ? [] : ['vehicle']));
  return `More options: ${names.join(', ')}`;
}

/** What is in use stays on screen. */
export function usesMoreOptions({ choices, pricing }: CheckoutFacts): boolean {
  const { recipientName, recipientPhone, gift, vehicle } = choices;
  if (recipientName.trim() || recipientPhone.trim() || gift.on || vehicle !== 'AUTO') return true;
  return Boolean(pricing?.promotions?.length) || Number(pricing?.rewards?.applied_points ?? 0) > 0;
}
