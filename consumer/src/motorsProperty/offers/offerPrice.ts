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
export function cleanPropertyOfferPrice(typed: string, currency: string): string {
  if (currency === 'UGX') return wholeShillings(typed);
  const [whole = '', ...parts] = typed.replace(/[^\d.]/g, '').split('.');
  const decimals = parts.length > 0 ? `.${parts.join('').slice(0, 2)}` : '';
  return whole.slice(0, 14) + decimals;
}
