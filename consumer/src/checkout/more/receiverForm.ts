import { normalizePhoneInput } from '@marevo/ui';
import { EMPTY_GIFT, type GiftForm } from '../extras/giftForm';

/** Who receives the order in the customer's place, as typed. */
export interface ReceiverForm {
  recipientName: string;
  recipientPhone: string;
  gift: GiftForm;
}

export const NO_RECEIVER: ReceiverForm = { recipientName: '', recipientPhone: '', gift: EMPTY_GIFT };

/** Somebody is named, or it is a gift. */
export const isReceiverGiven = ({ recipientName, recipientPhone, gift }: ReceiverForm): boolean =>
  Boolean(recipientName.trim() || recipientPhone.trim() || gift.on);

/** Such as 0701 234 567. */
const LOCAL_DIGITS = 10;

/**
 * A digit is missing from what was typed as a phone number, or is too many, so nobody could be called. Two numbers are
 * fine: the delivery partner can try both.
 */
export function isCutOff(phone: string): boolean {
  const digits = phone.replace(/\D/g, '');
  if (phone.trim() === '' || digits.length >= 2 * LOCAL_DIGITS) return false;
  // Many type a number from abroad without its "+".
  const isNumber = [digits, `+${digits}`].some((number) => normalizePhoneInput(number) !== null);
  return digits.length < LOCAL_DIGITS || !isNumber;
}

/** Why nothing can be brought to this receiver yet. A gift needs a name or a number: nobody can be added later. */
export function receiverProblem(receiver: ReceiverForm): string | undefined {
  const { recipientName, recipientPhone, gift } = receiver;
  if (isCutOff(recipientPhone)) {
    return 'Type the whole phone number of who receives the order, for example 0701 234 567.';
  }
  return gift.on && !recipientName.trim() && !recipientPhone.trim() ? 'Type who gets the gift.' : undefined;
}
