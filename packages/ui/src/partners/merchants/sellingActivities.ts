/** What a business may sell, in the order in which forms show it. */
export const ACTIVITIES = [
  'RETAIL',
  'WHOLESALE',
  'RESTAURANT',
  'MOTORS',
  'PROPERTY',
  'FARM',
  'HEALTH',
  'BUILD',
] as const;

export type SellingActivity = (typeof ACTIVITIES)[number];

export const activityLabel: Record<SellingActivity, string> = {
  RETAIL: 'Retail',
  WHOLESALE: 'Wholesale',
  RESTAURANT: 'Restaurant',
  MOTORS: 'Motors',
  PROPERTY: 'Property',
  FARM: 'Farm',
  HEALTH: 'Health',
  BUILD: 'Build',
};

const CATEGORY_ACTIVITIES: readonly SellingActivity[] = ['RETAIL', 'HEALTH', 'BUILD'];

/** Whether a merchant chooses categories for this activity. */
export const hasCategories = (activity: SellingActivity) => CATEGORY_ACTIVITIES.includes(activity);

export const propertyRoleLabels = { AGENT: 'Property Agent', DEVELOPER: 'Property Developer' };

export const motorsRoleLabels = { DEALER: 'Vehicle Dealer', BROKER: 'Vehicle Broker' };

/** Customers know an individual farmer and their farm by this name. */
export const FARM_DEFAULT_NAME = 'Farm seller';
