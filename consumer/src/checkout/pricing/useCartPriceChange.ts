import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getCartPricingLive } from '../../api/calls/cart';
import { DELIVERY_QUOTES } from '../deliveryQuoteQuery';
import type { CartPricing } from './cartPricing';
import { cartPricingKey } from './useCartPricing';

interface PriceChange {
  /** Answers the new price; without one it is read again. */
  send: () => Promise<CartPricing | undefined>;
  /** Whether the server holds the change: asked after a lost answer. */
  isDone: (pricing: CartPricing) => boolean;
  problemOf: (error: unknown) => string;
  onDone?: () => void;
}

/** Changes what the cart costs, one change at a time: with two on their way, the older price could arrive last. */
export function useCartPriceChange(cartKey: string) {
  const queries = useQueryClient();
  const { running, busy, run } = useOneAction();
  const [problem, setProblem] = useState<string>();
  const queryKey = cartPricingKey(cartKey);

  const refresh = () => {
    void queries.invalidateQueries({ queryKey });
    void queries.invalidateQueries({ queryKey: DELIVERY_QUOTES });
  };

  const change = (name: string, { send, isDone, problemOf, onDone }: PriceChange) =>
    run(name, async () => {
      const readsBefore = queries.getQueryState(queryKey)?.dataUpdateCount;
      const find = async () => {
        const now = await getCartPricingLive();
        return isDone(now) && now;
      };
      let pricing: CartPricing | undefined;
      try {
        pricing = await send().catch((error) => arrivedAnyway(error, find, isOutcomeOpen));
      } catch (error) {
        setProblem(problemOf(error));
        if (isOutcomeOpen(error)) refresh();
        return;
      }
      setProblem(undefined);
      onDone?.();
      // When the price was read or changed meanwhile, this answer may be the older one: only a new read is sure.
      const isLatest = queries.getQueryState(queryKey)?.dataUpdateCount === readsBefore;
      if (!pricing || !isLatest || queries.isFetching({ queryKey }) > 0) return refresh();
      queries.setQueryData(queryKey, pricing);
      void queries.invalidateQueries({ queryKey: DELIVERY_QUOTES });
    });

  return { running, busy, problem, change };
}
