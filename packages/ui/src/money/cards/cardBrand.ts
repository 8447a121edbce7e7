export type CardBrand = 'VISA' | 'MASTERCARD';

export const CARD_BRAND_LABEL: Record<CardBrand, string> = { VISA: 'Visa', MASTERCARD: 'Mastercard' };

/** Whether a payment method code means a card payment. */
export const isCardBrand = (code: string): code is CardBrand => code === 'VISA' || code === 'MASTERCARD';

/** The brands that an answer of the available payment methods offers, in its order. */
export const cardBrandsOf = (available?: { card_brands?: { brand: string }[] | null } | null): CardBrand[] =>
  (available?.card_brands ?? []).map(({ brand }) => brand).filter(isCardBrand);
