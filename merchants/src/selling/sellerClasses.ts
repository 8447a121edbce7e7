// Who signs up to sell, and what they mean to sell.

export const MERCHANT_SELLER_CLASSES = ['INDIVIDUAL', 'BUSINESS'] as const;

/**
 * Derived from the list, so a class added there widens this type and passes `isSellerClass` too.
 */
export type SellerClass = (typeof MERCHANT_SELLER_CLASSES)[number];

/**
 * Compares with `some` because `includes` on the typed list would not accept an unknown value. The
 * match is exact: "individual" fails.
 */
export const isSellerClass = (value: unknown): value is SellerClass =>
  MERCHANT_SELLER_CLASSES.some((one) => one === value);

/** @public */
export const MERCHANT_SELLER_CLASS_CHOICES = [
  { value: 'INDIVIDUAL', label: 'Individual', description: 'I sell on my own.' },
  { value: 'BUSINESS', label: 'Business', description: 'I sell through a business.' },
] as const satisfies { value: SellerClass; label: string; description: string }[];

/**
 * The one source of the activities: `PLANNED_MERCHANT_ACTIVITIES` is taken from it, and
 * `validPlannedMerchantSelection` checks against that. Adding or removing a choice here therefore
 * also changes which selections are valid.
 */
export const PLANNED_MERCHANT_ACTIVITY_CHOICES = [
  { value: 'RETAIL', label: 'Retail' },
  { value: 'WHOLESALE', label: 'Wholesale' },
  { value: 'RESTAURANT', label: 'Restaurant' },
  { value: 'MOTORS', label: 'Motors' },
  { value: 'PROPERTY', label: 'Property' },
  { value: 'FARM', label: 'Farm' },
  { value: 'HEALTH', label: 'Health' },
  { value: 'BUILD', label: 'Build' },
] as const;

export const PLANNED_MERCHANT_ACTIVITIES = PLANNED_MERCHANT_ACTIVITY_CHOICES.map(({ value }) => value);

/** @public */
export const PLANNED_MERCHANT_SIGNUP_PROMPTS = {
  ownership: 'How do you sell?',
  activities: 'What do you sell?',
  activityHint: 'Choose one or more.',
} as const;

/**
 * How a farm signs up.
 * @public
 */
export const FARM_REGISTRATION = {
  status: 'REGISTRATION_APPROVAL',
  /** The field of the registration that says who sells. */
  ownershipField: 'ownershipType',
  activity: 'FARM',
  label: 'Farm',
  description: 'Sell farm produce, animals or farm supplies.',
  steps: ['SELLER_CLASS', 'ACTIVITIES', 'RELEVANT_DETAILS', 'REVIEW'],
  requiresAdditionalRetailOrWholesaleSelection: false,
  requiresSeparateFarmerAccount: false,
  requiresTradingNameForIndividualFarmOnly: false,
  requiresRegisteredCompanyForIndividualFarmOnly: false,
  grantsSellingPermission: false,
} as const;

/** Whether a selection names one or more activities, each once. */
export const validPlannedMerchantSelection = (sellerClass: unknown, selection: unknown): boolean =>
  isSellerClass(sellerClass) &&
  Array.isArray(selection) &&
  selection.length > 0 &&
  new Set(selection).size === selection.length &&
  selection.every((activity) => PLANNED_MERCHANT_ACTIVITIES.includes(activity));

/**
 * A farm may name other activities as well: FARM with RETAIL passes, RETAIL alone fails, and FARM
 * given twice fails the check for duplicates. `Array.isArray` is repeated because the boolean from
 * the first check does not tell TypeScript that `selection` is an array.
 */
export const validPlannedFarmSelection = (sellerClass: unknown, selection: unknown): boolean =>
  validPlannedMerchantSelection(sellerClass, selection) && Array.isArray(selection) && selection.includes('FARM');
