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

const EMPTY: Draft = { showsAll: false, itemIds: [], details: '' };

/** The report of a food problem that is being written. It stays until it has arrived, or is closed. */
export function useFoodReport({ order, lines, purchased_items }: OrderRecord) {
  const items = purchased_items ?? [];
  /** The part that was chosen last stays for the next report. */
  const [lastLineId, setLastLineId] = useState<string>();
  const form = useCustomerForm<Draft>(
    `food report ${order.order_id}`,
    { ...EMPTY, lineId: lastLineId },
    { outlivesApp: true },
  );
  const { values: draft, change } = form;

  const { issue } = draft;
  const onlyLine = lines.length === 1 ? lines[0]?.order_line_id : undefined;
  const lineId = onlyLine ?? draft.lineId;
  const itemsOf = (line: string | undefined) => items.filter(({ order_line_id }) => order_line_id === line);
  /** If a line holds a single dish, it is chosen for the customer. */
  const onlyItem = (line: string | undefined, about: FoodIssue | undefined) => {
    const ids = about?.item ? itemsOf(line).map(({ order_line_item_id }) => order_line_item_id) : [];
    return ids.length === 1 ? ids : [];
  };
  const itemIds = affectedFoodIds(items, lineId, draft.itemIds);

  return {
    ...draft,
    form,
    lineId,
    asksForLine: lines.length > 1,
    lineItems: itemsOf(lineId),
    itemIds,
    isComplete: issue !== undefined && lineId !== undefined && (!issue.item || itemIds.length > 0),
    showAll: () => change({ showsAll: true }),
    chooseIssue: (next: FoodIssue) => change({ issue: next, itemIds: onlyItem(onlyLine, next) }),
    /** Lets go of a report without an answer: what follows is about another problem. */
    changeIssue: () => {
      form.clear();
      change({ ...draft, issue: undefined, itemIds: [] });
    },
    chooseLine: (next: string) => {
      setLastLineId(next);
      change({ lineId: next, itemIds: onlyItem(next, issue) });
    },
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
