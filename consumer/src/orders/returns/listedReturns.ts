import { countOf, formatUgx } from '@marevo/ui';
import type { ReturnableItem, ReturnCase } from '../../records/orders/returnRecords';
import { isOffered } from './status/returnActions';

export interface ReturnsScope {
  personalSale: boolean;
  existingOnly: boolean;
  partItemIds: readonly string[];
}

const isTimeOver = ({ blocked_reason }: ReturnableItem) => blocked_reason === 'WINDOW_EXPIRED';

/** The items that the customer can do or should know something about. */
export function listedReturns(items: readonly ReturnableItem[], scope: ReturnsScope): ReturnableItem[] {
  if (scope.existingOnly) return items.filter((item) => item.return);
  return items.filter(
    (item) =>
      item.can_request ||
      item.return ||
      item.can_accept_equipment ||
      (item.return_policy && item.can_report_issue) ||
      (isTimeOver(item) && tellsOfTime(item, scope)),
  );
}

/** Only these customers are told that the time for a return has passed. */
const tellsOfTime = ({ order_line_item_id: id }: ReturnableItem, { personalSale, partItemIds }: ReturnsScope) =>
  personalSale || partItemIds.includes(id);

export const isReturnTimeOver = (item: ReturnableItem, scope: ReturnsScope): boolean =>
  isTimeOver(item) && !item.return && tellsOfTime(item, scope);

const CLOSED = ['HANDOVER_EXPIRED', 'RETURN_CANCELLED', 'SECOND_HANDOVER_COMPLETED'];

/** Whether a return is over. A refund that was decided may still fail, so only money that was paid ends it. */
const isFinished = ({ state, refund_payout_status: payout }: ReturnCase) =>
  payout ? payout === 'PAID' : CLOSED.includes(state);

/** The return to show beside an item; one that is over makes room for the offer of a new one. */
export function shownReturn(item: ReturnableItem, { existingOnly }: ReturnsScope): ReturnCase | null {
  const { return: current = null, can_request } = item;
  return current && (existingOnly || !can_request || !isFinished(current) || firstStep(item)) ? current : null;
}

/** What became of the last return, once its money has arrived. */
export const refundedText = ({ return: last }: ReturnableItem): string | undefined =>
  last?.refund_payout_status === 'PAID'
    ? `Returned: ${countOf(last.quantity, 'item')} · ${formatUgx(last.refund_amount)} refunded`
    : undefined;

/**
 * What the customer must do about a return before they request another one of the same item: the new one would replace
 * it on the page, and with it the way to its money.
 */
export function firstStep({ return: current }: ReturnableItem): string | undefined {
  if (!current) return undefined;
  if (isOffered('payout', current)) return 'To return more of this item, tap "Send my refund" first.';
  if (isOffered('cancel', current)) return 'To return more of this item, hand this return over first.';
  if (isOffered('collectionPin', current)) return 'To return more of this item, collect what comes back to you first.';
  return undefined;
}

/** Some of the item is still with the customer, and may go back. */
export const hasMore = ({ can_request, blocked_reason, quantity, return: current }: ReturnableItem): boolean =>
  can_request || (!blocked_reason && quantity > (current?.quantity ?? quantity));
