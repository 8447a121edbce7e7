import { isDefiniteRefusal } from '@marevo/ui/writes';
import { forbiddenText } from '../api/serverMessage';

/** Ends a payment action before anything was sent; its text is for the user. */
export class PaymentStop extends Error {}

/** Nobody knows how the payment stands: the user can only check it. */
export class UnreadPayment extends PaymentStop {}

export const STOPS = {
  notRead: 'Could not check your payment. Please check again.',
  notNow: 'Check the current payment status. Do not pay again while payment is being checked.',
  closed: 'No payment was started: this order can no longer be paid.',
  cancelled:
    'No payment was started: somebody wants to cancel this order, or a part of it. To pay all the same, tap again.',
  amountChanged: 'The total has changed. Review the new amount before paying.',
  methodGone: 'That payment method is no longer available. Choose another.',
};

/** What the user reads after an action that went wrong. */
export interface PaymentTexts {
  /** The action may have gone through. */
  unconfirmed: string;
  /** Nobody knows how the payment stands. */
  notRead: string;
  /** The provider could not be asked. */
  notChecked: string;
  noCardPage: string;
  cardPageNotOpened: string;
  /** The card page of a payment that is being confirmed can't be opened any more. */
  cardPageGone: string;
  /** For an action that the server plainly refused. Returns nothing if `unconfirmed` or `notChecked` says more. */
  refused: (refusal: unknown, isCheck: boolean) => string | false;
}

/** Why an action went wrong, for the user. */
export function problemText(error: unknown, texts: PaymentTexts, isCheck: boolean): string {
  if (error instanceof PaymentStop) return error.message;
  const refused = forbiddenText(error) ?? (isDefiniteRefusal(error) && texts.refused(error, isCheck));
  return refused || (isCheck ? texts.notChecked : texts.unconfirmed);
}
