import { ViewStore } from '@marevo/ui/writes';

export interface OrderNotice {
  /** "price": the order can go out once the user has seen what changed. "lost": it may have gone out already. */
  about: 'price' | 'failure' | 'lost';
  text: string;
}

/** A cart that was sent as an order and got no clear answer. */
export interface SentCart {
  cartId?: string;
  /** Its `cartReviewKey`. */
  key: string;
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
  unclear?: SentCart;
  notice?: OrderNotice;
  placed?: PlacedOrder;
  /** The order that was placed after its checkout had been closed. */
  missedOrderId?: string;
}

const NOTHING: OrderWorkView = { vault: 'unread', foodIsGone: false };

/**
 * The order of one customer on this phone. It outlives the screen and the session that sent it: a checkout that is
 * opened meanwhile sends no second one.
 */
export class OrderWork extends ViewStore<OrderWorkView> {
  constructor() {
    super(NOTHING);
  }

  set = (change: Partial<OrderWorkView>): void => this.show(change);

  /** Taken at the tap, before the first wait. Another one meanwhile is dropped. */
  async run(name: 'order' | 'check' | 'price', action: () => Promise<void>): Promise<void> {
    if (this.view.running) return;
    this.show({ running: name });
    try {
      await action();
    } finally {
      const { unclear, notice, placed } = this.view;
      this.show({ running: undefined });
      // What nobody has seen waits: an order without a clear answer for the next checkout, a placed one for the cart.
      if (!this.isShown()) {
        this.view = { ...NOTHING, unclear, notice: unclear && notice, missedOrderId: placed?.orderId };
      }
    }
  }

  protected override onHidden(): void {
    if (!this.view.running) this.view = NOTHING;
  }
}

const works = new Map<string, OrderWork>();

export function orderWork(customerId: string): OrderWork {
  const work = works.get(customerId) ?? new OrderWork();
  works.set(customerId, work);
  return work;
}
