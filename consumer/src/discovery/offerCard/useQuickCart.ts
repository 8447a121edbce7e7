/*
 * Joins one offer to the cached cart or basket and gives its card the quantity, a note and the
 * functions that change or refresh it. A tap takes the customer's cart lock, passes what the card
 * shows to `changeCart` or `changeBasket`, and turns the way it ended into a note, an opened page
 * or a report. Fresh carts go into the query cache, from which the shown quantity is derived.
 * After an unclear outcome, changes stay blocked until `refresh` has read the cart.
 */
import { errorMessage, useNetworkStatus } from '@marevo/ui';
import { useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getCartLive } from '../../api/calls/cart';
import { getUsedBasket } from '../../api/calls/usedBasket';
import { captureSessionGuard } from '../../api/clientSession';
import { usedBasketQuery } from '../../cart/browseCart/browseBasket';
import { useBrowseCartAdded } from '../../cart/browseCart/browseCart';
import { cartQuery } from '../../cart/cartQuery';
import { cartWork } from '../../cart/changes/CartWork';
import { useNoteAddition } from '../../cart/changes/missingGoods';
import { useIsInFront } from '../../navigation/useIsInFront';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { useServedCustomer } from '../../session/useServedCustomer';
import { type ChangeEnd, changeBasket, changeCart, UnclearCart } from './changeCart';
import { takeLock } from './locks';
import { NOT_IN_CART, needsItsPage, offerInBasket, offerInCart } from './offerInCart';

interface QuickCartOptions {
  item: DiscoveryOffer;
  vertical: string;
  onOpen: () => void;
}

/** One offer in the cart, or in the basket of second-hand things, with the taps that change it. */
export function useQuickCart({ item, vertical, onOpen }: QuickCartOptions) {
  const isUsed = item.kind === 'USED';
  const { online } = useNetworkStatus();
  const queries = useQueryClient();
  const customer = useServedCustomer();
  const reportAdded = useBrowseCartAdded();
  const isInFront = useIsInFront();
  const noteAddition = useNoteAddition();
  const { busy, run } = useOneAction();
  /** `mustCheck`: nothing more is changed before the cart has been read. */
  const [note, setNote] = useState<{ text: string; mustCheck?: boolean }>();

  const cart = useQuery({
    ...cartQuery,
    enabled: online && !isUsed,
    select: (held) => offerInCart(held, item.merchantProductId),
  });
  const basket = useQuery({
    ...usedBasketQuery,
    enabled: online && isUsed,
    select: (held) => offerInBasket(held, item.listingId),
  });
  // Before the first read this says 0. That can't lead to a wrong write, since the change compares
  // it with a live cart and ends as 'outdated' if they differ.
  const shown = (isUsed ? basket.data : cart.data) ?? NOT_IN_CART;
  const needsPage = needsItsPage(item, vertical, shown);
  const { queryKey } = isUsed ? usedBasketQuery : cartQuery;

  const change = (step: 1 | -1) =>
    run('change', async () => {
      if (!online || note?.mustCheck) return;
      if (needsPage) return onOpen();
      // One lock for each customer, not for each offer: two changes at once would both count from
      // the same old cart.
      const release = takeLock(`cart:${customer}`);
      if (!release) return setNote({ text: 'Another cart change is in progress.' });
      const isSameSession = captureSessionGuard();
      const keep = (held: object) => {
        // Called after waits, when another session may have begun; its cache must not get this
        // cart.
        if (isSameSession()) queries.setQueryData<object>(queryKey, held);
      };
      const wanted = { offer: item, step, shown, keep };
      // Only additions to the cart are noted, not removals or second-hand things. The text is
      // missing unless the addition ended with a reason in `MISSING` or with an error.
      const tell = (text?: string) => {
        if (step === 1 && !isUsed) noteAddition(item.title, text, item.merchantProductId);
      };
      let end: ChangeEnd | undefined;
      setNote(undefined);
      try {
        end = await (isUsed
          ? changeBasket(wanted)
          : cartWork(queries).add(() => changeCart(wanted), {
              action: step === 1 ? 'add' : 'change',
              isIn: (done) => done === 'late',
              // With 1 shown and a step of 1, the change is there once the cart counts 2.
              holdsIt: (now) => offerInCart(now, item.merchantProductId).quantity === shown.quantity + step,
              offerId: item.merchantProductId,
            }));
        if (!isSameSession()) return;
        tell(MISSING[end]);
        // The checks take time. If the customer has gone to another screen meanwhile, the page
        // must not open over it.
        if (end === 'needsPage' && isInFront()) onOpen();
        if (end === 'added') reportAdded(isUsed ? 'used' : 'cart');
        if (end === 'outdated') setNote({ text: outdatedText(isUsed) });
      } catch (error) {
        const text = errorMessage(error, 'Could not check this item.');
        const isUnclear = error instanceof UnclearCart;
        // If the user has left the shop meanwhile, the cart can't be read, which says nothing about the addition.
        if (isSameSession() || !isUnclear) tell(text);
        if (!isSameSession()) return;
        // Only an unclear outcome blocks further taps. After a plain refusal the customer may try
        // again at once.
        setNote({ text, mustCheck: isUnclear });
        void queries.invalidateQueries({ queryKey });
      } finally {
        // Runs before the wait for a late cart below, so the lock is not held during that wait.
        release();
      }
      if (end !== 'late') return;
      // Until the cart shows the change, this card would show the old number, and a tap would count from there.
      await cartWork(queries).whenShown();
      // A late addition is reported here, once the wait is over, as the check for 'added' above
      // passes it by.
      if (step === 1) reportAdded('cart');
    });

  const refresh = () =>
    run('refresh', async () => {
      const isSameSession = captureSessionGuard();
      try {
        // Read directly and not by invalidating the query, so that the note goes only after a read
        // that worked. If it fails, `mustCheck` stays set and changes remain blocked.
        const held = await (isUsed ? getUsedBasket() : getCartLive());
        if (!isSameSession()) return;
        queries.setQueryData<object>(queryKey, held);
        setNote(undefined);
      } catch {
        if (isSameSession()) setNote({ text: 'Could not check your cart. Try again.', mustCheck: true });
      }
    });

  return {
    quantity: shown.quantity,
    needsPage,
    note,
    busy,
    disabled: !online || busy || note?.mustCheck,
    change,
    refresh,
  };
}

const OUTDATED = 'Your cart changed. Check the quantity and try again.';

/** Why a tap did not add one more to the cart. */
const MISSING: Partial<Record<ChangeEnd, string>> = {
  needsPage: 'It has changed or needs a choice. Open it to add it.',
  outdated: OUTDATED,
};

const outdatedText = (isUsed: boolean) => (isUsed ? 'Your basket changed. Check it and try again.' : OUTDATED);
