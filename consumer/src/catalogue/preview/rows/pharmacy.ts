import { HEALTH_GROUPS } from '../../health/healthGroups';
import type { CategoryBranch } from '../CategoryBranch';

const ID = 'pharmacy-health-wellness';

/** What the Health home sells, but for the groups that belong to another branch. */
export const PHARMACY_CATEGORIES: readonly CategoryBranch[] = [
  {
    id: ID,
    name: 'Pharmacy, Health & Wellness',
    businessesOnly: true,
    categories: HEALTH_GROUPS.filter(({ id }) => id.startsWith(`${ID}--`)),
  },
];
