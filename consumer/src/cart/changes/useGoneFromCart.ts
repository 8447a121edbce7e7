import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { cartQuery } from '../cartQuery';
import { piecesOf } from './addOffer';
import { type Price, unitsAt } from './unitsAt';

/**
 * Calls `onGone` when something that was added has left the cart: an offer, by its id, or all that was added at these
 * prices. Pass the same list of prices each time. The frame around all screens reads the cart.
 */
export function useGoneFromCart(added: string | readonly Price[] | undefined, onGone: () => void): void {
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  const units = typeof added === 'string' ? cart && piecesOf(added, cart) : added && unitsAt(added, cart);
  const isHeld = Boolean(units);
  const held = useRef<typeof added>(undefined);
  const tell = useEffectEvent(onGone);
  useEffect(() => {
    if (added && held.current === added && !isHeld) tell();
    held.current = isHeld ? added : undefined;
  }, [added, isHeld]);
}
