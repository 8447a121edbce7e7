import { inTurn, perRun, ViewStore } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../../api/calls/cart';
import { cartQuery } from '../../cart/cartQuery';
import { type NamedGoods, unitsOf } from '../../cart/changes/unitsAt';
import { useOrderWork } from '../../cart/placed/useOrderWork';
import { accountVault } from '../../session/accountVault';

interface BoughtAgainView {
  isBought: boolean;
  goods: readonly NamedGoods[];
  /**
   * The cart in which the goods were first seen. Taking them out of a later cart does not undo an order that was made
   * of this one.
   */
  cartId?: string;
  /** This phone has ordered that cart. */
  isOrdered?: boolean;
}

interface KeptOrder extends BoughtAgainView {
  orderId: string;
}

/** Keeps the orders whose goods were bought again, also after the app was ended. */
const vault = () => accountVault('marevo_bought_again_v1_', 'orders');
const MOST = 40;

async function readKept(): Promise<KeptOrder[]> {
  const text = (await vault().get()) ?? '';
  if (text.startsWith('[')) return JSON.parse(text);
  // Older versions of the app kept nothing but the ids.
  return (text.match(/\S+/g) ?? []).map((orderId) => ({ orderId, isBought: true, goods: [] }));
}

const keep = (order: KeptOrder) =>
  inTurn('orders bought again', async () => {
    const others = (await readKept()).filter(({ orderId }) => orderId !== order.orderId);
    await vault().set(JSON.stringify([...others, order].slice(-MOST)));
  }).catch(() => undefined);

/** Whether the goods of one order were put into the cart again: the customer must not pay for both without knowing. */
export class BoughtAgain extends ViewStore<BoughtAgainView> {
  constructor(private readonly orderId: string) {
    super({ isBought: false, goods: [] });
    void readKept().then(
      (orders) => {
        const { isBought, goods, cartId, isOrdered } = orders.find((one) => one.orderId === orderId) ?? this.view;
        if (!this.view.isBought) super.show({ isBought, goods, cartId, isOrdered });
      },
      () => undefined,
    );
  }

  /** Kept before the answer is here: if the phone ends the app meanwhile, the cart tells whether the goods arrived. */
  noteSending = (goods: readonly NamedGoods[]) => {
    if (!this.view.isBought) void keep({ orderId: this.orderId, isBought: false, goods });
  };
  note = (goods: readonly NamedGoods[]) => this.show({ isBought: true, goods });
  /** Called if the answer was lost: the cart then tells whether the goods are there. */
  noteUnclear = (goods: readonly NamedGoods[]) => this.show({ goods });

  /**
   * Looks for the goods in the cart. If they are gone from a cart that is still open, the customer took them out: an
   * order takes the whole cart with it. `orderedCartId`: the last cart that this phone has ordered, or may have.
   */
  follow = (held: ConsumerCart | undefined, orderedCartId?: string) => {
    const { goods, cartId } = this.view;
    const { cart_id: heldId, status } = held?.cart ?? {};
    if (unitsOf(goods, held) > 0) this.show({ isBought: true, cartId: cartId ?? heldId });
    else if (cartId && cartId === heldId && status === 'OPEN') this.show({ isBought: false, cartId: undefined });
    else if (held && cartId && cartId === orderedCartId) this.show({ isOrdered: true });
  };

  protected override show(change: Partial<BoughtAgainView>): void {
    const before = this.view;
    super.show(change);
    if (this.view !== before && (this.view.isBought || before.isBought)) {
      void keep({ orderId: this.orderId, ...this.view });
    }
  }
}

export const boughtAgain = perRun((orderId) => new BoughtAgain(orderId));

/** `isOrderedAgain`: the goods that were bought again are ordered by now, and no longer in the cart. */
export function useBoughtAgain(orderId: string) {
  const order = boughtAgain(orderId);
  const { isBought, goods, isOrdered } = useSyncExternalStore(order.subscribe, order.getView);
  const { work } = useOrderWork();
  const orderedCartId = useSyncExternalStore(work.subscribe, () => work.orderedCartId);
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other goods are looked for anew
  useEffect(() => order.follow(cart, orderedCartId), [order, cart, goods, orderedCartId]);
  return { isBoughtAgain: isBought, isOrderedAgain: isBought && isOrdered === true && unitsOf(goods, cart) === 0 };
}
