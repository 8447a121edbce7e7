import { perRun, ViewStore } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import { cartQuery } from '../../cart/cartQuery';
import { type NamedGoods, unitsOf } from '../../cart/unitsAt';

/** Whether the goods of one order were put into the cart again. Nobody is to pay both without knowing. */
class BoughtAgain extends ViewStore<{ isSure: boolean; sent: readonly NamedGoods[] }> {
  note = () => this.show({ isSure: true });
  /** Without an answer, the cart tells whether they are there. */
  noteUnclear = (sent: readonly NamedGoods[]) => this.show({ sent });
}

export const boughtAgain = perRun((_orderId) => new BoughtAgain({ isSure: false, sent: [] }));

export function useIsBoughtAgain(orderId: string): boolean {
  const order = boughtAgain(orderId);
  const { isSure, sent } = useSyncExternalStore(order.subscribe, order.getView);
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  const isThere = unitsOf(sent, cart) > 0;
  // It stays known once the cart has become an order.
  useEffect(() => {
    if (isThere) order.note();
  }, [isThere, order]);
  return isSure || isThere;
}
