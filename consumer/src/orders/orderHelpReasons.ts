/** Quick reasons for asking for help with an order. The text itself is sent. */
export const ORDER_HELP_REASONS = [
  'My items have not arrived',
  'Some items are missing',
  'I received the wrong items',
  'My items are damaged',
  'I need help with payment or refund',
  'I want to cancel before collection',
  'I need help with my PIN',
] as const;
