import { typedAmount } from '@marevo/ui';
import type { AssetVertical } from '../../records/assets/AssetListing';
import { positiveMotorPrice } from '../facts/motorPrice';

/** Vehicles are sold in shillings only. */
const validMotorOfferPrice = (price: string, currency: string): boolean =>
  currency === 'UGX' && positiveMotorPrice(price);

/** Property may have its price in another currency, with hundredths. */
function validPropertyOfferPrice(price: string, currency: string): boolean {
  if (currency === 'UGX') return positiveMotorPrice(price);
  return currency.trim() !== '' && /^\d{1,14}(\.\d{1,2})?$/.test(price) && Number(price) > 0;
}

export const validOfferPrice = (vertical: AssetVertical, price: string, currency: string): boolean =>
  vertical === 'PROPERTY' ? validPropertyOfferPrice(price, currency) : validMotorOfferPrice(price, currency);

/** What an offer waits for: people type "13.5m", which can't be read. */
export const PRICE_IN_FULL = 'Enter your price in full, such as 13,500,000.';

/** How an offer in this currency is typed. */
export const offerAmount = (vertical: AssetVertical, currency: string) => ({
  cents: vertical === 'PROPERTY' && currency !== 'UGX',
  currency,
});

/** A typed offer in digits; empty while it can't be read. */
export const typedOffer = (vertical: AssetVertical, typed: string, currency: string): string =>
  typedAmount(typed, offerAmount(vertical, currency)) ?? '';
