// The assistant's estimates: plans, budget checks and baskets.

export const ESTIMATE_LABEL = 'Estimate';
export const ESTIMATE_TOTAL_LABEL = 'Estimated total';

export const PLAN_ITEM_STATUS = {
  PENDING: 'To buy',
  PURCHASED: 'Bought',
  SKIPPED: 'Skipped',
};

export const BUDGET_COPY = {
  title: 'Budget check (estimate)',
  note: "This is an estimate from today's prices, not your cart total. Nothing was changed.",
  alternatives: 'Lower-cost options (you decide)',
};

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
