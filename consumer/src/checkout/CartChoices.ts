import { withTimeLimit } from '@marevo/device';
import { perSignIn, ViewStore } from '@marevo/ui/writes';
import type { CartItem } from '../api/calls/cart';
import { accountKey, currentSession } from '../api/clientSession';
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
const RECALL_LIMIT_MS = 5000;

interface CartChoicesView {
  choices: CheckoutChoices;
  receiver: ReceiverForm;
  /** The phone has told what was chosen before the app was ended. */
  isRecalled: boolean;
}

type Goods = readonly Pick<CartItem, 'cart_item_id' | 'merchant_product_id'>[];

const idsOf = (goods: Goods) => goods.map(({ cart_item_id }) => cart_item_id);

/** What is in no cart yet is named by its offer. */
const isAmong = (lines: readonly string[], goods: Goods): boolean =>
  goods.some((line) => lines.includes(line.cart_item_id) || lines.includes(line.merchant_product_id));

/**
 * What was chosen for the goods in a cart, and who receives them. It outlives the checkout and, on the phone, the app, as
 * long as any of these goods is still there: a cart that was emptied may hold the next order.
 */
export class CartChoices extends ViewStore<CartChoicesView> {
  private readonly account = currentSession().account;
  /** Without an account, nobody could tell later whose choices they were. */
  private readonly phone = this.account === null ? undefined : keptCheckouts(this.account);
  private offeredFor?: string;
  private recalling?: Promise<void>;
  /** As the phone has it. */
  private kept = '';
  /** The goods for which it was chosen. */
  private lines: readonly string[] = [];
  private isOver = false;
  private drawn = FIRST_CHOICES;

  constructor(private readonly owner: string) {
    super({ choices: FIRST_CHOICES, receiver: NO_RECEIVER, isRecalled: false });
  }

  recall = (goods?: Goods): Promise<void> => {
    this.recalling ??= this.recallNow(goods);
    return this.recalling;
  };

  /** `goods`: what is in the cart while its user sees what was chosen. */
  follow = async (goods: Goods): Promise<void> => {
    await this.recall(goods);
    if (goods.length > 0) this.lines = idsOf(goods);
    this.keep();
  };

  /** Whether it counts for these goods. */
  isFor = (goods: Goods | undefined): boolean =>
    !this.isOver && (!goods || this.lines.length === 0 || isAmong(this.lines, goods));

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

  private async recallNow(goods?: Goods): Promise<void> {
    const kept = await withTimeLimit(async () => this.phone?.find(this.owner), RECALL_LIMIT_MS).catch(() => undefined);
    const found = !goods || isAmong(kept?.lines ?? [], goods) ? kept : undefined;
    this.lines = found?.lines ?? idsOf(goods ?? []);
    const { choices, receiver = NO_RECEIVER } = found ?? {};
    this.offeredFor = found?.offeredFor;
    // They have aged as if the app had gone on.
    const recalled = checkoutChoices({ ...FIRST_CHOICES, ...choices }, { type: 'opened' });
    super.show({ choices: recalled, receiver, isRecalled: true });
    this.kept = JSON.stringify(this.toKeep());
  }

  private keep(): void {
    if (!this.view.isRecalled || this.isOver) return;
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
 * Those for a cart of the customer who is served. They begin anew after an order, and where none of `goods`, which are in the
 * cart now, is one for which they were made.
 */
export function cartChoices(cartId: string | undefined, goods?: Goods | null): CartChoices {
  const owner = accountKey(`checkout ${cartId}`);
  const held = heldBy(owner);
  if (held.choices?.isFor(goods ?? undefined)) return held.choices;
  held.choices?.end();
  held.choices = new CartChoices(owner);
  return held.choices;
}
