import { isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getReorderPreview, reorderToCart } from '../../api/calls/orderExtras';
import { serverMessage } from '../../api/serverMessage';
import { cartWork } from '../../cart/CartWork';
import { cartQuery } from '../../cart/cartQuery';
import type { Price } from '../../cart/unitsAt';
import { useGoneFromCart } from '../../cart/useGoneFromCart';
import type { ReorderResult } from '../../records/orders/orderExtras';

type Outcome =
  | { state: 'none' }
  /** `isAny`: not all of them were skipped. `prices`: what they cost. */
  | { state: 'added'; result: ReorderResult; isAny: boolean; prices: readonly Price[] }
  | { state: 'refused'; problem: string }
  /** The items may lie in the cart: only a look at it tells. */
  | { state: 'unclear'; problem: string };

async function readPreview(orderId: string) {
  const preview = await getReorderPreview(orderId);
  if (Array.isArray(preview?.items)) return preview;
  throw new Error('Could not load these items. Try again.');
}

/** Shows an order's items at today's prices once asked, and puts them into the cart once. */
export function useBuyAgain(orderId: string) {
  const queries = useQueryClient();
  const [isAsked, setAsked] = useState(false);
  const [outcome, setOutcome] = useState<Outcome>({ state: 'none' });
  useGoneFromCart(outcome.state === 'added' ? outcome.prices : undefined, () => setOutcome({ state: 'none' }));
  const { busy, run } = useOneAction();
  const preview = useQuery({
    queryKey: ['reorder', orderId],
    queryFn: () => readPreview(orderId),
    enabled: isAsked,
    retry: false,
  });
  const items = (preview.data?.items ?? []).filter(({ can_add }) => can_add);
  const itemKeys = items.map(({ key }) => key);
  const canAdd = preview.fetchStatus === 'idle' && itemKeys.length > 0;

  const add = () =>
    void run('add', async () => {
      setOutcome({ state: 'none' });
      try {
        await cartWork(queries).settled();
        const result = await reorderToCart(orderId, { itemKeys });
        const isAny = (result.skipped ?? []).length < itemKeys.length;
        setOutcome({ state: 'added', result, isAny, prices: items.flatMap(({ current }) => current.unit_price ?? []) });
      } catch (error) {
        setOutcome(
          isOutcomeOpen(error)
            ? { state: 'unclear', problem: 'We could not confirm the addition. Check your cart before adding more.' }
            : { state: 'refused', problem: serverMessage(error, 'That did not work. Try again.') },
        );
      }
      void queries.invalidateQueries({ queryKey: cartQuery.queryKey });
    });

  return {
    isAsked,
    ask: () => setAsked(true),
    preview,
    outcome,
    count: itemKeys.length,
    canAdd,
    isAdding: busy,
    add,
    /** Who has looked into the cart knows whether the items are there. */
    cartSeen: () => setOutcome((last) => (last.state === 'unclear' ? { state: 'none' } : last)),
  };
}
