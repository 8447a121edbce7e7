import { isAssistedCommerce } from '../../api/clientSession';
import { PART_RECEIVE_NOTICE } from '../../cart/line/partNotices';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { isPartDone, type OrderView } from '../detail/orderView';
import { shopsByDelivery } from '../shopsByDelivery';

const AT_THE_DOOR =
  'Your confirmation PIN — share it with your delivery partner (or the merchant, for pickup) only once your order arrives:';

/** The rider who brings a parcel to its pickup point comes hours before its customer, and must not get the PIN. */
const AT_THE_COUNTER =
  'Your confirmation PIN — give it only to the staff who hand you your order, when you receive it:';

/** "Hands you", not "brings": the rider of a parcel for a pickup point must not get the PIN here either. */
const FOR_EACH_PART =
  'Your confirmation PIN — give it to each person who hands you a part of your order, only when you receive that part:';

const AFTER_WORK = 'Your confirmation PIN — give it only to the shop, when the work is done:';

interface PinOrder extends Pick<OrderView, 'record' | 'hasParts'> {
  /** The order comes to a door. */
  isBrought: boolean;
  /** Nothing but a service was bought. */
  isWork: boolean;
}

/** More than one delivery is still to come. Nobody brings a code or a repair. */
const comesInParts = ({ lines }: OrderRecord): boolean =>
  shopsByDelivery(lines.filter((line) => line.fulfillmentGroup && !isPartDone(line))).length > 1;

/** Whom the PIN of an order is for, and when. */
export function whoGetsPin({ record, hasParts, isBrought, isWork }: PinOrder): string {
  const { recipient } = record;
  const isForEachPart = comesInParts(record);
  if (recipient) {
    const given = isAssistedCommerce() ? 'The customer gives this PIN only to' : 'Share this PIN only with';
    const when =
      (hasParts && 'after checking that it is the right part') ||
      (isWork && 'only to the shop, when the work is done') ||
      (isForEachPart && 'to each person who hands over a part of the order') ||
      (isBrought ? 'when the order is there' : 'only to the staff who hand over the order');
    return `${given} ${recipient.name || 'the recipient'}, who gives it ${when}:`;
  }
  if (hasParts) return PART_RECEIVE_NOTICE;
  if (isWork) return AFTER_WORK;
  if (isForEachPart) return FOR_EACH_PART;
  return isBrought ? AT_THE_DOOR : AT_THE_COUNTER;
}
