import { useNetworkStatus } from '@marevo/ui';
import { readNow, type SessionGuard } from '@marevo/ui/client';
import { arrivedAnyway, isOutcomeOpen, useOneAction } from '@marevo/ui/writes';
import { type UseQueryResult, useQueryClient } from '@tanstack/react-query';
import { useCallback, useLayoutEffect, useRef, useState } from 'react';
import {
  type CartItem,
  type CartRevision,
  type ConsumerCart,
  getCartLive,
  removeCartItem,
  updateCartItem,
} from '../api/calls/cart';
import { captureSessionGuard } from '../api/clientSession';
import { serverMessage } from '../api/serverMessage';
import { cartQuery } from './cartQuery';
import type { CartRegime } from './cartRegime';
import { cartRevision } from './cartRevision';
import { withQuantity } from './withQuantity';

/** Time for further taps on a stepper: they go out as one change. */
const PAUSE_MS = 400;

const UNCONFIRMED = 'We could not confirm this change. Check your cart before continuing.';
const EARLIER_UNCONFIRMED = 'We could not confirm an earlier change. Check your cart before continuing.';

let notices = 0;

/** `isOpen`: nobody knows what the cart holds. Each failure has an `id` of its own, to be brought into view anew. */
const noticeOf = (text: string, isOpen: boolean) => ({ id: ++notices, text, isOpen });

export type CartChanges = ReturnType<typeof useCartChanges>;

/** Changes the lines of the cart, one after another. 0 pieces: the line goes. */
export function useCartChanges(read: UseQueryResult<ConsumerCart>, regime: CartRegime) {
  const queries = useQueryClient();
  const { online } = useNetworkStatus();
  const { running, busy, runNext } = useOneAction();
  const [wanted, setWanted] = useState<Readonly<Record<string, number>>>({});
  const [notice, setNotice] = useState<ReturnType<typeof noticeOf>>();
  const [needsCheck, setNeedsCheck] = useState(false);
  const mustCheck = useRef(false);
  const waiting = useRef(new Map<string, { timer: ReturnType<typeof setTimeout>; send: () => void }>());
  const isGuarded = regime.isFood || regime.isReview;

  const lock = (text: string) => {
    mustCheck.current = true;
    setNeedsCheck(true);
    setNotice(noticeOf(text, true));
  };
  const unlock = () => {
    mustCheck.current = false;
    setNeedsCheck(false);
    setNotice(undefined);
  };
  const held = () => queries.getQueryData<ConsumerCart>(cartQuery.queryKey);
  const readAgain = () => readNow(queries, cartQuery);

  const write = async (line: CartItem, quantity: number, revision?: CartRevision) => {
    const { merchant_product_id, cart_item_id } = line;
    if (quantity === 0) {
      await removeCartItem({
        merchantProductId: merchant_product_id,
        cartItemId: cart_item_id,
        cartRevision: revision,
      });
    } else {
      await updateCartItem({
        merchant_product_id,
        cart_item_id,
        quantity,
        ...(revision && { cart_revision: revision }),
      });
    }
  };

  /** Answers whether the change stands and the cart is known again. */
  const changeGuarded = async (line: CartItem, quantity: number, isCurrent: SessionGuard): Promise<boolean> => {
    if (mustCheck.current) return false;
    try {
      const revision = regime.isReview ? cartRevision(held()) : undefined;
      if (regime.isReview && !revision) throw new Error('The cart has no record to change.');
      await write(line, quantity, revision);
      if (!isCurrent()) return false;
      if (regime.isReview) {
        const live = await getCartLive();
        if (isCurrent()) queries.setQueryData(cartQuery.queryKey, live);
        return isCurrent();
      }
    } catch {
      if (isCurrent()) lock(UNCONFIRMED);
      return false;
    }
    try {
      await readAgain();
    } catch {
      if (isCurrent()) lock('Check your food cart before making another change.');
      return false;
    }
    return true;
  };

  const changePlain = async (line: CartItem, quantity: number, isCurrent: SessionGuard): Promise<boolean> => {
    const isDone = async () => {
      const now = (await readAgain()).items?.find(({ cart_item_id }) => cart_item_id === line.cart_item_id);
      return (now?.quantity ?? 0) === quantity;
    };
    try {
      await write(line, quantity).catch((error) => arrivedAnyway(error, isDone, isOutcomeOpen));
    } catch (error) {
      const refused = quantity
        ? 'Could not update that item. Your cart has not changed.'
        : 'Could not remove that item. Try again.';
      if (!isCurrent()) return false;
      if (isOutcomeOpen(error)) {
        setNotice(noticeOf(UNCONFIRMED, true));
      } else {
        const text = serverMessage(error, refused);
        // The refusal says nothing of an earlier change that is still unclear.
        setNotice((last) => noticeOf(last?.isOpen ? `${text} ${EARLIER_UNCONFIRMED}` : text, last?.isOpen === true));
      }
      return false;
    }
    if (!isCurrent()) return false;
    setNotice((last) => (last?.isOpen ? last : undefined));
    // The change stands, also when the cart can't be read again now.
    queries.setQueryData<ConsumerCart>(cartQuery.queryKey, (cart) => withQuantity(cart, line, quantity));
    await queries.invalidateQueries({ queryKey: cartQuery.queryKey });
    // Now read, the cart also answers for an earlier change.
    if (isCurrent() && !queries.getQueryState(cartQuery.queryKey)?.isInvalidated) setNotice(undefined);
    return true;
  };

  const send = async (line: CartItem, quantity: number, isCurrent = captureSessionGuard()): Promise<boolean> => {
    const id = line.cart_item_id;
    // Taps on the stepper that still wait are part of this change, or outdone by it.
    clearTimeout(waiting.current.get(id)?.timer);
    waiting.current.delete(id);
    const isDone = await runNext(line.merchant_product_id, async () => {
      // Another customer may be served by now.
      if (!isCurrent()) return false;
      return isGuarded ? changeGuarded(line, quantity, isCurrent) : changePlain(line, quantity, isCurrent);
    });
    // A tap that came meanwhile still waits.
    if (!waiting.current.has(id)) setWanted(({ [id]: _, ...others }) => others);
    return isDone;
  };

  const change = (line: CartItem, quantity: number): void => {
    const id = line.cart_item_id;
    const isCurrent = captureSessionGuard();
    clearTimeout(waiting.current.get(id)?.timer);
    setWanted((all) => ({ ...all, [id]: quantity }));
    const go = () => void send(line, quantity, isCurrent);
    waiting.current.set(id, { timer: setTimeout(go, PAUSE_MS), send: go });
  };

  /** "Check my cart". */
  const check = () =>
    runNext('check', async () => {
      const isCurrent = captureSessionGuard();
      try {
        if (regime.isReview || mustCheck.current) {
          const live = await getCartLive();
          if (isCurrent()) queries.setQueryData(cartQuery.queryKey, live);
        } else {
          await readAgain();
        }
        if (isCurrent()) unlock();
      } catch {
        if (isCurrent()) setNotice(noticeOf('Could not check your cart. Try again.', true));
      }
    });

  // A change that still waits for further taps goes out when the screen closes: in a layout effect, since the end of the
  // session, which may close it, comes after these.
  const sendWaiting = useCallback(() => {
    for (const { send: go } of [...waiting.current.values()]) go();
  }, []);
  useLayoutEffect(() => sendWaiting, [sendWaiting]);

  const isLocked = needsCheck || !online || read.isFetching || read.isError;
  return {
    /** What the lines show: the last tap counts at once. */
    quantityOf: ({ cart_item_id, quantity }: CartItem) => wanted[cart_item_id] ?? quantity,
    isChanging: busy || Object.keys(wanted).length > 0,
    isDisabled: ({ merchant_product_id }: CartItem) =>
      isGuarded ? busy || isLocked : needsCheck || running === merchant_product_id,
    change,
    /** For a typed number and for "Remove", which nothing follows. */
    changeNow: send,
    check: () => void check(),
    checking: running === 'check',
    busy,
    isLocked,
    isReading: read.isFetching,
    readFailed: read.isError,
    needsCheck,
    notice,
  };
}
