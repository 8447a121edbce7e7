/** Where a second-hand thing is. Those that begin with "DIRECT" are brought to the customer. */
export const C2C_COLLECTION_LABEL: Record<string, string> = {
  PAYMENT_REQUIRED: 'Waiting for payment',
  WAITING_FOR_SELLER: 'Waiting for seller to drop it off',
  ON_THE_WAY: 'On the way to your pickup point',
  READY: 'Ready to collect',
  COLLECTED: 'Collected',
  CANCELLED: 'Order closed',
  COLLECTION_REVIEW: 'Collection time passed — contact Marevo',
  DIRECT_WAITING_FOR_SELLER: 'Seller preparing your item',
  DIRECT_WAITING_FOR_AGENT: 'Arranging a delivery agent',
  DIRECT_HANDOVER_READY: 'On the way to your location',
  DIRECT_DELIVERED: 'Delivered',
  DIRECT_RECOVERY: 'Delivery recovery — contact Marevo',
};
