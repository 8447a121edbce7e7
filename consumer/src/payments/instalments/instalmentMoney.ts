import { formatUgx } from '@marevo/ui';
import { exactHundredths } from '@marevo/ui/hundredths';

/** "UGX 2,500" for "2500.00"; "—" for anything but a plain amount. */
export const instalmentMoney = (amount: unknown): string =>
  exactHundredths(String(amount)) === undefined ? '—' : formatUgx(String(amount));
