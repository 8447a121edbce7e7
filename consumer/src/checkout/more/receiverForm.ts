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

/** A number of Uganda has ten digits, such as 0701 234 567, or twelve with the code of the country. */
const [LOCAL_DIGITS, FULL_DIGITS] = [10, 12];

/**
 * Something was typed that is no whole phone number, so nobody could be called. Two numbers are fine: the delivery
 * partner can try both.
 */
export function isCutOff(phone: string): boolean {
  const digits = phone.replace(/\D/g, '');
  return phone.trim() !== '' && digits.length < (digits.startsWith('256') ? FULL_DIGITS : LOCAL_DIGITS);
}
