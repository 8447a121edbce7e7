import { formatMoneyText } from '@marevo/ui';
import { exactHundredths, textOfHundredths } from '@marevo/ui/hundredths';
import { farmCartQuantity } from './farmCartState';

// A checked cart counts in whole hundredths of a shilling.

/** The hundredths in a price that came as text, such as "12.5". */
export function farmMoneyMinor(text: string): number {
  const minor = /^(0|[1-9]\d{0,11})(\.|$)/.test(text) ? exactHundredths(text) : undefined;
  if (minor === undefined) throw new Error('Invalid price.');
  return minor;
}

export function farmLineTotal(unitMinor: number, quantity: number): number {
  if (!isExact(unitMinor) || !farmCartQuantity(quantity)) throw tooMuch();
  return exact(unitMinor * quantity);
}

export const farmSum = (totals: readonly number[]): number => totals.reduce((sum, total) => exact(sum + total), 0);

/** Such as "UGX 12,345.05". Whole shillings stand without decimals. */
export const formatFarmMoney = (minor: number): string => formatMoneyText(textOfHundredths(minor));

const isExact = (amount: number) => Number.isSafeInteger(amount) && amount >= 0;

function exact(amount: number): number {
  if (!isExact(amount)) throw tooMuch();
  return amount;
}

const tooMuch = () => new Error('Choose a smaller quantity.');
