import { useState } from 'react';
import { prepareShopOrders } from '../api/calls/stockLists';
import type { ShopOrderGroup, ShopOrderPreparation, StockList } from '../records/StockList';
import { useQuantities } from './useQuantities';
import { useStockLists } from './useStockLists';
import { useStockListWrites } from './useStockListWrites';

/** The cart and the saved lists with all that can be done to them. */
export function useListWork() {
  const stock = useStockLists();
  const writes = useStockListWrites(stock);
  const quantities = useQuantities(stock, writes);
  const [question, setQuestion] = useState<string>();
  const [asked, setAsked] = useState<ShopOrderGroup[]>();
  const [prepared, setPrepared] = useState<ShopOrderPreparation>();

  const lists = stock.read.data?.lists;
  const held = new Set(lists?.find(({ is_cart }) => is_cart)?.items.map(({ item_id }) => item_id));
  // After a lost answer the goods of some shops may have left the cart: no second order is made of them.
  const waiting = asked?.filter(({ items }) => items.every(({ item_id }) => held.has(item_id)));
  const places = lists?.flatMap(({ list_id, items }) => [list_id, ...items.map(({ item_id }) => item_id)]) ?? [];
  const strayPlace = Object.keys(writes.failures).find((place) => !['preparation', ...places].includes(place));
  const isAsking = !!waiting?.length;

  return {
    ...stock,
    ...writes,
    ...quantities,
    /** Of a line or a list that has gone meanwhile. */
    strayFailure: strayPlace && writes.failureAt(strayPlace),
    /** Quantities can be chosen. */
    canChoose: stock.isCurrent && !isAsking,
    /** Everything else can be changed: nothing is on its way, and what is on screen was just read. */
    canChange: stock.isCurrent && !isAsking && !stock.read.isFetching && !writes.busy && !quantities.hasChanges,

    /** What the buyer is asked about a line or a list: one thing at a time. */
    question,
    setQuestion: (next?: string) => {
      writes.forgetFailures();
      setQuestion(next);
    },

    /** The shops whose orders the buyer is asked about. */
    waiting: isAsking ? waiting : undefined,
    prepared,
    ask: (groups: ShopOrderGroup[] | undefined) => {
      writes.forgetFailures();
      setPrepared(undefined);
      setAsked(groups);
    },
    prepare: (cart: StockList, groups: ShopOrderGroup[]) =>
      writes.write({
        place: 'preparation',
        call: () => prepareShopOrders(cart.list_id, groups),
        onDone: (answer) => {
          setAsked(undefined);
          setPrepared(answer);
        },
      }),
  };
}

export type ListWork = ReturnType<typeof useListWork>;
