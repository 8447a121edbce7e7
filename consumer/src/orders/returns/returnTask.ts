import { formatDateTime, formatUgx } from '@marevo/ui';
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

const placeText = (place?: { name: string } | null) => (place?.name ? ` at ${place.name}` : '');
