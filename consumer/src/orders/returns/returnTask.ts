import { formatDeadline, formatUgx, lookUp } from '@marevo/ui';
import { returnPaymentStatus } from '../../payments/returnPaymentStatus';
import type { ReturnableItem } from '../../records/orders/returnRecords';
import { RETURN_STATE_LABEL, type ReturnCaseState } from '../../records/orders/returnStateLabels';
import { returnMoneyLabel } from './partReturns';
import { isOffered } from './status/returnActions';

/** What an item waits for until its customer does it. */
export function returnTask({ return: returned, can_accept_equipment }: ReturnableItem): string | undefined {
  if (!returned)
    return can_accept_equipment ? 'Check this equipment, then confirm below that you accept it.' : undefined;
  const { state, destination, handover_deadline_at: deadline, refund_amount, second_point } = returned;
  if (isOffered('payout', returned)) return `${formatUgx(refund_amount)} is approved. Tap "Send my refund" below.`;
  if (isOffered('collectionPin', returned)) {
    return `This return was not accepted. Collect the item${placeText(second_point)}. See the return below.`;
  }
  if (state !== 'RETURN_REQUESTED') return undefined;
  const until = deadline ? ` by ${formatDeadline(deadline)}` : '';
  return `Hand this item over${placeText(destination)}${until}. See the return below.`;
}

/** Handed over, and nobody has decided yet. */
const UNDECIDED: ReadonlySet<string> = new Set([
  'RECEIVED_AT_RETURN_POINT',
  'IN_RETURN_TRANSPORT',
  'AWAITING_MERCHANT_DECISION',
  'AWAITING_OPERATIONS_DECISION',
] satisfies ReturnCaseState[]);

/** How far the money for a return is, from the handover of the item until the money has arrived. */
export function returnMoney(item: ReturnableItem, isPart = false): string | undefined {
  const { return: returned } = item;
  if (!returned || returned.refund_payout_status === 'PAID' || returnTask(item)) return undefined;
  const status = returnPaymentStatus(returned.money_state, returned.refund_payout_status);
  if (status && returned.refund_payout_status === 'FAILED') return isPart ? returnMoneyLabel(returned) : status;
  if (status) {
    return `${formatUgx(returned.refund_amount)} approved, not arrived yet`;
  }
  return UNDECIDED.has(returned.state) ? lookUp(RETURN_STATE_LABEL, returned.state) : undefined;
}

const placeText = (place?: { name: string } | null) => (place?.name ? ` at ${place.name}` : '');
