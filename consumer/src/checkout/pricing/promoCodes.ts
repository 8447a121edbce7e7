import type { CartPricing } from '../../records/checkout/cartPricing';

type Codes = Pick<CartPricing, 'promotions' | 'max_promo_codes'>;

/** The promo codes in use. */
export const appliedCodes = (pricing?: Codes) => (Array.isArray(pricing?.promotions) ? pricing.promotions : []);

export const mostCodes = (pricing?: Codes): number => pricing?.max_promo_codes ?? 1;

export const isApplied = (wanted: string, pricing?: Codes): boolean =>
  appliedCodes(pricing).some(({ code }) => code.toLowerCase() === wanted.toLowerCase());

/** A code stands in its field, and the price is without it. */
export const missesPromoCode = (typed = '', pricing?: Codes): boolean =>
  typed.trim() !== '' && appliedCodes(pricing).length < mostCodes(pricing) && !isApplied(typed.trim(), pricing);
