/** In the order in which they are shown. */
export const NOTIFICATION_KIND_LABELS = {
  PRICE_DROPS: 'Price drops',
  RESTOCKS: 'Back in stock',
  AVAILABILITY_CHANGES: 'Availability changes',
  ORDER_UPDATES: 'Order updates',
  DELIVERY_UPDATES: 'Delivery updates',
  REFILL_REMINDERS: 'Refill & date reminders',
  GIFT_REMINDERS: 'Gift reminders',
  NEW_PRODUCTS: 'New products for you',
};

export type NotificationKind = keyof typeof NOTIFICATION_KIND_LABELS;

/** Marevo has no such alerts yet. */
export const UNSENT_NOTIFICATION_KINDS: readonly NotificationKind[] = [
  'AVAILABILITY_CHANGES',
  'GIFT_REMINDERS',
  'NEW_PRODUCTS',
];

/** Whether the customer's phone is alerted, for each kind. A kind that is missing is off. */
export type NotificationPreferencesRecord = Partial<Record<NotificationKind, boolean>>;
