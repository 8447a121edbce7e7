import { waitingWrites } from '@marevo/ui/client';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import { setListItem } from '../api/calls/stockLists';
import type { StockList, StockListItem } from '../records/StockList';
import type { StockLists } from './useStockLists';
import type { ListWrites } from './useStockListWrites';

/** Time for further taps on a stepper: they go out as one change. */
const PAUSE_MS = 400;

interface Change {
  /** What the buyer saw, or what was sent before. The server refuses the change when the list holds another quantity. */
  from: number;
  to: number;
  timer: ReturnType<typeof setTimeout>;
  sendNow: () => void;
}

/** The quantities in all lists. Each tap counts at once. */
export function useQuantities({ noteQuantity }: StockLists, { writeNext, writeNow }: ListWrites) {
  const [wanted, setWanted] = useState<Readonly<Record<string, number>>>({});
  const changes = useRef(new Map<string, Change>());

  const send =
    (listId: string, { item_id: id, wholesale_offer_id }: StockListItem): Parameters<typeof writeNow>[0] =>
    async (write) => {
      const change = changes.current.get(id);
      if (!change) return;
      clearTimeout(change.timer);
      const { from: expected_quantity, to: quantity } = change;
      let isDone = quantity === expected_quantity;
      if (!isDone) {
        change.from = quantity;
        await write({
          place: id,
          call: () => setListItem(listId, { wholesale_offer_id, quantity, expected_quantity }),
          isDone: (lists) =>
            lists.some(({ items }) => items.some((one) => one.item_id === id && one.quantity === quantity)),
          onDone: () => {
            isDone = true;
            noteQuantity(id, quantity);
          },
        });
      }
      if (isDone && change.to !== quantity) {
        // Tapped again meanwhile: that goes out after its own pause.
        return;
      }
      clearTimeout(change.timer);
      changes.current.delete(id);
      setWanted(({ [id]: _, ...others }) => others);
    };

  const choose = ({ list_id }: StockList, item: StockListItem, quantity: number) => {
    const id = item.item_id;
    const before = changes.current.get(id);
    clearTimeout(before?.timer);
    const work = send(list_id, item);
    const timer = setTimeout(() => void writeNext(id, work), PAUSE_MS);
    const next = { to: quantity, timer, sendNow: () => void writeNow(work) };
    if (before) Object.assign(before, next);
    else changes.current.set(id, { from: item.quantity, ...next });
    setWanted((all) => ({ ...all, [id]: quantity }));
  };

  // A change that still waits for further taps or for its turn goes out at once when the card closes, or the session ends.
  const sendWaiting = useCallback(() => {
    for (const { from, to, sendNow } of [...changes.current.values()]) if (from !== to) sendNow();
  }, []);
  useLayoutEffect(() => {
    waitingWrites.add(sendWaiting);
    return () => {
      waitingWrites.delete(sendWaiting);
      sendWaiting();
    };
  }, [sendWaiting]);

  return {
    quantityOf: ({ item_id, quantity }: StockListItem) => wanted[item_id] ?? quantity,
    /** Its price is not known yet. */
    isChanging: ({ item_id }: StockListItem) => item_id in wanted,
    hasChanges: Object.keys(wanted).length > 0,
    choose,
  };
}
