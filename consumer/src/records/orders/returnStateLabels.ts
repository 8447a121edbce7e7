export const RETURN_STATE_LABEL = {
  RETURN_REQUESTED: 'Take the item to the return point',
  HANDOVER_EXPIRED: 'Expired: the item was not handed over in time',
  RETURN_CANCELLED: 'Cancelled',
  RECEIVED_AT_RETURN_POINT: 'Received at the PUDO',
  IN_RETURN_TRANSPORT: 'On its way to the merchant',
  AWAITING_MERCHANT_DECISION: 'With the merchant for inspection',
  MERCHANT_APPROVED_PAYBACK: 'Pay back approved',
  AWAITING_OPERATIONS_DECISION: 'Marevo Operations is reviewing',
  OPERATIONS_APPROVED_PAYBACK: 'Pay back approved',
  AWAITING_SECOND_HANDOVER: 'Coming back to you',
  SECOND_HANDOVER_COMPLETED: 'Collected by you',
  REFUND_COMPLETED: 'Return finished',
};

/** Labels for vehicle parts. States that are missing here have the general label. */
export const PART_RETURN_STATE_LABEL = {
  RECEIVED_AT_RETURN_POINT: 'At the pickup point',
  IN_RETURN_TRANSPORT: 'Going back to the shop',
  AWAITING_MERCHANT_DECISION: 'Shop is checking the part',
  MERCHANT_APPROVED_PAYBACK: 'Refund approved',
  OPERATIONS_APPROVED_PAYBACK: 'Refund approved',
};

/** Labels for things that were bought from people. */
export const PERSONAL_RETURN_STATE_LABEL = {
  RETURN_REQUESTED: 'Take the item to the pickup point',
  HANDOVER_EXPIRED: 'Return expired',
  RETURN_CANCELLED: 'Return cancelled',
  RECEIVED_AT_RETURN_POINT: 'Item handed over',
  IN_RETURN_TRANSPORT: 'Going back to the seller',
  AT_ORIGIN_PUDO: 'Item arrived at seller’s pickup point',
  SELLER_COLLECTED: 'Seller collected the item',
  UNCLAIMED: 'Item held at seller’s pickup point',
};

/** The states that this app knows; the server may send newer ones. */
export type ReturnCaseState = keyof typeof RETURN_STATE_LABEL | keyof typeof PERSONAL_RETURN_STATE_LABEL;
