import { formatMoneyText } from '@marevo/ui';
import { exactHundredths, hundredths } from '@marevo/ui/hundredths';
import type { MoneyString } from '../records/MoneyString';

/** An amount with its decimals as the server wrote them, such as "UGX 1,500.50"; without them if they are zero. */
export const exactUgx = (amount: MoneyString): string =>
  exactHundredths(amount) === undefined ? 'Not available' : formatMoneyText(amount);

/** How much of the total is paid, in whole percent. It says 100 only when nothing is left to pay. */
export function progress(paid: MoneyString, total: MoneyString): number {
  const [part, all] = [hundredths(paid), hundredths(total)];
  if (!Number.isFinite(part) || !Number.isFinite(all) || part < 0 || all <= 0) return 0;
  return Math.min(100, Math.floor((part * 100) / all));
}
