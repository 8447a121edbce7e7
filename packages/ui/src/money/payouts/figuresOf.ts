import type { IconName } from '../../controls/icons/iconNames';
import { formatDateTime } from '../../format/formatDate';
import { hundredths } from '../../format/hundredths';
import { owes } from './owes';
import type { PayoutSummary } from './PayoutSummary';

export interface PayoutFigure {
  icon: IconName;
  label: string;
  amount: string;
  caption: string;
  tone?: 'alert';
}

export function figuresOf(summary: PayoutSummary): PayoutFigure[] {
  const { heldBalance, reservedForPayout, paidTotal, recovery, payoutPolicy } = summary;
  const held = heldBalance ?? '0';
  const figures: PayoutFigure[] = [
    {
      icon: 'lock',
      label: 'Held, not available yet',
      amount: held,
      caption: heldCaption(held, payoutPolicy?.nextReleaseAt),
    },
    {
      icon: 'send',
      label: 'Money being sent',
      amount: reservedForPayout ?? '0',
      caption: 'On the way to your payout account',
    },
    { icon: 'check-circle', label: 'Total paid', amount: paidTotal ?? '0', caption: 'Payouts completed so far' },
  ];
  if (!recovery) return figures;
  const debt = owes(recovery);
  const caption = debt ? 'For refunds paid to customers' : 'Nothing is owed';
  const tone = debt ? 'alert' : undefined;
  return [...figures, { icon: 'receipt', label: 'Owed to Marevo', amount: recovery.owed, caption, tone }];
}

function heldCaption(held: string, nextReleaseAt?: string | null): string {
  if (hundredths(held) <= 0) return 'Nothing is held';
  if (nextReleaseAt) return `Next release ${formatDateTime(nextReleaseAt)}`;
  return 'Waiting for a return, refund or dispute to close';
}
