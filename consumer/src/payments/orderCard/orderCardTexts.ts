/*
 * Holds the wording that useFoodPayment hands to useOrderPayment, and names the way an attempt was
 * paid for PaymentRecord.
 */
import { NETWORK_NAME } from '@marevo/ui';
import { serverMessage } from '../../api/serverMessage';
import type { PaymentTexts } from '../paymentNotices';

/**
 * One text quotes the label "Continue card payment", a button in FoodPayment: change both
 * together.
 */
export const ORDER_CARD_TEXTS: PaymentTexts = {
  unconfirmed: 'We could not confirm that action. Check the payment status before trying again.',
  notRead: 'Could not check your payment. Do not pay again until you can check.',
  notChecked:
    'Could not check with the payment provider. Do not pay again until your payment is confirmed or has definitely failed.',
  noCardPage: 'No card page was returned. Check the payment status.',
  cardPageNotOpened: 'Could not open the secure card page. Use "Continue card payment" above.',
  cardPageGone: 'The card page cannot be opened. Check your payment status. Do not start another payment.',
  // A refused check says nothing of the payment.
  refused: (refusal, isCheck) => !isCheck && serverMessage(refusal, ''),
};

/**
 * CARD is added to the network names; a provider in neither reads as "Payment" instead of showing
 * its raw code.
 */
const PAID_BY: Record<string, string> = { ...NETWORK_NAME, CARD: 'Bank card' };

/** The way in which an attempt was paid, such as "Bank card". */
export const paidBy = (provider: string): string => PAID_BY[provider] ?? 'Payment';
