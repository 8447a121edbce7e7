export const REMINDER_TITLE = {
  DATE: 'A reminder you set',
  PRICE_BELOW: 'The price is below your amount',
  BACK_IN_STOCK: 'Available again',
};

export const REMINDER_TRIGGER_COPY = {
  DATE: 'On a date',
  PRICE_BELOW: 'When the price is below',
  BACK_IN_STOCK: 'When it is back in stock',
};

export const REMINDER_STATUS_COPY = {
  ACTIVE: 'Waiting',
  TRIGGERED: 'Sent to you',
  CANCELLED: 'Cancelled',
  EXPIRED: 'No longer applies',
};
