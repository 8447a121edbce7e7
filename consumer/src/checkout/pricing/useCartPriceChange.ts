import { readResult } from '@marevo/ui/client';
import { arrivedAnyway, isOutcomeUnclear, useOneAction } from '@marevo/ui/writes';
import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useState, useSyncExternalStore } from 'react';
import { Keyboard } from 'react-native';
import { getCartPricingLive } from '../../api/calls/cart';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import type { CartPricing } from '../../records/checkout/cartPricing';
import { DELIVERY_QUOTES } from '../deliveryQuoteQuery';
import { cartPricingKey } from './useCartPricing';

interface PriceChange {
  /** Sends the change and returns the new price. If it returns none, the price is read again. */
  send: () => Promise<CartPricing | undefined>;
  /** Whether the given price includes the change. */
  isDone: (pricing: CartPricing) => boolean;
  problemOf: (error: unknown) => string;
  onDone?: () => void;
}

/**
 * Changes what the cart costs, one change at a time: with two on their way, the older price could arrive last. Nor is
 * the cart ordered meanwhile, since that would be at another price than the one on screen.
 */
export function useCartPriceChange(cartKey: string) {
  const queries = useQueryClient();
  const { running, run } = useOneAction();
  const { work } = useOrderWork();
  const busy = useSyncExternalStore(work.subscribe, () => work.getView().running !== undefined);
  const [problem, setProblem] = useState<string>();
  const queryKey = cartPricingKey(cartKey);

  const readAgain = (...keys: QueryKey[]) =>
    Promise.all(
      keys.map(async (queryKey) => {
        // Without this, a first read that is on its way would go on, and bring the price of before.
        await queries.cancelQueries({ queryKey });
        await queries.invalidateQueries({ queryKey });
      }),
    );

  const change = (name: string, wanted: PriceChange) => {
    // On phones, the field would otherwise keep the focus, and the next code would be typed behind the refused one.
    Keyboard.dismiss();
    return run(name, () => work.run('price', () => changeNow(wanted)));
  };

  const changeNow = async ({ send, isDone, problemOf, onDone }: PriceChange) => {
    // The problem of the last try would otherwise be read out again after this one.
    setProblem(undefined);
    const { data: before, dataUpdateCount: readsBefore } = queries.getQueryState<CartPricing>(queryKey) ?? {};
    const find = async () => {
      const now = await getCartPricingLive();
      return isDone(now) && now;
    };
    let pricing: CartPricing | undefined;
    try {
      pricing = await send().catch((error) => arrivedAnyway(error, find, isOutcomeUnclear));
    } catch (error) {
      setProblem(problemOf(error));
      if (isOutcomeUnclear(error)) await readAgain(queryKey, DELIVERY_QUOTES);
      return;
    }
    onDone?.();
    // When the price was read or changed meanwhile, this answer may be the older one: only a new read is sure.
    const isLatest = queries.getQueryState(queryKey)?.dataUpdateCount === readsBefore;
    const isSure = pricing && isLatest && queries.isFetching({ queryKey }) === 0;
    if (isSure) queries.setQueryData(queryKey, pricing);
    // The server may give less than was asked for, so any new total shows the change.
    const isShown = (now: CartPricing) =>
      isDone(now) || now.payable_before_delivery !== before?.payable_before_delivery;
    // If a read still shows the old price, it is repeated. The order waits for the new price, the next change doesn't.
    const readPrice = () =>
      new Promise<void>((goOn) => {
        const isOver = (now: CartPricing) => {
          goOn();
          return isShown(now);
        };
        const read = readResult(queries, { queryKey, queryFn: getCartPricingLive }, isOver);
        read.catch(() => undefined).finally(goOn);
      });
    // The change is done when the new total is on screen.
    await Promise.all([isSure || readPrice(), readAgain(DELIVERY_QUOTES)]);
  };

  return { running, busy, problem, change };
}
