import { type Dispatch, useEffect } from 'react';
import type { ConsumerCart } from '../api/calls/cart';
import type { DeliveryLocation } from '../api/calls/savedLocations';
import type { CartKind } from '../cart/cartKind';
import { readLastDeliveryChoice } from '../places/lastDeliveryChoice';
import type { CheckoutAction } from './model/checkoutChoices';

interface Opening {
  customerId?: string;
  cart?: ConsumerCart;
  kind: CartKind;
  /** Changes if another place is chosen on "My places", and with it a delivery to the door. */
  deliverTo?: DeliveryLocation;
  choose: Dispatch<CheckoutAction>;
}

/** Chooses again the way in which the last order came. Food is collected only if the user taps that for it. */
export function useLastDeliveryChoice({ customerId, cart, kind, deliverTo, choose }: Opening): void {
  const isReady = Boolean(customerId && cart?.items?.length);
  const isFood = kind === 'food';
  // biome-ignore lint/correctness/useExhaustiveDependencies: another place to deliver to asks anew
  useEffect(() => {
    if (!isReady || !customerId) return;
    // A slow phone may answer after a meal has taken the place of the goods, or after the order was placed.
    let isWanted = true;
    const remember = async () => {
      const last = await readLastDeliveryChoice(customerId);
      if (!last || (isFood && last.mode !== 'DOOR') || !isWanted) return;
      const { mode, pudoStationId: stationId, pudoStation: station, chosenAt } = last;
      choose({ type: 'remembered', mode, stationId, station, chosenAt });
    };
    void remember();
    return () => {
      isWanted = false;
    };
  }, [isReady, customerId, isFood, deliverTo, choose]);
}
