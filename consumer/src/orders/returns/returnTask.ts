import { formatDateTime, formatUgx } from '@marevo/ui';
import { returnPaymentStatus } from '../../payments/returnPaymentStatus';
import type { ReturnableItem } from '../../records/orders/returnRecords';
import { isOffered } from './status/returnActions';

/** What an item waits for until its customer does it. */
export function returnTask({ return: returned, can_accept_equipment }: ReturnableItem): string | undefined {
  if (!returned)
    return can_accept_equipment ? 'Check this equipment, then confirm below that you accept it.' : undefined;
  const { state, destination, handover_deadline_at: deadline, refund_amount, second_point } = returned;
  if (isOffered('payout', returned)) return `${formatUgx(refund_amount)} is approved. Ask for it at the return below.`;
  if (isOffered('collectionPin', returned)) {
    return `This return was not accepted. Collect the item${placeText(second_point)}. See the return below.`;
  }
  if (state !== 'RETURN_REQUESTED') return undefined;
  const until = deadline ? ` by ${formatDateTime(deadline)}` : '';
  return `Hand this item over${placeText(destination)}${until}. See the return below.`;
}

/** Money for a return that was approved, until it has arrived. */
export function returnMoney(item: ReturnableItem): string | undefined {
  const { return: returned } = item;
  if (!returned || returned.refund_payout_status === 'PAID' || returnTask(item)) return undefined;
  if (!returnPaymentStatus(returned.money_state, returned.refund_payout_status)) return undefined;
  return `Your refund of ${formatUgx(returned.refund_amount)} was approved. It has not arrived yet. See the return below.`;
}

const placeText = (place?: { name: string } | null) => (place?.name ? ` at ${place.name}` : '');
