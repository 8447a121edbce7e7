import { withTimeLimit } from '@marevo/device';
import { perSignIn, ViewStore } from '@marevo/ui/writes';
import type { CartItem, ConsumerCart } from '../api/calls/cart';
import { accountKey, captureSessionGuard, currentSession } from '../api/clientSession';
import { USUAL_NAMES } from '../places/usualNames';
import { keptCheckouts } from './KeptCheckouts';
import {
  areAlikeButWords,
  type CheckoutAction,
  type CheckoutChoices,
  checkoutChoices,
  FIRST_CHOICES,
} from './model/checkoutChoices';
import type { DeliveryOffer } from './model/seenChoices';
import { NO_RECEIVER, type ReceiverForm } from './more/receiverForm';

/** A phone that doesn't answer holds up no order. A cheap one may need seconds, while it also draws the checkout. */
const RESTORE_LIMIT_MS = 5000;

interface CartChoicesView {
  choices: CheckoutChoices;
  receiver: ReceiverForm;
  /** The phone has told what was chosen before the app was ended. */
  isRestored: boolean;
}

type Goods = readonly Pick<CartItem, 'cart_item_id'>[];

const idsOf = (goods: Goods) => goods.map(({ cart_item_id }) => cart_item_id);

const isAmong = (lines: readonly string[], goods: Goods): boolean =>
  goods.some(({ cart_item_id }) => lines.includes(cart_item_id));

/**
 * What was chosen for a cart, and who receives it. It outlives the checkout and, on the phone, the app. Whatever is exchanged
 * while the customer is served belongs to their order. At the next visit, that goes on if any of its goods is still there: a
 * cart that was emptied may hold another one.
 */
export class CartChoices extends ViewStore<CartChoicesView> {
  private readonly account = currentSession().account;
  /** Without an account, nobody could tell later whose choices they were. */
  private readonly phone = this.account === null ? undefined : keptCheckouts(this.account);
  private offeredFor?: string;
  private restoring?: Promise<void>;
  /** As the phone has it. */
  private kept = '';
  private isSameSession = captureSessionGuard();
  /** The goods that were seen last. */
  private lines: readonly string[] = [];
  private isOver = false;
  private drawn = FIRST_CHOICES;

  constructor(private readonly owner: string) {
    super({ choices: FIRST_CHOICES, receiver: NO_RECEIVER, isRestored: false });
  }

  restore = (goods?: Goods): Promise<void> => {
    this.restoring ??= this.restoreNow(goods);
    return this.restoring;
  };

  follow = async (goods: Goods): Promise<void> => {
    await this.restore(goods);
    if (goods.length > 0) this.lines = idsOf(goods);
    this.keep();
  };

  /** The same customer is served, and nothing was ordered yet. */
  isUnderWay = (): boolean => !this.isOver && this.isSameSession();

  /** Whether it counts for what is in the cart now. Each visit asks once. */
  isFor = (goods: Goods | undefined): boolean => {
    if (this.isOver) return false;
    if (!goods || this.isSameSession()) return true;
    this.isSameSession = captureSessionGuard();
    return this.lines.length === 0 || isAmong(this.lines, goods);
  };

  /** For the checkout, which is not drawn again for each letter: the words of a new place may be older ones. */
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
  noteOrdered = (): void => {
    this.end();
    this.show({ receiver: NO_RECEIVER });
  };

  /** Its order was placed, or given up. What comes late, such as a position, is kept no more. */
  end = (): void => {
    this.isOver = true;
    void this.phone?.forget(this.owner);
  };

  protected override show(change: Partial<CartChoicesView>): void {
    super.show(change);
    this.keep();
  }

  private async restoreNow(goods?: Goods): Promise<void> {
    const kept = await withTimeLimit(async () => this.phone?.find(this.owner), RESTORE_LIMIT_MS).catch(() => undefined);
    const found = !goods || isAmong(kept?.lines ?? [], goods) ? kept : undefined;
    this.lines = found?.lines ?? idsOf(goods ?? []);
    this.offeredFor = found?.offeredFor;
    // They have aged as if the app had gone on.
    const choices = found ? checkoutChoices({ ...FIRST_CHOICES, ...found.choices }, { type: 'opened' }) : FIRST_CHOICES;
    super.show({ choices, receiver: found?.receiver ?? NO_RECEIVER, isRestored: true });
    this.kept = JSON.stringify(this.toKeep());
  }

  private keep(): void {
    const { choices, receiver, isRestored } = this.view;
    const isChosen = choices !== FIRST_CHOICES || receiver !== NO_RECEIVER;
    if (!isChosen || !isRestored || this.isOver) return;
    const checkout = this.toKeep();
    const text = JSON.stringify(checkout);
    if (text === this.kept) return;
    this.kept = text;
    void this.phone?.keep(checkout);
  }

  /** Without a search, which ends with the app, and without typed words about a new place, which no server has seen. */
  private toKeep() {
    const { choices, receiver } = this.view;
    const { point, captureMethod, label } = choices.newPlace;
    const name = USUAL_NAMES.includes(label) && { label };
    const newPlace = { ...FIRST_CHOICES.newPlace, point, captureMethod, ...name };
    return {
      account: this.account ?? '',
      owner: this.owner,
      lines: this.lines,
      choices: { ...choices, search: undefined, newPlace },
      receiver,
      offeredFor: this.offeredFor,
    };
  }
}

const heldBy = perSignIn((): { choices?: CartChoices } => ({}));

/**
 * Those for a cart of the customer who is served. They begin anew after an order, and at the next visit where none of their
 * goods is among `goods`, which are in the cart now.
 */
export function cartChoices(cartId: string | undefined, goods?: Goods | null): CartChoices {
  const owner = accountKey(`checkout ${cartId}`);
  const held = heldBy(owner);
  if (held.choices?.isFor(goods ?? undefined)) return held.choices;
  held.choices?.end();
  held.choices = new CartChoices(owner);
  return held.choices;
}

/** Has what is exchanged belong to the order also while no checkout is open. */
export function followCart({ cart, items }: ConsumerCart): void {
  if (cart) void cartChoices(cart.cart_id, items).follow(items ?? []);
}
