import { useState } from 'react';
import type { OrderRecord, PurchasedItem } from '../../../records/orders/orderRecord';
import type { FoodIssue } from './foodIssues';

interface Draft {
  isOpen: boolean;
  showsAll: boolean;
  issue?: FoodIssue;
  lineId?: string;
  itemIds: readonly string[];
  details: string;
}

const EMPTY = { showsAll: false, issue: undefined, itemIds: [], details: '' };

/** The report of a food problem that is being written. */
export function useFoodReport({ lines, purchased_items }: OrderRecord) {
  const items = purchased_items ?? [];
  const [draft, setDraft] = useState<Draft>({ isOpen: false, ...EMPTY });
  const change = (part: Partial<Draft>) => setDraft((current) => ({ ...current, ...part }));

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
    lineId,
    asksForLine: lines.length > 1,
    lineItems: itemsOf(lineId),
    itemIds,
    isComplete: issue !== undefined && lineId !== undefined && (!issue.item || itemIds.length > 0),
    open: () => change({ isOpen: true, ...EMPTY }),
    close: () => change({ isOpen: false }),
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
