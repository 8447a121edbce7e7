import { formatNumber } from '@marevo/ui';
import { farmCartQuantity } from './farmCartState';

// A checked cart counts in whole hundredths of a shilling.

/** The hundredths in a price that came as text, such as "12.5". */
export function farmMoneyMinor(text: string): number {
  const [, whole, decimals = ''] = /^(0|[1-9][0-9]{0,11})(?:\.([0-9]{1,2}))?$/.exec(text) ?? [];
  if (whole === undefined) throw new Error('Invalid price.');
  return Number(whole) * 100 + Number(decimals.padEnd(2, '0'));
}

export function farmLineTotal(unitMinor: number, quantity: number): number {
  if (!isExact(unitMinor) || !farmCartQuantity(quantity)) throw tooMuch();
  return exact(unitMinor * quantity);
}

export const farmSum = (totals: readonly number[]): number => totals.reduce((sum, total) => exact(sum + total), 0);

/** Such as "UGX 12,345.05". Whole shillings stand without decimals. */
export function formatFarmMoney(minor: number): string {
  const rest = minor % 100;
  return `UGX ${formatNumber(Math.floor(minor / 100))}${rest ? `.${String(rest).padStart(2, '0')}` : ''}`;
}

const isExact = (amount: number) => Number.isSafeInteger(amount) && amount >= 0;

function exact(amount: number): number {
  if (!isExact(amount)) throw tooMuch();
  return amount;
}

const tooMuch = () => new Error('Choose a smaller quantity.');
