import { formatUgx } from '@marevo/ui';
import type { MoneyString } from './MoneyString';

/** An amount of a record as text. A missing amount is "-", never zero. */
export const moneyText = (amount: MoneyString | number | null | undefined): string =>
  amount === null || amount === undefined ? '-' : formatUgx(Number(amount));
