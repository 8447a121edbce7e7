import type { ReturnableItem, ReturnCase } from '../../records/orders/returnRecords';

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

/** A refund was decided, but its payment may still fail: only money that was paid ends it. */
const isFinished = ({ state, refund_payout_status: payout }: ReturnCase) =>
  payout ? payout === 'PAID' : CLOSED.includes(state);

/** The return to show beside an item; one that is over makes room for the offer of a new one. */
export function shownReturn(item: ReturnableItem, { existingOnly }: ReturnsScope): ReturnCase | null {
  const { return: current = null, can_request } = item;
  return current && (existingOnly || !can_request || !isFinished(current)) ? current : null;
}
