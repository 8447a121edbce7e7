import type { MoneyString } from '../../records/MoneyString';

interface CommissionSplit {
  /** What the platform takes. */
  commission: MoneyString;
  /** What the seller keeps: together they are the price, to the cent. */
  proceeds: MoneyString;
}

/** Rates come in hundred-thousandths: "0.125" is 12,500 of them. */
const RATE_DECIMALS = 5;
const WHOLE_RATE = 10n ** BigInt(RATE_DECIMALS);

/** Splits a price as it is typed. Null while it is no price; the platform's part is rounded down. */
export function estimateCommission(price: string, rate: string): CommissionSplit | null {
  const cents = units(price.trim(), 2);
  const share = units(rate, RATE_DECIMALS);
  if (!cents || share === null || share > WHOLE_RATE) return null;
  const commission = (cents * share) / WHOLE_RATE;
  return { commission: moneyString(commission), proceeds: moneyString(cents - commission) };
}

/** A decimal text in its smallest units, of any size; null when it has another form or more decimals. */
function units(text: string, decimals: number): bigint | null {
  const [, whole, fraction = ''] = /^(\d+)(?:\.(\d+))?$/.exec(text) ?? [];
  return whole && fraction.length <= decimals ? BigInt(whole + fraction.padEnd(decimals, '0')) : null;
}

const moneyString = (cents: bigint): MoneyString => `${cents / 100n}.${String(cents % 100n).padStart(2, '0')}`;
