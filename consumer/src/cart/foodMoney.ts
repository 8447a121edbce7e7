import { exactHundredths } from '@marevo/ui/hundredths';

/** An amount of the server in whole cents; null for anything that is not exactly one. */
export const foodMoney = (amount: unknown): number | null =>
  typeof amount === 'string' || typeof amount === 'number' ? (exactHundredths(String(amount)) ?? null) : null;
