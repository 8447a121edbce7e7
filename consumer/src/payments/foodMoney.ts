import { exactHundredths } from '@marevo/ui/hundredths';

/** An amount from the server in whole cents; null for anything that is no exact amount. */
export const foodMoney = (amount: unknown): number | null =>
  typeof amount === 'string' || typeof amount === 'number' ? (exactHundredths(String(amount)) ?? null) : null;
