import { factNumber, factNumberText } from './motorFact';

/** What a seller asks or a buyer offers: "UGX 25,000,000". */
export function motorPrice(amount: unknown, currency: unknown): string {
  const price = factNumber(amount);
  if (price === undefined) return 'Price on request';
  const isNamed = typeof currency === 'string' && currency.trim() !== '';
  return `${isNamed ? currency : 'Currency not provided'} ${factNumberText(price)}`;
}

/** Whether a typed price can be asked or offered: whole shillings above 0. */
export const positiveMotorPrice = (text: string): boolean => /^\d{1,14}$/.test(text) && Number(text) > 0;
