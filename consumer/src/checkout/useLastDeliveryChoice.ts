import { type Dispatch, useEffect, useRef } from 'react';
import type { ConsumerCart } from '../api/calls/cart';
import { captureSessionGuard } from '../api/clientSession';
import type { CartKind } from '../cart/cartKind';
import { readLastDeliveryChoice } from './lastDeliveryChoice';
import type { CheckoutAction } from './model/checkoutChoices';

interface Opening {
  customerId?: string;
  cart?: ConsumerCart;
  kind: CartKind;
  choose: Dispatch<CheckoutAction>;
}

/** Once for each opening, the way the last order came is chosen again. Food has no such memory. */
export function useLastDeliveryChoice({ customerId, cart, kind, choose }: Opening): void {
  const isAsked = useRef(false);
  const isReady = Boolean(customerId && cart?.items?.length);
  useEffect(() => {
    if (!isReady || !customerId || isAsked.current) return;
    isAsked.current = true;
    if (kind === 'food') return;
    const isSameSession = captureSessionGuard();
    const remember = async () => {
      const last = await readLastDeliveryChoice(customerId);
      if (last && isSameSession()) choose({ type: 'remembered', mode: last.mode, stationId: last.pudoStationId });
    };
    void remember();
  }, [isReady, customerId, kind, choose]);
}
