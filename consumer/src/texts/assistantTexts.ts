/**
 * Holds the assistant's wording for messages, memory, reminders and estimates, without any logic.
 * Where keys are in capitals they are codes to look a text up by, so renaming one loses its text;
 * the other keys name places on the page.
 */
export const UNAVAILABLE_COPY = 'Marevo AI is not available right now. You can still browse and order as usual.';

export const BROWSE_CATEGORIES_LABEL = 'Browse categories';

/** Stands in place of a part that only newer apps can show. */
export const UNKNOWN_BLOCK_COPY = 'This part of the message cannot be shown in this version of the app.';

/** @public */
export const SCOPE_LINE = 'I search stores near you and in other Marevo cities.';

/**
 * The same texts stand in `memoryTexts.ts`, so a change of wording has to be made in both.
 */
export const MEMORY_COPY = {
  title: 'What I know about you',
  stated: 'What you told me',
  inferred: 'What I noticed from your orders',
  removeNote: 'Removing this is permanent for this item: I will not work it out again.',
  newMarker: 'New',
  personalizationOn: 'Personalization is on. Turn it off and I stop using what I noticed and hide it here.',
  personalizationOff: 'Personalization is off. I am not using anything I noticed from your orders.',
};

/**
 * Has the same keys as `REMINDER_TRIGGER_COPY`: this one speaks of a reminder that has come, that
 * one of what it waits for. A new kind needs an entry in both.
 */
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

// The assistant's estimates: plans, budget checks and baskets.

export const ESTIMATE_LABEL = 'Estimate';
export const ESTIMATE_TOTAL_LABEL = 'Estimated total';

export const PLAN_ITEM_STATUS = {
  PENDING: 'To buy',
  PURCHASED: 'Bought',
  SKIPPED: 'Skipped',
};

/**
 * The note promises that nothing was changed, so it suits a check that leaves the cart alone.
 */
export const BUDGET_COPY = {
  title: 'Budget check (estimate)',
  note: "This is an estimate from today's prices, not your cart total. Nothing was changed.",
  alternatives: 'Lower-cost options (you decide)',
};

/**
 * `proposed` and `confirmed` belong to two stages: first the list is checked, then options are
 * shown. Both promise that nothing reaches the cart before the user taps, and code that shows them
 * has to keep to that.
 */
export const BASKET_COPY = {
  proposed:
    'Here is a list to check. Change anything, then tap Find options. Nothing is searched or added to your cart until you do.',
  confirmed: 'Options for each item are below. Nothing is in your cart until you tap Add.',
  needsInput: 'What kind of item is this?',
  estimateWord: 'estimate',
  cartTotal: 'Your cart total',
  note: 'Quantities are estimates you can change. Prices come from the merchants today and are estimates, not your cart total.',
  findOptions: 'Find options',
  updateOptions: 'Update options',
};

/** The most of one item that a basket can hold. */
export const BASKET_MAX_QUANTITY = 60;
