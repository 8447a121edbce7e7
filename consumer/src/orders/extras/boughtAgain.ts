import { inTurn, perRun, ViewStore } from '@marevo/ui/writes';
import { useQuery } from '@tanstack/react-query';
import { useEffect, useSyncExternalStore } from 'react';
import type { ConsumerCart } from '../../api/calls/cart';
import { cartQuery } from '../../cart/cartQuery';
import { type NamedGoods, unitsOf } from '../../cart/unitsAt';
import { accountVault } from '../../session/accountVault';

interface BoughtAgainView {
  isBought: boolean;
  goods: readonly NamedGoods[];
  /** The cart in which they were seen. */
  cartId?: string;
}

/** The orders whose goods were bought again, for after the app was ended. */
const vault = () => accountVault('marevo_bought_again_v1_', 'orders');
const MOST = 40;

const readKept = async (): Promise<string[]> => (await vault().get())?.match(/\S+/g) ?? [];

const keep = (orderId: string, isBought: boolean) =>
  inTurn('orders bought again', async () => {
    const others = (await readKept()).filter((id) => id !== orderId);
    await vault().set([...others, ...(isBought ? [orderId] : [])].slice(-MOST).join(' '));
  }).catch(() => undefined);

/** Whether the goods of one order were put into the cart again. Nobody is to pay both without knowing. */
export class BoughtAgain extends ViewStore<BoughtAgainView> {
  constructor(private readonly orderId: string) {
    super({ isBought: false, goods: [] });
    void readKept().then(
      (kept) => kept.includes(orderId) && super.show({ isBought: true }),
      () => undefined,
    );
  }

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

  protected override show(change: Partial<BoughtAgainView>): void {
    const { isBought } = this.view;
    super.show(change);
    if (this.view.isBought !== isBought) void keep(this.orderId, !isBought);
  }
}

export const boughtAgain = perRun((orderId) => new BoughtAgain(orderId));

export function useIsBoughtAgain(orderId: string): boolean {
  const order = boughtAgain(orderId);
  const { isBought, goods } = useSyncExternalStore(order.subscribe, order.getView);
  const { data: cart } = useQuery({ ...cartQuery, enabled: false });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other goods are looked for anew
  useEffect(() => order.follow(cart), [order, cart, goods]);
  return isBought;
}
