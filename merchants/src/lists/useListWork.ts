import { useIsFocused } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { prepareShopOrders } from '../api/calls/stockLists';
import type { ShopOrderGroup, StockList, StockListItem } from '../records/StockList';
import { useAuth } from '../session/MerchantAuthContext';
import { copyPlace, PREPARATION, stockListWork } from './StockListWork';
import { useStockLists } from './useStockLists';

/** Where a failure in these lists is told. */
export const placesIn = (lists: readonly StockList[] = []) =>
  lists.flatMap(({ list_id, items }) => [list_id, ...items.map(({ item_id }) => item_id)]);

/** The cart and the saved lists, with all that can be done to them. `showsSaved` says which of the two is on screen. */
export function useListWork(showsSaved: boolean) {
  const stock = useStockLists();
  const { session } = useAuth();
  const work = stockListWork(useQueryClient(), session?.token ?? '');
  const { running, wanted, failures, prepared } = useSyncExternalStore(work.subscribe, work.getView);
  const [question, setQuestion] = useState<string>();
  const [asked, setAsked] = useState<ShopOrderGroup[]>();

  const lists = stock.read.data?.lists;
  const held = new Set(lists?.find(({ is_cart }) => is_cart)?.items.map(({ item_id }) => item_id));
  // After a lost answer the goods of some shops may have left the cart: no second order is made of them.
  const waiting = asked?.filter(({ items }) => items.every(({ item_id }) => held.has(item_id)));
  const places = [PREPARATION, ...placesIn(lists)];
  const strayPlace = Object.keys(failures).find((place) => !places.includes(place));
  const isAsking = !!waiting?.length;
  const hasChanges = Object.keys(wanted).length > 0;

  const isInFront = useIsFocused();
  /**
   * Forgets the failures that the buyer has read: those in the cart or those in the saved lists, whichever is on
   * screen.
   */
  const forgetRead = (saved = showsSaved) => {
    const unseen = placesIn(lists?.filter(({ is_cart }) => is_cart === saved));
    if (lists) work.forgetFailures(saved ? [PREPARATION, ...unseen] : unseen);
  };
  /** Forgets read failures when the user leaves: otherwise, the page would scroll to them when they come back. */
  const leave = useEffectEvent(forgetRead);
  useEffect(() => (isInFront ? () => leave(showsSaved) : undefined), [isInFront, showsSaved]);

  return {
    ...stock,
    running,
    /** The goods of an earlier order are on their way into the cart. */
    isFilling: running?.startsWith(copyPlace('')),
    write: work.write,
    choose: work.choose,
    quantityOf: ({ item_id, quantity }: StockListItem) => wanted[item_id]?.to ?? quantity,
    /** Whether the quantity is still being changed: until then, its price is not known. */
    isChanging: ({ item_id }: StockListItem) => item_id in wanted,
    hasChanges,
    failureAt: (place: string): string | undefined => failures[place]?.text,
    /** The failure at a line or a list that has gone meanwhile. */
    strayFailure: strayPlace && failures[strayPlace]?.text,
    /** Quantities can be chosen. */
    canChoose: stock.isCurrent && !isAsking,
    /** Everything else can be changed: nothing is on its way, and what is on screen was just read. */
    canChange: stock.isCurrent && !isAsking && !stock.read.isFetching && !running && !hasChanges,

    /** What the buyer is asked about a line or a list: one thing at a time. */
    question,
    setQuestion: (next?: string) => {
      forgetRead();
      setQuestion(next);
    },

    /**
     * For a buyer who goes from the cart to the saved lists, or back: a question that can't be seen there would keep
     * the buttons disabled.
     */
    closeQuestions: () => {
      setQuestion(undefined);
      setAsked(undefined);
    },

    /** The shops whose orders the buyer is asked about. */
    waiting: isAsking ? waiting : undefined,
    prepared,
    getTold: work.getTold,
    noteTold: work.noteTold,
    ask: (groups: ShopOrderGroup[] | undefined) => {
      forgetRead();
      work.notePrepared();
      setAsked(groups);
    },
    prepare: (cart: StockList, groups: ShopOrderGroup[]) =>
      work.write({
        place: PREPARATION,
        call: () => prepareShopOrders(cart.list_id, groups),
        onDone: (answer) => {
          setAsked(undefined);
          work.notePrepared(answer);
        },
      }),
  };
}

export type ListWork = ReturnType<typeof useListWork>;
