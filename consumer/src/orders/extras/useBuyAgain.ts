import { warnIfLeftDuring } from '@marevo/ui';
import { readNow } from '@marevo/ui/client';
import { useKeptAction } from '@marevo/ui/writes';
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getReorderPreview, reorderToCart } from '../../api/calls/orderExtras';
import { accountKey } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { cartQuery } from '../../cart/cartQuery';
import { UNCONFIRMED_ADDITION } from '../../cart/changes/addOffer';
import { cartWork } from '../../cart/changes/CartWork';
import { isAdditionUnclear } from '../../cart/changes/isAdditionUnclear';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import { type Price, unitsOf } from '../../cart/changes/unitsAt';
import { useGoneFromCart } from '../../cart/changes/useGoneFromCart';
import { orderPaymentQuery } from '../../payments/orderPaymentQuery';
import { checkingOrderPayment } from '../../payments/orderPaymentStates';
import type { ReorderResult } from '../../records/orders/orderExtras';
import { boughtAgain, useBoughtAgain } from './boughtAgain';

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

const FAILED = 'That did not work. Try again.';

/** Why an order that nobody was to pay isn't bought again now: it may have been paid on the customer's own phone. */
async function paidMeanwhile(queries: QueryClient, orderId: string): Promise<string | undefined> {
  const payment = await warnIfLeftDuring(readNow(queries, orderPaymentQuery(orderId))).catch(() => undefined);
  if (!payment) return FAILED;
  return payment.paid || checkingOrderPayment(payment.status)
    ? 'This order was paid meanwhile, or is being paid now.'
    : undefined;
}

/**
 * Shows an order's items at today's prices once the customer asks for them, and puts them into the cart once.
 * `insteadOfPaying`: they are bought in place of those of this order.
 */
export function useBuyAgain(orderId: string, insteadOfPaying: boolean) {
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
  const goods = items.map(({ previous, current }) => ({
    name: previous.name,
    price: current.unit_price ?? previous.unit_price,
  }));
  // Not read here: the frame around all screens reads the cart.
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  const { isBoughtAgain } = useBoughtAgain(orderId);

  const add = () =>
    void run('add', async () => {
      setOutcome({ state: 'none' });
      const names = items.map(({ previous }) => previous.name).join(', ');
      const send = async () =>
        (insteadOfPaying && (await paidMeanwhile(queries, orderId))) || reorderToCart(orderId, { itemKeys });
      const isAnyIn = (result: Awaited<ReturnType<typeof send>>) =>
        typeof result !== 'string' && (result.skipped ?? []).length < itemKeys.length;
      boughtAgain(orderId).noteSending(goods);
      try {
        const result = await cartWork(queries).add(send, { isIn: isAnyIn });
        if (typeof result === 'string') {
          noteAddition(names, result);
          return setOutcome({ state: 'refused', problem: result });
        }
        noteAddition(names);
        for (const { key, name, message } of result.skipped ?? []) {
          noteAddition(name, message || 'Not available now.', key);
        }
        const isAny = isAnyIn(result);
        setOutcome({ state: 'added', result, isAny, prices: items.flatMap(({ current }) => current.unit_price ?? []) });
        if (isAny) boughtAgain(orderId).note(goods);
      } catch (error) {
        const isUnclear = isAdditionUnclear(error);
        const problem = isUnclear ? UNCONFIRMED_ADDITION : serverMessage(error, FAILED);
        noteAddition(names, problem);
        setOutcome({ state: isUnclear ? 'unclear' : 'refused', problem });
        if (isUnclear) boughtAgain(orderId).noteUnclear(goods);
      }
    });

  return {
    isAsked,
    ask: () => setAsked(true),
    preview,
    outcome,
    count: itemKeys.length,
    /** How many pieces of these goods the cart holds already, and how many more it gets. */
    held: unitsOf(goods, cart),
    more: items.reduce((pieces, { previous }) => pieces + previous.quantity, 0),
    canAdd,
    isAdding: busy,
    add,
    /** Nothing is left to offer in place of paying. */
    isOver: insteadOfPaying && isBoughtAgain && outcome.state === 'none',
    /** A user who has looked into the cart knows whether the items are there. */
    cartSeen: () => setOutcome((last) => (last.state === 'unclear' ? { state: 'none' } : last)),
  };
}
