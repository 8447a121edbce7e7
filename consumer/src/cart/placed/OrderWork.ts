import { serverNow } from '@marevo/ui';
import { ActionStore, perRun } from '@marevo/ui/writes';
import { accountVault } from '../../session/accountVault';
import { validRecoveryCartId } from './validRecoveryCartId';

export interface OrderNotice {
  /** "price": the order can go out once the user has seen what changed. "lost": it may have gone out already. */
  about: 'price' | 'failure' | 'lost';
  text: string;
  /** Nothing has to be changed before the next tap: it stands beside the button. */
  mayRepeat?: boolean;
}

/** A cart that was sent as an order and got no clear answer. */
export interface SentCart {
  cartId?: string;
  /** The server can tell whether this cart became an order. */
  canBeFound: boolean;
}

/**
 * What this phone knows of an order that was placed:
 * - what it is and where it goes: `isFood` to `door`
 * - how it came here: `isFromBasket`, `isFromElsewhere`
 * - what its user knows of it: `isFollowed` to `isAwaited`. The cart leads to it until it is both seen and settled (`isKept`).
 */
export interface PlacedOrder {
  orderId: string;
  isFood?: boolean;
  isOnlyCodes?: boolean;
  mayHavePrescription?: boolean;
  /** Where it goes, to whom and when, as it was sent. */
  whereTo?: string;
  /** The door to which it is brought. No record of the server names one. */
  door?: string;
  /** It is an order of second-hand things: their basket leads to it, too. */
  isFromBasket?: boolean;
  /** It was ordered on another phone. */
  isFromElsewhere?: boolean;
  /** Its user has placed it here, or was told of it. Of all other orders, only the payment is known. */
  isFollowed?: boolean;
  /** Its page was opened, or the list of orders. */
  isSeen?: boolean;
  /** It is paid, or takes no payment any more: nobody has to ask again. */
  isSettled?: boolean;
  /** It may have waited for its payment when the phone ended the app. Once it is paid, it counts as not seen again. */
  isAwaited?: boolean;
}

interface OrderWorkView {
  /** "price": a promo code or points change what the cart costs. */
  running?: 'order' | 'check' | 'price';
  /** The phone has told whether an earlier order of food was on its way. */
  knowsFoodInFlight: boolean;
  foodCartInFlight?: string;
  /** The server knows no order of the food in flight, but the cart is another one by now. */
  foodIsGone: boolean;
  /** Holds up the next order until its user has looked. */
  unclear?: SentCart;
  /** The user has looked, but the PIN of this cart's order is still missing. Only if `canBeFound` was true. */
  lostCartId?: string;
  notice?: OrderNotice;
  /** The last order was refused, and its checkout left: the cart tells what can't be bought any more. */
  wasRefused?: boolean;
  /** The cart leads to those that are kept (`isKept`). The last one that was followed is the newest. */
  orders: readonly PlacedOrder[];
  /** The order whose payment the checkout shows. */
  payingId?: string;
}

const ORDER_MAY_COME_MS = 60 * 60_000;

/** How long the phone remembers an order that nobody has seen, or that waits for its payment. */
const KEPT_MS = 12 * 60 * 60_000;

// The phone keeps one line of text, such as "1767225600000 c1 !o1 ~o2": when it was written, the cart whose order got no
// answer, and the orders to which the cart leads. Without such a cart, two spaces follow the time. "!" stands before an order
// that was seen, and "~" before one that another phone has placed.
const SEEN = '!';
const FROM_ELSEWHERE = '~';

const NOTHING: OrderWorkView = { knowsFoodInFlight: false, foodIsGone: false, orders: [] };

/**
 * The order of one customer on this phone. It outlives the screen and the session that sent it: a checkout that is
 * opened meanwhile sends no second one.
 */
export class OrderWork extends ActionStore<OrderWorkView> {
  private checkouts = 0;
  /** Holds the line of text for the time after the phone has ended the app. */
  private readonly vault;
  private keptAt = 0;
  /** That line without its time, as it was written last. */
  private keptLine = '';
  private isRestored = false;
  /** The cart of the last order that was placed here, or may have been: that order may arrive after its user has looked. */
  orderedCartId?: string;
  /** When the last order went out, if the connection broke before its answer: reads may still be a moment behind it. */
  cutOffSince?: number;

  constructor(customerId: string) {
    super(NOTHING);
    this.vault = accountVault('marevo_last_orders_v1_', customerId);
  }

  set = (change: Partial<OrderWorkView>): void => this.show(change);

  /**
   * Reads the line of text once, after the app was started. Whatever was noted before that is newer, and has taken its place.
   */
  restore = async (): Promise<void> => {
    if (this.isRestored) return;
    // If the phone can't read it now, the next call tries again.
    const record = await this.vault.get().catch(() => undefined);
    if (this.isRestored || record === undefined) return;
    this.isRestored = true;
    if (!record) return;
    const [since = '', cartId, ...ids] = record.split(' ');
    this.keptAt = Number(since);
    this.keptLine = record.slice(since.length + 1);
    const restored = (serverNow() - this.keptAt < KEPT_MS ? ids : []).map((id) => ({
      orderId: id.replace(SEEN, '').replace(FROM_ELSEWHERE, ''),
      isFromElsewhere: id.includes(FROM_ELSEWHERE),
      isFollowed: true,
      isSeen: id.startsWith(SEEN),
      isAwaited: true,
    }));
    const others = this.view.orders.filter((one) => restored.every(({ orderId }) => orderId !== one.orderId));
    this.show({
      lostCartId: validRecoveryCartId(cartId) ? cartId : undefined,
      orders: [...restored, ...others],
    });
  };

  /** The server knows no order of the lost cart. Long after it was sent, none will come any more. */
  noOrderFound = (): void => {
    const { unclear, lostCartId } = this.view;
    if (!unclear && lostCartId && serverNow() - this.keptAt > ORDER_MAY_COME_MS) this.show({ lostCartId: undefined });
  };

  /** A checkout was opened. Returns a function to call when it is closed. */
  attend = () => {
    this.checkouts++;
    return () => {
      this.checkouts--;
      if (!this.view.running) this.tidy();
    };
  };

  /** The next cart gets a checkout of its own, also while the last one shows a payment. */
  makeRoom = (): void => this.show({ payingId: undefined });

  /** An order that was just placed, or found: the checkout shows its payment. */
  showPayment = (order: PlacedOrder): void => {
    this.follow(order);
    this.show({ payingId: order.orderId, wasRefused: false });
  };

  /** The cart tells of this order until the user has seen it. */
  follow = ({ orderId, ...news }: PlacedOrder): void =>
    this.note(orderId, { isFollowed: true, isSeen: false, ...news });

  /** Notes what has become known of an order. One that is not known yet counts as seen: it may be an old one. */
  note = (orderId: string, news: Omit<PlacedOrder, 'orderId'>): void => {
    const { orders } = this.view;
    const known = orders.find((one) => one.orderId === orderId);
    // Once it is settled, the user must look again: at an order that may have waited for its payment when the phone ended
    // the app, and at a meal, whose PIN shows only once it is paid.
    const isNews = news.isSettled && (known?.isAwaited || (known?.isFood && !known.isSettled));
    const noted = {
      isSeen: true,
      ...known,
      ...(isNews && { isSeen: false, isAwaited: false }),
      ...news,
      orderId,
    };
    const isNewest = !known || news.isFollowed;
    const others = orders.filter((one) => one !== known);
    this.show({ orders: isNewest ? [...others, noted] : orders.map((one) => (one === known ? noted : one)) });
  };

  /**
   * An order is paid, or takes no payment any more. One that was closed unpaid counts as seen: if the cart said that it
   * "was placed", the customer would wait for goods that were cancelled.
   */
  settle = (orderId: string, isPaid: boolean): void =>
    this.note(orderId, { isSettled: true, ...(!isPaid && { isSeen: true }) });

  /** The list of orders tells what became of an order without a clear answer. */
  ordersSeen = (): void => {
    const { running, notice, orders, payingId } = this.view;
    if (running === 'order') return;
    const isAnswered = notice?.about === 'lost';
    this.show({
      unclear: undefined,
      lostCartId: lostCart(this.view),
      notice: isAnswered ? undefined : notice,
      orders: orders.map((one) => (one.orderId === payingId ? one : { ...one, isSeen: true })),
    });
  };

  protected override onEnd(): void {
    this.tidy();
  }

  /** Also keeps the orders on the phone: cheap ones end the app before the answer comes, or while the customer pays. */
  protected override show(change: Partial<OrderWorkView>): void {
    super.show(change);
    const { running, unclear, foodCartInFlight } = this.view;
    // While an order is on its way, it may still be refused.
    if (running !== 'order') this.orderedCartId = unclear?.cartId ?? foodCartInFlight ?? this.orderedCartId;
    const ids = this.view.orders
      .filter((one) => one.isFollowed && isKept(one))
      .map((one) => `${one.isSeen ? SEEN : ''}${one.isFromElsewhere ? FROM_ELSEWHERE : ''}${one.orderId}`);
    const line = [lostCart(this.view), ...ids].join(' ');
    if (line === this.keptLine && !change.unclear?.canBeFound) return;
    this.isRestored = true;
    this.keptLine = line;
    this.keptAt = serverNow();
    // An order goes on also if the phone is full.
    void (line ? this.vault.set(`${this.keptAt} ${line}`) : this.vault.remove()).catch(() => undefined);
  }

  /** Once no checkout is open, only what the user must still learn stays. */
  private tidy(): void {
    if (this.checkouts > 0) return;
    const { unclear, lostCartId, foodCartInFlight, notice, orders } = this.view;
    const lost = notice?.about === 'lost' ? notice : undefined;
    // "price" is a refusal, too: the server made no order, since the cart or a price had changed.
    const wasRefused = notice ? !lost : this.view.wasRefused;
    this.view = { ...NOTHING, unclear, lostCartId, foodCartInFlight, notice: lost, wasRefused, orders };
    this.show({});
  }
}

/** The server can tell which order this cart has become. */
export const lostCart = ({ unclear, lostCartId }: Pick<OrderWorkView, 'unclear' | 'lostCartId'>) =>
  unclear?.canBeFound ? unclear.cartId : lostCartId;

/** There may be an order, or none: only the list of orders tells. */
export const mayBeOrdered = ({ running, unclear, notice }: Pick<OrderWorkView, 'running' | 'unclear' | 'notice'>) =>
  running !== 'order' && (unclear !== undefined || notice?.about === 'lost');

/** Its user has not seen it yet, or it may still have to be paid. */
export const isKept = ({ isSeen, isSettled }: PlacedOrder): boolean => !isSeen || !isSettled;

export const orderWork = perRun((customerId) => new OrderWork(customerId));
