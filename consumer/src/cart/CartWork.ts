import { noteWrite, readNow, readResult, type SessionGuard, waitingWrites } from '@marevo/ui/client';
import {
  afterPause,
  arrivedAnyway,
  inTurn,
  isOutcomeUnclear,
  mayBeUnread,
  perOwner,
  perSignIn,
  ViewStore,
} from '@marevo/ui/writes';
import type { QueryClient } from '@tanstack/react-query';
import {
  type CartItem,
  type CartRevision,
  type ConsumerCart,
  getCartLive,
  removeCartItem,
  updateCartItem,
} from '../api/calls/cart';
import { accountKey, captureSessionGuard } from '../api/clientSession';
import { serverMessage } from '../api/serverMessage';
import type { CartContents } from './cartContents';
import { cartQuery, filledCart } from './cartQuery';
import { cartRevision } from './cartRevision';
import { showsAddition } from './showsAddition';
import { waitingWrite } from './waitingWrite';
import { withQuantity } from './withQuantity';

/**
 * Time for further taps on a stepper: they go out as one change. Whoever lowers a quantity to what a shop has left may tap
 * calmly: each step on the way there would be refused.
 */
const PAUSE_MS = { more: 400, less: 1000 };

const UNCONFIRMED = 'We could not confirm this change. Check your cart before continuing.';
const EARLIER_UNCONFIRMED = 'We could not confirm an earlier change. Check your cart before continuing.';

/** `isUnclear`: nobody knows what the cart holds. `at` tells each failure from the last, to be brought into view anew. */
const noticeOf = (text: string, isUnclear: boolean) => ({ at: Date.now(), text, isUnclear });

interface CartChange {
  line: CartItem;
  /** 0: the line goes. */
  quantity: number;
  /** That of the cart in which it was tapped. */
  contents: CartContents;
}

interface WantedChange extends CartChange {
  isSameSession: SessionGuard;
}

const followers = perSignIn((): { noteUnread?: (isUnread: boolean) => void } => ({}));

/** Who is told that something was put into the customer's cart, and whether it was read since. They outlive the visit. */
export const cartFollower = () => followers(accountKey('cart'));

type Addition = 'add' | 'switch';

interface CartWorkView {
  running?: Addition | 'change' | 'check';
  /** What was done last, while the cart that the server answers does not show it yet. */
  late?: Addition | 'change';
  /** The cart was ordered just now, and may still be shown. */
  isOrdered?: boolean;
  /** How many questions to the assistant have no answer yet. */
  asked: number;
  /** The newest change of each line, by the line's id, until it is answered. */
  wanted: Readonly<Record<string, WantedChange>>;
  notice?: ReturnType<typeof noticeOf>;
  /** A guarded cart takes no change before it was read again. */
  needsCheck: boolean;
}

const NO_FAILURE = { notice: undefined, needsCheck: false };

/**
 * Changes the lines of a cart, one after another. It belongs to the open shop: what was tapped goes on when the cart is
 * closed, and whoever opens it again sees what is on its way, and what went wrong meanwhile.
 */
class CartWork extends ViewStore<CartWorkView> {
  /** What is not sent yet, one change for each line: a later tap takes the place of an earlier one. */
  private readonly waiting = new Map<string, { change: WantedChange; dropPause: () => void }>();
  /** Until the cart shows what was done last, and so all before it, or nobody waits for that any more. */
  private shown = Promise.resolve();
  /** What the cart is called once it shows that; nothing once it does. */
  private newest?: CartRevision;

  constructor(private readonly queries: QueryClient) {
    super({ asked: 0, wanted: {}, ...NO_FAILURE });
  }

  /** `isFinal`: no further tap follows, as after a typed number or "Remove". */
  change = (asked: CartChange, { isFinal = false } = {}): void => {
    const id = asked.line.cart_item_id;
    const change = { ...asked, isSameSession: captureSessionGuard() };
    const pauseMs = asked.quantity < asked.line.quantity ? PAUSE_MS.less : PAUSE_MS.more;
    this.waiting.get(id)?.dropPause();
    this.waiting.set(id, { change, dropPause: afterPause(() => this.sendInTurn(id), isFinal ? 0 : pauseMs) });
    waitingWrites.add(this.sendAll);
    this.show({ wanted: { ...this.view.wanted, [id]: change } });
  };

  /**
   * Puts something into the cart, in turn with what was tapped there, which would else undo it. Until that is answered and the
   * cart read again, nothing is ordered. "ask": the assistant is asked, and may put something there; all else goes on.
   * `isIn`: whether something got in, by this answer. Then the cart is read until that shows (`isShown`).
   */
  add = <Answer>(
    send: () => Promise<Answer>,
    name: Addition | 'ask' | 'change' = 'add',
    isIn: (answer: Answer) => boolean = () => false,
    isShown: (now: ConsumerCart, before?: ConsumerCart, next?: CartRevision) => boolean = showsAddition(),
  ): Promise<Answer> => {
    const isSameSession = captureSessionGuard();
    this.sendNow();
    const follower = cartFollower();
    // Whoever leaves before the answer has added it all the same. An older read may still come in between.
    follower.noteUnread?.(true);
    const noteEnd = (error?: unknown) => isOutcomeUnclear(error) && follower.noteUnread?.(true);
    const addition = waitingWrite(() => {
      const sent = send();
      sent.then(() => noteEnd(), noteEnd);
      return sent;
    });
    const answer = new Promise<Answer>((resolve, reject) => {
      const sendAndRead = async () => {
        const before = this.queries.getQueryData(cartQuery.queryKey);
        const next = this.nextRevision();
        // Then nothing tells this addition from the last one, and only the last read is sure.
        const isBlind = !next && this.view.late !== undefined;
        let isAwaited = false;
        await addition.send().then((end) => {
          isAwaited = isIn(end);
          // The first cart may have been read meanwhile.
          if (isAwaited) this.newest = next ?? this.nextRevision();
          resolve(end);
        }, reject);
        if (!isSameSession()) return;
        const late = name === 'ask' ? 'add' : name;
        await (isAwaited
          ? this.readUntil((now) => !isBlind && isShown(now, before, next), late)
          : this.readAgain()
        ).then(
          () => follower.noteUnread?.(false),
          () => undefined,
        );
      };
      if (name !== 'ask') return this.run(name, sendAndRead);
      this.show({ asked: this.view.asked + 1 });
      this.run('change', async () => void sendAndRead().finally(() => this.show({ asked: this.view.asked - 1 })));
    });
    return noteWrite(answer);
  };

  /** Waits until the cart shows what was added, or nobody waits for that any more. */
  whenShown = async (): Promise<void> => {
    // The turn of an addition ends once the cart was read for the first time.
    await inTurn(this, async () => undefined);
    await this.shown;
  };

  /** No further tap on a stepper follows: its user has turned to something else. */
  sendNow = (): void => {
    for (const id of this.waiting.keys()) this.sendInTurn(id);
  };

  /** The cart has become an order. Until it is read as gone, none of its goods can be ordered again. */
  noteOrdered = (cartId: string): void => {
    this.show({ isOrdered: true });
    this.readUntil((now) => filledCart(now) !== cartId).catch(() => undefined);
    void this.shown.then(() => this.show({ isOrdered: false }));
  };

  /** "Check my cart". */
  check = (hasPartsOrBuild: boolean): void =>
    this.run('check', async () => {
      const isSameSession = captureSessionGuard();
      try {
        await (hasPartsOrBuild || this.view.needsCheck ? this.readLive() : this.readAgain());
        if (isSameSession()) this.show(NO_FAILURE);
      } catch {
        if (isSameSession()) this.show({ notice: noticeOf('Could not check your cart. Try again.', true) });
      }
    });

  /** The cart is closed. It is read anew when it is opened again, and its user is told of a failure once. */
  close = (): void => {
    const { notice } = this.view;
    if (!notice || !mayBeUnread(notice.at)) this.show(NO_FAILURE);
  };

  /** Another page lies over it, which may change it: a refusal is past then. What nobody knows waits for "Check my cart". */
  cover = (): void => {
    if (!this.view.notice?.isUnclear) this.close();
  };

  private run(name: Addition | 'change' | 'check', action: () => Promise<void>): void {
    void inTurn(this, async () => {
      this.show({ running: name });
      await action();
      this.show({ running: undefined });
    });
  }

  private sendInTurn(id: string): void {
    this.run('change', async () => {
      // Such a change names the cart as it is.
      if (this.waiting.get(id)?.change.contents.hasPartsOrBuild) await this.shown;
      await this.send(id);
    });
  }

  /** The session ends: nothing waits for its turn any more. */
  private sendAll = (): void => {
    for (const id of this.waiting.keys()) void this.send(id);
  };

  private async send(id: string): Promise<void> {
    const { change, dropPause } = this.waiting.get(id) ?? {};
    if (!change) return;
    dropPause?.();
    this.waiting.delete(id);
    if (this.waiting.size === 0) waitingWrites.delete(this.sendAll);
    const { isFood, hasPartsOrBuild } = change.contents;
    // Another customer may be served by now.
    if (change.isSameSession())
      await (isFood || hasPartsOrBuild ? this.changeGuarded(change) : this.changePlain(change));
    const { [id]: newest, ...others } = this.view.wanted;
    if (newest === change) this.show({ wanted: others });
  }

  private async changeGuarded(change: WantedChange): Promise<void> {
    const { contents, isSameSession } = change;
    if (this.view.needsCheck) return;
    const lock = (text: string) => isSameSession() && this.show({ needsCheck: true, notice: noticeOf(text, true) });
    try {
      await this.write(change);
    } catch (error) {
      const reason = !isOutcomeUnclear(error) && serverMessage(error, '');
      lock([reason, UNCONFIRMED].filter(Boolean).join('\n'));
      return;
    }
    if (!isSameSession()) return;
    this.showChange(change);
    const isShown = shows(change);
    if (contents.hasPartsOrBuild) await this.readUntil(isShown, 'change', LIVE_CART).catch(() => lock(UNCONFIRMED));
    else await this.readUntil(isShown).catch(() => lock('Check your food cart before making another change.'));
  }

  private async changePlain(change: WantedChange): Promise<void> {
    const { quantity, isSameSession } = change;
    const isDone = shows(change);
    try {
      const hasArrived = async () => isDone(await this.readAgain());
      await this.write(change).catch((error) => arrivedAnyway(error, hasArrived, isOutcomeUnclear));
    } catch (error) {
      if (!isSameSession()) return;
      this.show({ notice: this.noticeOfFailure(error, quantity) });
      // Somebody else may have changed the cart, which explains the refusal.
      void this.queries.invalidateQueries({ queryKey: cartQuery.queryKey });
      return;
    }
    if (!isSameSession()) return;
    const open = this.view.notice?.isUnclear ? this.view.notice : undefined;
    this.show({ notice: open });
    this.showChange(change);
    // Once read, the cart also answers for an earlier change that was unclear.
    void this.readUntil(isDone).then(
      () => open && this.view.notice === open && this.show({ notice: undefined }),
      () => undefined,
    );
  }

  /** The change stands, also when the cart can't be read again now. */
  private showChange({ line, quantity }: CartChange): void {
    this.queries.setQueryData<ConsumerCart>(cartQuery.queryKey, (cart) => withQuantity(cart, line, quantity));
  }

  private noticeOfFailure(error: unknown, quantity: number) {
    if (isOutcomeUnclear(error)) return noticeOf(UNCONFIRMED, true);
    const text = serverMessage(
      error,
      quantity ? 'Could not update that item. Your cart has not changed.' : 'Could not remove that item. Try again.',
    );
    // The refusal says nothing of an earlier change that is still unclear.
    return this.view.notice?.isUnclear ? noticeOf(`${text} ${EARLIER_UNCONFIRMED}`, true) : noticeOf(text, false);
  }

  /** What the cart is called after one more change, whether or not it shows those before. */
  private nextRevision(): CartRevision | undefined {
    const held = cartRevision(this.queries.getQueryData(cartQuery.queryKey));
    const { cart_id, version = 0 } = this.newest ?? {};
    return held && { ...held, version: Math.max(held.version, held.cart_id === cart_id ? version : 0) + 1 };
  }

  private async write(change: CartChange): Promise<void> {
    const { line, quantity, contents } = change;
    const held = this.queries.getQueryData(cartQuery.queryKey);
    // A tap forth and back may raise no version.
    const next = held && shows(change)(held) ? this.newest : this.nextRevision();
    const { merchant_product_id, cart_item_id } = line;
    const revision = contents.hasPartsOrBuild ? cartRevision(held) : undefined;
    if (contents.hasPartsOrBuild && !revision) throw new Error('The cart has no record to change.');
    if (quantity === 0) {
      await removeCartItem({
        merchantProductId: merchant_product_id,
        cartItemId: cart_item_id,
        cartRevision: revision,
      });
    } else {
      await updateCartItem({
        merchant_product_id,
        cart_item_id,
        quantity,
        ...(revision && { cart_revision: revision }),
      });
    }
    this.newest = next;
  }

  private readAgain = () => readNow(this.queries, cartQuery);
  private readLive = () => readNow(this.queries, LIVE_CART);

  /** Reads the cart until it shows what was done last. Whoever waits for this goes on with the first answer. */
  private readUntil(
    isShown: (now: ConsumerCart) => boolean,
    name: Addition | 'change' = 'change',
    query = cartQuery,
  ): Promise<void> {
    const { newest } = this;
    const { late } = this.view;
    // All that was done before must show, too. The last change itself may raise no version, such as a tap forth and back.
    const lacksEarlier = (now: ConsumerCart) => {
      const revision = cartRevision(now);
      return newest && revision?.cart_id === newest.cart_id && revision.version < newest.version - (late ? 0 : 1);
    };
    return new Promise((goOn, fail) => {
      const isNewest = () => this.shown === shown;
      const isOver = (now: ConsumerCart) => {
        if (!isNewest() || (isShown(now) && !lacksEarlier(now))) return true;
        this.show({ late: name });
        goOn();
        return false;
      };
      const shown = readResult(this.queries, query, isOver)
        .then(() => {
          // It may be called otherwise: from now on, the version that was read counts.
          if (isNewest()) this.newest = undefined;
          goOn();
        }, fail)
        .finally(() => isNewest() && this.show({ late: undefined }));
      this.shown = shown;
    });
  }
}

/** For `add`, where any answer but a refusal tells that something got in. */
export const surelyIn = () => true;

const LIVE_CART = { ...cartQuery, queryFn: getCartLive };

/** Whether a cart shows the change. */
const shows =
  ({ line, quantity }: CartChange) =>
  ({ items }: ConsumerCart): boolean =>
    (items?.find(({ cart_item_id }) => cart_item_id === line.cart_item_id)?.quantity ?? 0) === quantity;

const works = perOwner((queries: QueryClient, _account) => new CartWork(queries));

/** The work on the cart of the customer who is served. */
export const cartWork = (queries: QueryClient): CartWork => works(queries, accountKey('cart'));

const ADDING: Record<Addition, string> = {
  add: 'Adding to your cart…',
  switch: 'Changing the merchant…',
};

/** What is on its way into the cart, in words. */
export const additionText = ({ running, late, asked }: CartWorkView): string | undefined =>
  ADDING[running as Addition] ?? (asked > 0 ? 'Marevo AI is still answering…' : ADDING[late as Addition]);

export const UPDATING = 'Updating your cart…';

/** Why the cart can't be ordered yet, in words. */
export const cartWait = (view: CartWorkView): string | undefined =>
  additionText(view) ?? (view.running || view.late || Object.keys(view.wanted).length > 0 ? UPDATING : undefined);
