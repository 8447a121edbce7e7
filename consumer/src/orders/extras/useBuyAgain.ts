import { isOutcomeUnclear, useKeptAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getReorderPreview, reorderToCart } from '../../api/calls/orderExtras';
import { accountKey } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { UNCONFIRMED_ADDITION } from '../../cart/addOffer';
import { cartWork } from '../../cart/CartWork';
import { useNoteAddition } from '../../cart/missingGoods';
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
  const { busy, run } = useKeptAction(accountKey(`buy again ${orderId}`));
  const noteAddition = useNoteAddition();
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
      const names = items.map(({ previous }) => previous.name).join(', ');
      try {
        const result = await cartWork(queries).add(() => reorderToCart(orderId, { itemKeys }));
        noteAddition(names);
        for (const { key, name, message } of result.skipped ?? []) {
          noteAddition(name, message || 'Not available now.', key);
        }
        const isAny = (result.skipped ?? []).length < itemKeys.length;
        setOutcome({ state: 'added', result, isAny, prices: items.flatMap(({ current }) => current.unit_price ?? []) });
      } catch (error) {
        const isUnclear = isOutcomeUnclear(error);
        const problem = isUnclear ? UNCONFIRMED_ADDITION : serverMessage(error, 'That did not work. Try again.');
        noteAddition(names, problem);
        setOutcome({ state: isUnclear ? 'unclear' : 'refused', problem });
      }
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
