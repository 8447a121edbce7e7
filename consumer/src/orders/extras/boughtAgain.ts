import { perRun, ViewStore } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../../api/calls/cart';
import { cartQuery } from '../../cart/cartQuery';
import { type NamedGoods, unitsOf } from '../../cart/unitsAt';

interface BoughtAgainView {
  isBought: boolean;
  goods: readonly NamedGoods[];
  /** The cart in which they were seen. */
  cartId?: string;
}

/** Whether the goods of one order were put into the cart again. Nobody is to pay both without knowing. */
class BoughtAgain extends ViewStore<BoughtAgainView> {
  note = (goods: readonly NamedGoods[]) => this.show({ isBought: true, goods });
  /** Without an answer, the cart tells whether they are there. */
  noteUnclear = (goods: readonly NamedGoods[]) => this.show({ goods });

  /** An order takes its cart with it: what is gone from one that stays was taken out. */
  follow = (held: ConsumerCart | undefined) => {
    const { goods, cartId } = this.view;
    const { cart_id: heldId, status } = held?.cart ?? {};
    if (unitsOf(goods, held) > 0) this.show({ isBought: true, cartId: heldId });
    else if (cartId && cartId === heldId && status === 'OPEN') this.show({ isBought: false, cartId: undefined });
  };
}

export const boughtAgain = perRun((_orderId) => new BoughtAgain({ isBought: false, goods: [] }));

export function useIsBoughtAgain(orderId: string): boolean {
  const order = boughtAgain(orderId);
  const { isBought, goods } = useSyncExternalStore(order.subscribe, order.getView);
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other goods are looked for anew
  useEffect(() => order.follow(cart), [order, cart, goods]);
  return isBought;
}
