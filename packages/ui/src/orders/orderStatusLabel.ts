import { codeText } from '../format/codeText';

const customer = {
  NEW: 'Placed',
  MERCHANT_NOTIFIED: 'Sent to the merchant',
  MERCHANT_ACCEPTED: 'Accepted by the merchant',
  MERCHANT_REJECTED: 'Declined by the merchant',
  PREPARING: 'Being prepared',
  READY: 'Ready',
  READY_FOR_PICKUP: 'Ready for pickup',
  AWAITING_RIDER_ASSIGNMENT: 'Finding a Delivery Partner',
  RIDER_ASSIGNED: 'Delivery Partner assigned',
  PICKED_UP: 'Picked up',
  OUT_FOR_DELIVERY: 'Out for delivery',
  CUSTOMER_COLLECTED: 'Collected',
  MARKED_DELIVERED: 'At your door: give your delivery PIN',
  CUSTOMER_CONFIRMATION_PENDING: 'Confirm you received it',
  CUSTOMER_CONFIRMED: 'Received',
  SETTLEMENT_ELIGIBLE: 'Completed',
  PARTIALLY_FULFILLED: 'Partly delivered',
  COMPLETE: 'Completed',
  ITEM_UNAVAILABLE: 'Item unavailable',
  SUBSTITUTION_OFFERED: 'Substitute offered',
  CUSTOMER_CANCELLED: 'Cancelled by you',
  CANCELLED: 'Cancelled',
  DELIVERY_FAILED: 'Delivery failed',
  RETURNED_TO_MERCHANT: 'Returned to the merchant',
  REDELIVERY_SCHEDULED: 'Redelivery scheduled',
  DISPUTED: 'In dispute',
  HELD_FOR_INVESTIGATION: 'Under review',
  RESOLVED_RELEASE: 'Resolved',
  RESOLVED_REFUND: 'Refunded',
};

/** The states of an order, or of one of its lines, that the app knows. The server may send newer ones. */
export type OrderState = keyof typeof customer;

export const isOrderState = (state: string): state is OrderState => Object.hasOwn(customer, state);

const merchant: Record<OrderState, string> = {
  NEW: 'New',
  MERCHANT_NOTIFIED: 'New',
  MERCHANT_ACCEPTED: 'Accepted',
  MERCHANT_REJECTED: 'Rejected',
  PREPARING: 'Packing',
  READY: 'Ready',
  READY_FOR_PICKUP: 'Ready for pickup',
  AWAITING_RIDER_ASSIGNMENT: 'Finding a Delivery Partner',
  RIDER_ASSIGNED: 'Delivery Partner assigned',
  PICKED_UP: 'Picked up',
  OUT_FOR_DELIVERY: 'Out for delivery',
  CUSTOMER_COLLECTED: 'Collected',
  MARKED_DELIVERED: 'Awaiting customer PIN',
  CUSTOMER_CONFIRMATION_PENDING: 'Awaiting customer confirmation',
  CUSTOMER_CONFIRMED: 'Confirmed by customer',
  SETTLEMENT_ELIGIBLE: 'Settled',
  PARTIALLY_FULFILLED: 'Partly fulfilled',
  COMPLETE: 'Complete',
  ITEM_UNAVAILABLE: 'Item unavailable',
  SUBSTITUTION_OFFERED: 'Substitute offered',
  CUSTOMER_CANCELLED: 'Cancelled by customer',
  CANCELLED: 'Cancelled',
  DELIVERY_FAILED: 'Delivery failed',
  RETURNED_TO_MERCHANT: 'Returned to you',
  REDELIVERY_SCHEDULED: 'Redelivery scheduled',
  DISPUTED: 'Disputed',
  HELD_FOR_INVESTIGATION: 'Under review',
  RESOLVED_RELEASE: 'Resolved, paid to you',
  RESOLVED_REFUND: 'Resolved, refunded',
};

/** The words for each state, for each of the people who read about it. */
export const ORDER_STATUS_LABEL = {
  customer,
  merchant,
  staff: {
    ...merchant,
    NEW: 'Placed',
    MERCHANT_NOTIFIED: 'Sent to the merchant',
    MERCHANT_ACCEPTED: 'Accepted by the merchant',
    MERCHANT_REJECTED: 'Rejected by the merchant',
    PREPARING: 'Being packed',
    CUSTOMER_COLLECTED: 'Collected by the customer',
    MARKED_DELIVERED: 'Marked delivered, PIN not confirmed',
    CUSTOMER_CONFIRMED: 'Confirmed by the customer',
    SETTLEMENT_ELIGIBLE: 'Ready for settlement',
    CUSTOMER_CANCELLED: 'Cancelled by the customer',
    RETURNED_TO_MERCHANT: 'Returned to the merchant',
    DISPUTED: 'In dispute',
    HELD_FOR_INVESTIGATION: 'Held for investigation',
    RESOLVED_RELEASE: 'Resolved, paid to the merchant',
    RESOLVED_REFUND: 'Resolved, refunded to the customer',
  },
  public: {
    ...customer,
    MARKED_DELIVERED: 'At the door: the delivery PIN is needed',
    CUSTOMER_CONFIRMATION_PENDING: 'Waiting for the customer to confirm',
    CUSTOMER_CANCELLED: 'Cancelled by the customer',
  },
} satisfies Record<string, Record<OrderState, string>>;

export type OrderAudience = keyof typeof ORDER_STATUS_LABEL;

export const orderStatusLabel = (state: string, audience: OrderAudience): string =>
  isOrderState(state) ? ORDER_STATUS_LABEL[audience][state] : codeText(state);
