import { type OrderState, paymentStatusKind } from '@marevo/ui';
import { hasPartsPurchase } from '../../cart/line/hasPartsPurchase';
import {
  CLOSED_LINE_STATES,
  CLOSED_ORDER_STATES,
  type OrderLine,
  type OrderRecord,
  type PurchasedItem,
  shownState,
} from '../../records/orders/orderRecord';
import { TIMELINE_OFF_TRACK } from '../../texts/orderTexts';
import { farmGoodsOrderKind } from '../farmGoods';
import { RECEIVED } from '../food/foodStage';
import { healthOrderKind } from '../healthGoods';
import { orderPhase } from '../orderPhase';
import { isExpected } from './partNews';

interface OrderRead {
  record: OrderRecord;
  /** The last read failed: what is shown may be old. */
  failed: boolean;
  online: boolean;
  /** Null: not kept on this device. Undefined while it is being read. */
  pin: string | null | undefined;
  refresh: () => unknown;
}

/** An order with what follows from its items: everything that the parts of its page decide by. */
export type OrderView = ReturnType<typeof orderView>;

export function orderView({ record, failed, online, pin, refresh }: OrderRead) {
  const items: readonly PurchasedItem[] = record.purchased_items ?? [];
  const health = healthOrderKind(items);
  const state = shownState(record);
  const isClosed = CLOSED_ORDER_STATES.has(state) || KEPT_BY_SHOP.has(state);
  return {
    record,
    orderId: record.order.order_id,
    items,
    failed,
    online,
    pin,
    refresh,
    /** Why the order can't be changed now: nobody knows whether it is still as shown. */
    closedText: (!online && 'Connect to the internet to do this.') || (failed && NOT_REFRESHED) || undefined,
    state,
    isClosed,
    /** It waits for its payment. */
    isUnpaid: !isClosed && paymentStatusKind(record.payment?.state) !== 'PAID',
    /** Something still has to be handed over. */
    needsPin: !isClosed && !isAllDone(record),
    isOffTrack: TIMELINE_OFF_TRACK.has(state),
    /** A part may still be cancelled, or the order was paid and has left the usual way, in whole or in part. */
    mayBeRefunded:
      !isClosed ||
      (record.payment?.state === 'PAID' &&
        [state, ...record.lines.map(({ line_state }) => line_state)].some((one) => TIMELINE_OFF_TRACK.has(one))),
    hasHealth: health !== 'none',
    isHealthOnly: health === 'health',
    isFarm: health === 'none' && farmGoodsOrderKind(items) === 'farm',
    hasParts: hasPartsPurchase({ items }),
    partItemIds: items.filter(({ motors_purchase }) => motors_purchase).map((item) => item.order_line_item_id),
    healthLineIds: new Set(items.filter(({ health_purchase }) => health_purchase).map((item) => item.order_line_id)),
  };
}

const NOT_REFRESHED = 'Could not check your order. Refresh it first.';

/** The shop has declined the goods, or has them back: nothing is to be paid or handed over any more. */
const KEPT_BY_SHOP: ReadonlySet<string> = new Set(['MERCHANT_REJECTED', 'RETURNED_TO_MERCHANT'] satisfies OrderState[]);

const isAllDone = ({ lines }: OrderRecord): boolean => lines.length > 0 && lines.every(isPartDone);

/** The shop's state may stay at one of these after the goods have left: then the state of their delivery tells more. */
export const AT_SHOP: ReadonlySet<string> = new Set([
  'NEW',
  'MERCHANT_NOTIFIED',
  'MERCHANT_ACCEPTED',
  'PREPARING',
  'READY',
] satisfies OrderState[]);

/** A parcel has yet to come, or to come again. */
const PARTLY_THERE: ReadonlySet<string> = new Set(['DELIVERY_FAILED', 'PARTIALLY_FULFILLED'] satisfies OrderState[]);

/** The PIN is needed no more for a part: it was handed over for good, or never comes. */
export function isPartDone({ line_state: state, fulfillmentGroup: way }: OrderLine): boolean {
  if (CLOSED_LINE_STATES.has(state) || KEPT_BY_SHOP.has(state)) return true;
  // Nobody brings a code or a repair, and the server may note no PIN for it: only its state tells.
  if (!way) return RECEIVED.has(state);
  // A confirmed PIN isn't enough: it is also confirmed for the first of several parcels, while nobody brings the next
  // one yet, and when the goods are brought to a pickup point.
  const now = (AT_SHOP.has(state) && way.state !== 'UNASSIGNED' && way.state) || state;
  const isAwaited = isExpected(now) || PARTLY_THERE.has(now) || orderPhase(now) === 'needs-you';
  return Boolean(way.pin_confirmed_at) && !isAwaited;
}
