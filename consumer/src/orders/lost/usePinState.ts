import { useState, useSyncExternalStore } from 'react';
import { lostCart } from '../../cart/placed/OrderWork';
import { useUsedPurchaseWork } from '../../cart/placed/UsedPurchaseWork';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import { useIsOnlyCodes } from '../nonPhysical/useIsOnlyCodes';
import { useDeliveryPin } from './useDeliveryPin';

/**
 * "here": nobody misses it, or only codes were bought. "awaited": an answer that may bring the PIN is on its way;
 * "arrived" once it has. "sought": the server could not tell yet what became of the lost cart. "lost": this phone has
 * no PIN, and gets none any more.
 */
export type PinState = 'here' | 'awaited' | 'arrived' | 'sought' | 'lost';

export function usePinState(orderId: string, { isFood = false, isWanted = true }): PinState {
  const pin = useDeliveryPin(orderId, isWanted);
  const isOnlyCodes = useIsOnlyCodes(orderId, isWanted && !isFood && pin === null);
  const { work } = useOrderWork();
  const view = useSyncExternalStore(work.subscribe, work.getView);
  const purchase = useUsedPurchaseWork();
  const isSought = pin === null && Boolean(isFood ? view.foodCartInFlight : lostCart(view));
  // While the PIN is only being read from the phone, nobody misses it.
  const isMissed = isSought || (pin === undefined && (view.running ?? purchase.running) !== undefined);
  // Once something was said of the PIN, its room stays: "Pay" must not move just when it can be tapped.
  const [wasMissed, noteMissed] = useState(false);
  if (isMissed && !wasMissed) noteMissed(true);
  if (isSought && !isOnlyCodes) return 'sought';
  if (pin === null && isOnlyCodes === false) return 'lost';
  if (pin === null || !wasMissed) return 'here';
  return pin ? 'arrived' : 'awaited';
}
