import { errorMessage, useNetworkStatus } from '@marevo/ui';
import { useIsOpen, useOneAction } from '@marevo/ui/writes';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { getCartLive } from '../../api/calls/cart';
import { getUsedBasket } from '../../api/calls/usedBasket';
import { captureSessionGuard } from '../../api/clientSession';
import { browseBasketQuery } from '../../cart/browseCart/browseBasket';
import { useBrowseCartAdded } from '../../cart/browseCart/browseCart';
import { cartWork } from '../../cart/CartWork';
import { cartQuery } from '../../cart/cartQuery';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { useServedCustomer } from '../../session/useServedCustomer';
import { changeBasket, changeCart, UnclearCart } from './changeCart';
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
  const isOpen = useIsOpen();
  const { busy, run } = useOneAction();
  /** `mustCheck`: nothing more is changed before the cart has been read. */
  const [note, setNote] = useState<{ text: string; mustCheck?: boolean }>();

  const cart = useQuery({
    ...cartQuery,
    enabled: online && !isUsed,
    select: (held) => offerInCart(held, item.merchantProductId),
  });
  const basket = useQuery({
    ...browseBasketQuery,
    enabled: online && isUsed,
    select: (held) => offerInBasket(held, item.listingId),
  });
  const shown = (isUsed ? basket.data : cart.data) ?? NOT_IN_CART;
  const needsPage = needsItsPage(item, vertical, shown);
  const { queryKey } = isUsed ? browseBasketQuery : cartQuery;

  const change = (step: 1 | -1) =>
    run('change', async () => {
      if (!online || note?.mustCheck) return;
      if (needsPage) return onOpen();
      const release = takeLock(`cart:${customer}`);
      if (!release) return setNote({ text: 'Another cart change is in progress.' });
      const isSame = captureSessionGuard();
      const keep = (held: object) => {
        if (isSame()) queries.setQueryData<object>(queryKey, held);
      };
      setNote(undefined);
      try {
        await cartWork(queries).settled();
        const end = await (isUsed ? changeBasket : changeCart)({ offer: item, step, shown, keep });
        if (!isSame()) return;
        if (end === 'needsPage' && isOpen()) onOpen();
        if (end === 'added') reportAdded(isUsed ? 'used' : 'cart');
        if (end === 'outdated') setNote({ text: outdatedText(isUsed) });
      } catch (error) {
        if (!isSame()) return;
        setNote({ text: errorMessage(error, 'Could not check this item.'), mustCheck: error instanceof UnclearCart });
        void queries.invalidateQueries({ queryKey });
      } finally {
        release();
      }
    });

  const refresh = () =>
    run('refresh', async () => {
      const isSame = captureSessionGuard();
      try {
        const held = await (isUsed ? getUsedBasket() : getCartLive());
        if (!isSame()) return;
        queries.setQueryData<object>(queryKey, held);
        setNote(undefined);
      } catch {
        if (isSame()) setNote({ text: 'Could not check your cart. Try again.', mustCheck: true });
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

const outdatedText = (isUsed: boolean) =>
  isUsed ? 'Your basket changed. Check it and try again.' : 'Your cart changed. Check the quantity and try again.';
