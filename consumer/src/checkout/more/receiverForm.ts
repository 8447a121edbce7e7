import { isPhoneNumber } from '@marevo/ui';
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

/** Something was typed that is no whole phone number, so nobody could be called. */
export const isCutOff = (phone: string): boolean => phone.trim() !== '' && !isPhoneNumber(phone.trim());
