import { decimalText } from './decimalText';

/** An amount such as "UGX 2,500.5". Text that is no number comes back as it is. */
export function formatUgx(amount: number | string): string {
  return Number.isNaN(Number(amount)) ? String(amount) : `UGX ${formatNumber(amount)}`;
}

/** The same without the currency, and with at most so many decimals. */
export function formatNumber(value: number | string, decimals = 2): string {
  const number = Number(value);
  return Number.isNaN(number) ? String(value) : decimalText(number, decimals);
}
