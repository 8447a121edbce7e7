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
  sendInTurn: () => void;
  sendNow: () => void;
}

/** The quantities in all lists. Each tap counts at once. */
export function useQuantities({ noteQuantity }: StockLists, { writeNext, writeNow }: ListWrites) {
  const [wanted, setWanted] = useState<Readonly<Record<string, number>>>({});
  const changes = useRef(new Map<string, Change>());

  /** The session ends: nothing waits for its turn any more. */
  const sendAll = useCallback(() => {
    for (const { from, to, sendNow } of changes.current.values()) if (from !== to) sendNow();
  }, []);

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
      if (changes.current.size === 0) waitingWrites.delete(sendAll);
      setWanted(({ [id]: _, ...others }) => others);
    };

  const choose = ({ list_id }: StockList, item: StockListItem, quantity: number) => {
    const id = item.item_id;
    const before = changes.current.get(id);
    clearTimeout(before?.timer);
    const work = send(list_id, item);
    const sendInTurn = () => void writeNext(work);
    const timer = setTimeout(sendInTurn, PAUSE_MS);
    const next = { to: quantity, timer, sendInTurn, sendNow: () => void writeNow(work) };
    if (before) Object.assign(before, next);
    else changes.current.set(id, { from: item.quantity, ...next });
    waitingWrites.add(sendAll);
    setWanted((all) => ({ ...all, [id]: quantity }));
  };

  // Whoever leaves the cart taps no further: what waits takes its turn without the pause. It does so before the session can
  // close with the card.
  useLayoutEffect(() => {
    const { current: waiting } = changes;
    return () => {
      for (const { sendInTurn } of waiting.values()) sendInTurn();
    };
  }, []);

  return {
    quantityOf: ({ item_id, quantity }: StockListItem) => wanted[item_id] ?? quantity,
    /** Its price is not known yet. */
    isChanging: ({ item_id }: StockListItem) => item_id in wanted,
    hasChanges: Object.keys(wanted).length > 0,
    choose,
  };
}
