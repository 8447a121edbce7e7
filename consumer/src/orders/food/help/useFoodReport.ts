import { useState } from 'react';
import type { OrderRecord, PurchasedItem } from '../../../records/orders/orderRecord';
import { useCustomerForm } from '../../../shared/useCustomerForm';
import type { FoodIssue } from './foodIssues';

interface Draft {
  showsAll: boolean;
  issue?: FoodIssue;
  lineId?: string;
  itemIds: readonly string[];
  details: string;
}

const EMPTY = { showsAll: false, issue: undefined, itemIds: [], details: '' };

/** The report of a food problem that is being written. It stays until it has arrived, or is closed. */
export function useFoodReport({ order, lines, purchased_items }: OrderRecord) {
  const items = purchased_items ?? [];
  const [isOpened, setOpen] = useState(false);
  const { values: draft, change, clearSent } = useCustomerForm<Draft>(`food report ${order.order_id}`, EMPTY);

  const { issue } = draft;
  const onlyLine = lines.length === 1 ? lines[0]?.order_line_id : undefined;
  const lineId = onlyLine ?? draft.lineId;
  const itemsOf = (line: string | undefined) => items.filter(({ order_line_id }) => order_line_id === line);
  /** Where a line holds a single dish, nobody has to choose it. */
  const onlyItem = (line: string | undefined, about: FoodIssue | undefined) => {
    const ids = about?.item ? itemsOf(line).map(({ order_line_item_id }) => order_line_item_id) : [];
    return ids.length === 1 ? ids : [];
  };
  const itemIds = affectedFoodIds(items, lineId, draft.itemIds);

  return {
    ...draft,
    /** Whoever comes back finds what was not sent. */
    isKept: issue !== undefined,
    isOpened,
    lineId,
    asksForLine: lines.length > 1,
    lineItems: itemsOf(lineId),
    itemIds,
    isComplete: issue !== undefined && lineId !== undefined && (!issue.item || itemIds.length > 0),
    open: () => setOpen(true),
    close: () => {
      change(EMPTY);
      setOpen(false);
    },
    /** The report has arrived as it was then. */
    noteSent: () => {
      clearSent(draft);
      setOpen(false);
    },
    showAll: () => change({ showsAll: true }),
    chooseIssue: (next: FoodIssue) => change({ issue: next, itemIds: onlyItem(onlyLine, next) }),
    changeIssue: () => change({ issue: undefined, itemIds: [] }),
    chooseLine: (next: string) => change({ lineId: next, itemIds: onlyItem(next, issue) }),
    toggleItem: (id: string) =>
      change({ itemIds: itemIds.includes(id) ? itemIds.filter((one) => one !== id) : [...itemIds, id] }),
    write: (details: string) => change({ details }),
  };
}

export type FoodReportDraft = ReturnType<typeof useFoodReport>;

/** The chosen dishes that belong to this line, each once and in the order in which they were chosen. */
function affectedFoodIds(
  items: readonly PurchasedItem[],
  lineId: string | undefined,
  chosen: readonly string[],
): string[] {
  const ofLine = new Set(
    items.filter(({ order_line_id }) => order_line_id === lineId).map(({ order_line_item_id }) => order_line_item_id),
  );
  return [...new Set(chosen)].filter((id) => ofLine.has(id));
}
