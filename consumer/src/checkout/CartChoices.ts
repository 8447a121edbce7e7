import { withTimeLimit } from '@marevo/device';
import { perSignIn, ViewStore } from '@marevo/ui/writes';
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

/** What was chosen for one cart, and who receives its order. It outlives the checkout and, on the phone, the app. */
class CartChoices extends ViewStore<CartChoicesView> {
  private readonly account = currentSession().account;
  /** Without an account, nobody could tell later whose choices they were. */
  private readonly phone = this.account === null ? undefined : keptCheckouts(this.account);
  private offeredFor?: string;
  private recalling?: Promise<void>;
  /** As the phone has it. */
  private kept = '';
  private isOrdered = false;
  private drawn = FIRST_CHOICES;

  constructor(private readonly owner: string) {
    super({ choices: FIRST_CHOICES, receiver: NO_RECEIVER, isRecalled: false });
  }

  recall = (): Promise<void> => {
    this.recalling ??= this.recallNow();
    return this.recalling;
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

  /** The cart has become an order. What comes late, such as a position, is kept no more. */
  noteOrdered = (): void => {
    this.isOrdered = true;
    this.show({ receiver: NO_RECEIVER });
    void this.phone?.forget(this.owner);
  };

  protected override show(change: Partial<CartChoicesView>): void {
    super.show(change);
    if (this.view.isRecalled && !this.isOrdered) this.keep();
  }

  private async recallNow(): Promise<void> {
    const found = await withTimeLimit(async () => this.phone?.find(this.owner), RECALL_LIMIT_MS).catch(() => undefined);
    const { choices, receiver = NO_RECEIVER } = found ?? {};
    this.offeredFor = found?.offeredFor;
    // They have aged as if the app had gone on.
    const recalled = checkoutChoices({ ...FIRST_CHOICES, ...choices }, { type: 'opened' });
    super.show({ choices: recalled, receiver, isRecalled: true });
    this.kept = JSON.stringify(this.toKeep());
  }

  private keep(): void {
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
      choices: { ...choices, search: undefined, newPlace },
      receiver,
      offeredFor: this.offeredFor,
    };
  }
}

const choicesOf = perSignIn((owner) => new CartChoices(owner));

/** Those for a cart of the customer who is served. */
export const cartChoices = (cartId: string | undefined): CartChoices => choicesOf(accountKey(`checkout ${cartId}`));
