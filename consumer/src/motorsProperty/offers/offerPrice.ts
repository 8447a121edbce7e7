import { typedPrice } from '@marevo/ui';
import { wholeShillings } from '../../texts/typedText';
import { positiveMotorPrice } from '../facts/motorPrice';

/** Vehicles are sold in shillings only. */
export const validMotorOfferPrice = (price: string, currency: string): boolean =>
  currency === 'UGX' && positiveMotorPrice(price);

/** Property may have its price in another currency, with hundredths. */
export function validPropertyOfferPrice(price: string, currency: string): boolean {
  if (currency === 'UGX') return positiveMotorPrice(price);
  return currency.trim() !== '' && /^\d{1,14}(\.\d{1,2})?$/.test(price) && Number(price) > 0;
}

/** What a price field takes of a typed or pasted text. */
export const cleanPropertyOfferPrice = (typed: string, currency: string): string =>
  currency === 'UGX' ? wholeShillings(typed) : typedPrice(typed);
