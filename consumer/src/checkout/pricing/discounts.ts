import type { CartPricing } from '../../records/checkout/cartPricing';
import type { TypedDiscounts } from './useTypedDiscounts';

type Codes = Pick<CartPricing, 'promotions' | 'max_promo_codes'>;

/** The promo codes in use. */
export const appliedCodes = (pricing?: Codes) => (Array.isArray(pricing?.promotions) ? pricing.promotions : []);

export const mostCodes = (pricing?: Codes): number => pricing?.max_promo_codes ?? 1;

export const isApplied = (wanted: string, pricing?: Codes): boolean =>
  appliedCodes(pricing).some(({ code }) => code.toLowerCase() === wanted.toLowerCase());

/** The points that this cart may be paid with; nothing if the customer has none. */
export function usablePoints(pricing?: Pick<CartPricing, 'rewards'>) {
  const rewards = pricing?.rewards;
  return rewards?.program_active && (rewards.balance > 0 || rewards.applied_points > 0) ? rewards : undefined;
}

/** What to do about a code or points that stand in their field while the price is without them. */
export function unappliedDiscount(typed?: TypedDiscounts, pricing?: CartPricing): string | undefined {
  const code = typed?.code.trim();
  if (code && appliedCodes(pricing).length < mostCodes(pricing) && !isApplied(code, pricing)) {
    return 'Tap "Apply" for your promo code, or delete it.';
  }
  // A 0 asks for nothing, and no button takes it.
  const hasPoints = /[^0\s]/.test(typed?.points ?? '');
  return hasPoints && usablePoints(pricing) ? 'Tap "Use points" for what you typed, or delete it.' : undefined;
}
