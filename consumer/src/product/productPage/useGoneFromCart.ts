import { useQuery } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useRef } from 'react';
import { piecesOf } from '../../cart/addOffer';
import { cartQuery } from '../../cart/cartQuery';

/** Tells when an offer that was in the cart no longer is. The frame around all screens reads the cart. */
export function useGoneFromCart(offerId: string | undefined, onGone: () => void): void {
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  const isHeld = offerId !== undefined && cart !== undefined && piecesOf(offerId, cart) > 0;
  const held = useRef<string>(undefined);
  const tell = useEffectEvent(onGone);
  useEffect(() => {
    if (offerId && held.current === offerId && !isHeld) tell();
    held.current = isHeld ? offerId : undefined;
  }, [offerId, isHeld]);
}
