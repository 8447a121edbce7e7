import { ActionStore } from '@marevo/ui/writes';

export interface OrderNotice {
  /** "price": the order can go out once the user has seen what changed. "lost": it may have gone out already. */
  about: 'price' | 'failure' | 'lost';
  text: string;
}

/** A cart that was sent as an order and got no clear answer. */
export interface SentCart {
  cartId?: string;
  /** The server can tell whether this cart became an order. */
  isReviewed: boolean;
}

export interface PlacedOrder {
  orderId: string;
  isFood: boolean;
  mayHavePrescription: boolean;
}

interface OrderWorkView {
  /** "price": a promo code or points change what the cart costs. */
  running?: 'order' | 'check' | 'price';
  /** What the phone knows of an earlier order of food. */
  vault: 'unread' | 'read' | 'failed';
  foodCartInFlight?: string;
  /** The server knows no order of the food in flight, but the cart is another one by now. */
  foodIsGone: boolean;
  /** Holds up the next order until its user has looked. */
  unclear?: SentCart;
  notice?: OrderNotice;
  /** The checkout shows its payment. */
  placed?: PlacedOrder;
  /** Placed, but its checkout was left before the order's page was opened: the cart leads there. */
  missedOrderId?: string;
}

const NOTHING: OrderWorkView = { vault: 'unread', foodIsGone: false };

/**
 * The order of one customer on this phone. It outlives the screen and the session that sent it: a checkout that is
 * opened meanwhile sends no second one.
 */
export class OrderWork extends ActionStore<OrderWorkView> {
  private checkouts = 0;

  constructor() {
    super(NOTHING);
  }

  set = (change: Partial<OrderWorkView>): void => this.show(change);

  /** For as long as a checkout is open; answers how to end that. */
  attend = () => {
    this.checkouts++;
    return () => {
      this.checkouts--;
      if (!this.view.running) this.tidy();
    };
  };

  /** The next cart gets a checkout of its own, also while the last one shows a payment. */
  makeRoom = (): void => {
    const { placed, missedOrderId } = this.view;
    this.show({ placed: undefined, missedOrderId: placed?.orderId ?? missedOrderId });
  };

  /** The list of orders tells what became of an order without a clear answer. */
  ordersSeen = (): void => {
    const { running, notice } = this.view;
    if (running === 'order') return;
    const isAnswered = notice?.about === 'lost';
    this.show({ unclear: undefined, notice: isAnswered ? undefined : notice, missedOrderId: undefined });
  };

  protected override onEnd(): void {
    this.tidy();
  }

  /** Without a checkout, only what its user must still learn is kept. */
  private tidy(): void {
    if (this.checkouts > 0) return;
    this.makeRoom();
    const { unclear, notice, missedOrderId } = this.view;
    this.view = { ...NOTHING, unclear, notice: notice?.about === 'lost' ? notice : undefined, missedOrderId };
    this.show({});
  }
}

const works = new Map<string, OrderWork>();

export function orderWork(customerId: string): OrderWork {
  const work = works.get(customerId) ?? new OrderWork();
  works.set(customerId, work);
  return work;
}
