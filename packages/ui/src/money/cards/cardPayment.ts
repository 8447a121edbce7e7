import type { CardBrand } from './cardBrand';

/** What a payment request holds beside its own fields: the provider is "CARD" for each brand. */
export const cardPaymentBody = (cardBrand: CardBrand) => ({ provider: 'CARD' as const, cardBrand });

export const CARD_PAY_HINT = 'Pay on the secure card page. Never enter your card details in Marevo.';
