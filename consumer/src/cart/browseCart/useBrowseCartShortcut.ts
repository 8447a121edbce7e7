import { useQuery } from '@tanstack/react-query';
import { useCallback, useState } from 'react';
import type { ConsumerCart } from '../../api/calls/cart';
import { useAuth } from '../../session/ConsumerAuthContext';
import { cartUnits } from '../cartQuery';
import { basketUnits, usedBasketQuery } from './browseBasket';
import type { BrowseCartKind } from './browseCart';

interface Shortcut {
  /** The customer who added something. */
  owner: string;
  kind: BrowseCartKind;
}

/**
 * The shortcut to the checkout, which stays at hand after something was added while browsing. Its `count` is 0 while
 * there is none.
 */
export function useBrowseCartShortcut(cart: ConsumerCart | undefined) {
  const { session, assisted = false } = useAuth();
  const customerId = session?.customerId;
  const [shortcut, setShortcut] = useState<Shortcut>();
  const isUsed = shortcut?.kind === 'used';
  const { data: basket } = useQuery({ ...usedBasketQuery, enabled: Boolean(customerId) && isUsed });

  const count = isUsed ? basketUnits(basket) : cartUnits(cart);
  const isEmpty = count === 0 && Boolean(isUsed ? basket?.items : cart?.items);
  if (shortcut && (shortcut.owner !== customerId || isEmpty)) setShortcut(undefined);

  const report = useCallback(
    (kind: BrowseCartKind) => {
      if (customerId && !assisted) setShortcut({ owner: customerId, kind });
    },
    [customerId, assisted],
  );
  const dismiss = () => setShortcut(undefined);
  return { kind: shortcut?.kind ?? 'cart', count: shortcut ? count : 0, report, dismiss };
}
