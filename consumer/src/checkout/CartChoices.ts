import { withTimeLimit } from '@marevo/device';
import type { SessionGuard } from '@marevo/ui/client';
import { perSignIn, ViewStore } from '@marevo/ui/writes';
import type { CartItem, ConsumerCart } from '../api/calls/cart';
import { accountKey, captureSessionGuard, currentSession } from '../api/clientSession';
import { cartKind } from '../cart/cartKind';
import { cartFollower } from '../cart/changes/CartWork';
import { keptCheckouts } from './KeptCheckouts';
import {
  areAlikeButWords,
  type CheckoutAction,
  type CheckoutChoices,
  checkoutChoices,
  FIRST_CHOICES,
  withoutSearch,
} from './model/checkoutChoices';
import type { DeliveryOffer } from './model/seenChoices';
import { NO_RECEIVER, type ReceiverForm } from './more/receiverForm';

/**
 * How long the checkout waits for what the phone has kept. A cheap phone may need seconds, as it also draws the page.
 */
const RESTORE_LIMIT_MS = 5000;

interface CartChoicesView {
  choices: CheckoutChoices;
  receiver: ReceiverForm;
  /** The phone has told what was chosen before the app was ended. */
  isRestored: boolean;
}

type Goods = CartItem[];

const idsOf = (goods: Goods) => goods.map(({ cart_item_id }) => cart_item_id);

const isAmong = (lines: readonly string[], goods: Goods): boolean =>
  goods.some(({ cart_item_id }) => lines.includes(cart_item_id));

/**
 * What was chosen for the order of a cart, and who receives it. These choices outlive the checkout and, on the phone,
 * the app. While the customer is served, they stay whatever goods are exchanged. At the next visit, they stay only if
 * one of those goods is still in the cart: otherwise it may hold another order, which begins anew.
 */
export class CartChoices extends ViewStore<CartChoicesView> {
  private readonly account = currentSession().account;
  /** Without an account, nobody could tell later whose choices they were. */
  private readonly phone = this.account === null ? undefined : keptCheckouts(this.account);
  private readonly follower = cartFollower();
  private offeredFor?: string;
  private restoring?: Promise<void>;
  /** What the phone has kept, as JSON. */
  private kept = '';
  private isSameVisit: SessionGuard = () => false;
  /** The goods that were last seen in the cart. Empty as long as any goods may belong to this order. */
  private lines: readonly string[] = [];
  private isMeal?: boolean;
  /** Goods were added, and the cart has not been read since. */
  private isUnread = false;
  private drawn = FIRST_CHOICES;

  constructor(private readonly owner: string) {
    super({ choices: FIRST_CHOICES, receiver: NO_RECEIVER, isRestored: false });
  }

  restore = (): Promise<void> => {
    this.restoring ??= this.restoreNow();
    return this.restoring;
  };

  /** At a new visit, the goods in the cart decide whether the choices of the last one still hold. */
  follow = async (goods: Goods): Promise<void> => {
    const isSameVisit = captureSessionGuard();
    await this.restore();
    if (!this.isSameVisit()) {
      const mayBeAny = this.lines.length === 0 || this.isUnread;
      if (goods.length === 0 || !(mayBeAny || isAmong(this.lines, goods))) this.beginAnew();
      else super.show({ choices: withoutSearch(this.view.choices) });
      this.isSameVisit = isSameVisit;
      this.follower.noteUnread = this.noteUnread;
    }
    if (goods.length > 0) {
      const wasMeal = this.isMeal;
      this.isMeal = cartKind({ items: goods }) === 'food';
      this.lines = idsOf(goods);
      this.isUnread = false;
      if (wasMeal !== undefined && wasMeal !== this.isMeal) this.choose({ type: 'otherKind' });
    }
    this.show({});
  };

  /** Whether `follow` has compared these choices with the cart at this visit. */
  isFollowed = (): boolean => this.isSameVisit();

  /** For the checkout, where the words of a new place may be older: it is not drawn again for each letter. */
  getDrawn = (): CheckoutChoices => {
    if (!areAlikeButWords(this.drawn, this.view.choices)) this.drawn = this.view.choices;
    return this.drawn;
  };

  choose = (action: CheckoutAction): void => this.show({ choices: checkoutChoices(this.view.choices, action) });

  /** `owner` names the place and the cart. */
  offer = (owner: string, offer: Omit<DeliveryOffer, 'isFirst'>): void => {
    const isFirst = this.offeredFor !== owner;
    this.offeredFor = owner;
    this.choose({ type: 'offered', offer: { ...offer, isFirst } });
  };

  changeReceiver = (change: Partial<ReceiverForm>): void =>
    this.show({ receiver: { ...this.view.receiver, ...change } });

  /** The cart has become an order. */
  noteOrdered = (): void => this.beginAnew();

  private noteUnread = (isUnread: boolean): void => {
    // Goods added before the cart was read at this visit may be for a new order: they must not keep old choices.
    if (!this.isSameVisit()) return;
    this.isUnread = isUnread;
    this.keep();
  };

  protected override show(change: Partial<CartChoicesView>): void {
    super.show(change);
    this.keep();
  }

  private beginAnew(): void {
    this.lines = [];
    this.isUnread = false;
    this.isMeal = undefined;
    this.offeredFor = undefined;
    this.kept = '';
    void this.phone?.forget(this.owner);
    super.show({ choices: FIRST_CHOICES, receiver: NO_RECEIVER, isRestored: true });
  }

  private async restoreNow(): Promise<void> {
    const kept = await withTimeLimit(async () => this.phone?.find(this.owner), RESTORE_LIMIT_MS).catch(() => undefined);
    // The cart has become an order meanwhile, so its choices must not come back.
    if (this.view.isRestored) return;
    this.lines = kept?.lines ?? [];
    this.isMeal = kept?.isMeal;
    this.offeredFor = kept?.offeredFor;
    // What is too old by now is asked for again, as if the app had gone on.
    const choices = kept ? checkoutChoices({ ...FIRST_CHOICES, ...kept.choices }, { type: 'opened' }) : FIRST_CHOICES;
    super.show({ choices, receiver: kept?.receiver ?? NO_RECEIVER, isRestored: true });
    this.kept = JSON.stringify(this.toKeep());
  }

  private keep(): void {
    const { choices, receiver, isRestored } = this.view;
    const isChosen = choices !== FIRST_CHOICES || receiver !== NO_RECEIVER;
    if (!isChosen || !isRestored) return;
    const checkout = this.toKeep();
    const text = JSON.stringify(checkout);
    if (text === this.kept) return;
    this.kept = text;
    void this.phone?.keep(checkout);
  }

  /** Leaves out a search for the agent's position, which ends with the app: the checkout then asks where to deliver. */
  private toKeep() {
    const { choices, receiver } = this.view;
    return {
      account: this.account ?? '',
      owner: this.owner,
      lines: this.isUnread ? [] : this.lines,
      isMeal: this.isMeal,
      choices: withoutSearch(choices),
      receiver,
      offeredFor: this.offeredFor,
    };
  }
}

const choicesFor = perSignIn((owner) => new CartChoices(owner));

/** The choices for a cart of the customer who is served. */
export const cartChoices = (cartId: string | undefined): CartChoices => choicesFor(accountKey(`checkout ${cartId}`));

/** Tells the choices what the cart holds, also while no checkout is open: they outlive an exchange of goods. */
export function followCart({ cart, items }: ConsumerCart): void {
  if (cart) void cartChoices(cart.cart_id).follow(items ?? []);
}
