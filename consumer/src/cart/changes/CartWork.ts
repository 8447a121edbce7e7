import { noteWrite, type SessionGuard, waitingWrites } from '@marevo/ui/client';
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
import type { ConsumerCart } from '../../api/calls/cart';
import { accountKey, captureSessionGuard } from '../../api/clientSession';
import { serverMessage } from '../../api/serverMessage';
import { cartQuery, filledCart } from '../cartQuery';
import { CartReader, type HoldsIt } from './CartReader';
import { type CartNotice, noticeOf, noticeOfFailure, pastNotice, UNCONFIRMED } from './cartNotice';
import type { CartAction, CartProgress } from './cartWait';
import { isAdditionUnclear } from './isAdditionUnclear';
import { type LineChange, pauseMs, sendChange, showsChange } from './lineChange';
import { showsAddition } from './showsAddition';
import { waitingWrite } from './waitingWrite';
import { withQuantity } from './withQuantity';

interface WantedChange extends LineChange {
  isSameSession: SessionGuard;
  /** What the cart told at the tap. */
  told?: CartNotice;
}

interface Addition<Answer> {
  /** "ask": the assistant is asked, and may add something. Other changes of the cart go on meanwhile. */
  action?: CartAction | 'ask';
  /** Whether something may be in the cart after this answer. The cart is then read until it shows it. */
  isIn?: (answer: Answer) => boolean;
  /** Whether a cart shows it. Without this function, a cart that holds more than before shows it. */
  holdsIt?: HoldsIt;
  /** What is added, if that is known. Its line takes no taps until the cart shows it. */
  offerId?: string;
}

/** For `isIn`, if each answer that is no failure means that something was added. */
export const surelyIn = () => true;

interface CartWorkView extends CartProgress {
  wanted: Readonly<Record<string, WantedChange>>;
  /** What is on its way into the cart, and not shown there yet. The lines of these offers take no taps. */
  adding: readonly { offerId?: string }[];
  notice?: CartNotice;
  /** A guarded cart takes no change before it was read again. */
  needsCheck: boolean;
}

const NO_FAILURE = { notice: undefined, needsCheck: false };

const followers = perSignIn((): { noteUnread?: (isUnread: boolean) => void } => ({}));

/** Is told when something was put into the customer's cart, and when the cart was read since. It outlives the visit. */
export const cartFollower = () => followers(accountKey('cart'));

/**
 * Sends what changes the customer's cart, one thing after another. It belongs to the open shop: what was tapped goes on when
 * the cart is closed. A user who opens the cart again sees what is on its way, and what went wrong meanwhile.
 *
 * - Quick taps: each shows at once, and after a pause the last number goes out as one change.
 * - A lost answer: the cart is read. If it does not show the change, the user is asked to check the cart. Nothing is sent
 *   a second time by itself.
 * - A late server, which still answers the cart of before: the page keeps what was tapped, and `CartReader` reads on. Further
 *   taps go out meanwhile; only the order waits.
 */
class CartWork extends ViewStore<CartWorkView> {
  /** What is not sent yet, one change for each line: a later tap takes the place of an earlier one. */
  private readonly waiting = new Map<string, { change: WantedChange; dropPause: () => void }>();
  private readonly reader: CartReader;

  constructor(private readonly queries: QueryClient) {
    super({ openQuestions: 0, wanted: {}, adding: [], ...NO_FAILURE });
    this.reader = new CartReader(queries, (late) => this.show({ late }));
  }

  /** `isFinal`: no further tap follows, as after a typed number or "Remove". */
  change = (lineChange: LineChange, { isFinal = false } = {}): void => {
    const id = lineChange.line.cart_item_id;
    const change = { ...lineChange, isSameSession: captureSessionGuard(), told: this.view.notice };
    this.waiting.get(id)?.dropPause();
    const dropPause = afterPause(() => this.sendInTurn(id), isFinal ? 0 : pauseMs(change));
    this.waiting.set(id, { change, dropPause });
    waitingWrites.add(this.sendAll);
    this.show({ wanted: { ...this.view.wanted, [id]: change } });
  };

  /**
   * Puts something into the cart, after all that was tapped there before: a change that goes out later would undo it. Nothing
   * is ordered until this is answered and the cart read again.
   */
  add = <Answer>(send: () => Promise<Answer>, addition: Addition<Answer> = {}): Promise<Answer> => {
    const { action = 'add', isIn = () => false, offerId } = addition;
    const isSameSession = captureSessionGuard();
    this.sendNow();
    const follower = cartFollower();
    const noteUnread = () => follower.noteUnread?.(true);
    // Now, since the user may leave before the answer, and again with the answer: the cart may have been read in between.
    noteUnread();
    const write = waitingWrite(() => {
      const sent = send();
      sent.then(noteUnread, (error) => isAdditionUnclear(error) && noteUnread());
      return sent;
    });
    const openLine = this.shutLine(offerId);
    const answer = new Promise<Answer>((resolve, reject) => {
      const sendAndRead = async () => {
        const showsIt = addition.holdsIt ?? showsAddition(this.reader.held(), offerId);
        const wasUpToDate = this.reader.showsAll();
        const readUntilShown = this.reader.beforeSending(showsIt);

        const sent = write.send();
        // The caller gets the answer first, and does not wait until the cart is read.
        sent.then(resolve, reject);
        const mayBeIn = await sent.then(isIn, isAdditionUnclear);
        if (!isSameSession()) return;

        const held = this.reader.held();
        // Its line has the right number already, since this phone has counted what was added.
        if (wasUpToDate && held && showsIt(held)) openLine();
        // Most answers of the assistant add nothing: without one, there is nothing to wait for.
        const reading = mayBeIn && action !== 'ask' ? readUntilShown(action) : this.reader.readUnasked();
        await reading.then(
          () => follower.noteUnread?.(false),
          () => undefined,
        );
      };
      // However it ends, its line takes taps again once the cart shows all.
      const turn = () => sendAndRead().finally(() => void this.reader.whenShown().then(openLine));
      if (action === 'ask') this.runBeside(turn);
      else this.run(action, turn);
    });
    return noteWrite(answer);
  };

  /** Waits until the cart shows what was added, or `CartReader` has given up after 5 s. */
  whenShown = async (): Promise<void> => {
    // The turn of an addition ends once the cart was read for the first time.
    await inTurn(this, async () => undefined);
    await this.reader.whenShown();
  };

  /** Sends what still waits for further taps on a stepper: the user has turned to something else. */
  sendNow = (): void => {
    for (const id of this.waiting.keys()) this.sendInTurn(id);
  };

  /** The cart has become an order. Until it is read as gone, none of its goods can be ordered again. */
  noteOrdered = (cartId: string): void => {
    this.show({ isOrdered: true });
    this.reader.readUntil((now) => filledCart(now) !== cartId, 'change').catch(() => undefined);
    void this.reader.whenShown().then(() => this.show({ isOrdered: false }));
  };

  /** "Check my cart". */
  check = (hasPartsOrBuild: boolean): void =>
    this.run('check', async () => {
      const isSameSession = captureSessionGuard();
      try {
        await this.reader.readOnce({ isLive: hasPartsOrBuild || this.view.needsCheck });
        if (isSameSession()) this.show(NO_FAILURE);
      } catch {
        if (isSameSession()) this.show({ notice: noticeOf('Could not check your cart. Try again.', true) });
      }
    });

  /** The cart is closed. It is read anew when it is opened again, and a failure that the user has read is not told again. */
  close = (): void => {
    const { notice } = this.view;
    if (!notice || !mayBeUnread(notice.at)) this.show(NO_FAILURE);
  };

  /** Another page lies over the cart, and may change it: a refusal is past then. An unclear change still waits for a check. */
  cover = (): void => {
    if (!this.view.notice?.isUnclear) this.close();
  };

  /** A tap on the line of something on its way would undo the addition. Returns a function that lets it take taps again. */
  private shutLine(offerId?: string): () => void {
    const added = { offerId };
    this.show({ adding: [...this.view.adding, added] });
    return () => this.show({ adding: this.view.adding.filter((one) => one !== added) });
  }

  private run(running: CartWorkView['running'], action: () => Promise<void>): void {
    void inTurn(this, async () => {
      this.show({ running });
      await action();
      this.show({ running: undefined });
    });
  }

  /** For a question to the assistant, which may take long: other changes of the cart go on meanwhile. */
  private runBeside(question: () => Promise<void>): void {
    const count = (more: 1 | -1) => this.show({ openQuestions: this.view.openQuestions + more });
    count(1);
    this.run('change', async () => void question().finally(() => count(-1)));
  }

  private sendInTurn(id: string): void {
    this.run('change', async () => {
      // A change of vehicle parts or building materials names the version of the cart, which must be the newest.
      if (this.waiting.get(id)?.change.contents.hasPartsOrBuild) await this.reader.whenShown();
      await this.sendLine(id);
    });
  }

  /** The session ends: nothing waits for its turn any more. */
  private sendAll = (): void => {
    for (const id of this.waiting.keys()) void this.sendLine(id);
  };

  private async sendLine(id: string): Promise<void> {
    const { change, dropPause } = this.waiting.get(id) ?? {};
    if (!change) return;
    dropPause?.();
    this.waiting.delete(id);
    if (this.waiting.size === 0) waitingWrites.delete(this.sendAll);
    const { isFood, hasPartsOrBuild } = change.contents;
    // Another customer may be served by now.
    if (change.isSameSession())
      await (isFood || hasPartsOrBuild ? this.changeGuarded(change) : this.changePlain(change));
    this.dropWanted(change);
  }

  /** The line shows again what the cart holds, unless it was tapped once more. */
  private dropWanted(change: WantedChange): void {
    const { [change.line.cart_item_id]: newest, ...others } = this.view.wanted;
    if (newest === change) this.show({ wanted: others });
  }

  /** Meals, vehicle parts and building materials: after an unclear change, the cart is checked before the next one. */
  private async changeGuarded(change: WantedChange): Promise<void> {
    const { contents, isSameSession } = change;
    if (this.view.needsCheck) return;
    const tell = (notice: CartNotice) => isSameSession() && this.show({ needsCheck: notice.isUnclear, notice });
    const readUntilShown = this.reader.beforeSending(showsChange(change));
    try {
      await sendChange(change, this.reader.held());
    } catch (error) {
      const reason = isOutcomeUnclear(error) ? '' : serverMessage(error, '');
      tell(noticeOf(reason || UNCONFIRMED, !reason));
      this.dropWanted(change);
      // Somebody else may have changed the cart, which explains the refusal.
      if (reason && isSameSession())
        await this.reader.readOnce({ isLive: true }).catch(() => tell(noticeOf(reason, true)));
      return;
    }
    if (!isSameSession()) return;
    this.forget(pastNotice(this.view.notice, change.told));
    this.applyChange(change);
    const unread = contents.hasPartsOrBuild ? UNCONFIRMED : 'Check your food cart before making another change.';
    await readUntilShown('change', { isLive: contents.hasPartsOrBuild }).catch(() => tell(noticeOf(unread, true)));
  }

  private async changePlain(change: WantedChange): Promise<void> {
    const { isSameSession } = change;
    const isDone = showsChange(change);
    const hasArrived = async () => isDone(await this.reader.readOnce());
    const readUntilShown = this.reader.beforeSending(isDone);
    try {
      const sending = sendChange(change, this.reader.held());
      await sending.catch((error) => arrivedAnyway(error, hasArrived, isOutcomeUnclear));
    } catch (error) {
      if (!isSameSession()) return;
      this.show({ notice: noticeOfFailure(error, change, this.view.notice) });
      // Somebody else may have changed the cart, which explains the refusal.
      void this.queries.invalidateQueries({ queryKey: cartQuery.queryKey });
      return;
    }
    if (!isSameSession()) return;
    const past = pastNotice(this.view.notice, change.told);
    const forget = () => this.forget(past);
    if (!past?.isUnclear) forget();
    this.applyChange(change);
    // Once read, the cart also answers for an earlier change that was unclear.
    void readUntilShown('change').then(forget, () => undefined);
  }

  /** The change stands, also when the cart can't be read again now. */
  private applyChange({ line, quantity }: LineChange): void {
    this.queries.setQueryData<ConsumerCart>(cartQuery.queryKey, (cart) => withQuantity(cart, line, quantity));
  }

  /** Takes a notice away, unless another one has come since. */
  private forget(notice?: CartNotice): void {
    if (notice && notice === this.view.notice) this.show({ notice: undefined });
  }
}

const works = perOwner((queries: QueryClient, _account) => new CartWork(queries));

/** The work on the cart of the customer who is served. */
export const cartWork = (queries: QueryClient): CartWork => works(queries, accountKey('cart'));
