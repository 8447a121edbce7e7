/** Who pays the return delivery. */
export const COST_RESPONSIBILITY_LABEL = {
  CUSTOMER: 'You',
  MERCHANT: 'The merchant',
  MAREVO: 'Marevo',
  SHARED: 'Shared',
  WAIVED: 'Waived',
  UNDETERMINED: 'Decided by Marevo Operations',
};

/** The condition of an item in the record of its return. */
export const STATED_CONDITION_LABEL = {
  UNOPENED: 'Unopened',
  OPENED_UNUSED: 'Opened, not used',
  USED_GOOD: 'Used, good condition',
  USED_DAMAGED: 'Used and damaged',
  DAMAGED: 'Damaged',
  INCOMPLETE: 'Parts missing',
  NOT_DECLARED: 'Not stated',
};
