import { isRecord } from '../../network/isRecord';
import type { RegistrationDraft, RegistrationLocation } from './RegistrationDraft';
import {
  ACTIVITIES,
  hasCategories,
  motorsRoleLabels,
  propertyRoleLabels,
  type SellingActivity,
} from './sellingActivities';

/** The ids that were chosen for each activity. */
export type Selection = Partial<Record<SellingActivity, string[]>>;

export const string = (value: unknown): string => (typeof value === 'string' ? value : '');

export const strings = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((member) => typeof member === 'string') : [];

/** The keys of a table that a list names, in the table's order. */
export function keysIn<Key extends string>(table: Record<Key, unknown>, list: unknown): Key[] {
  const named = strings(list);
  return (Object.keys(table) as Key[]).filter((key) => named.includes(key));
}

export function activitiesOf({ sellingActivities }: RegistrationDraft): SellingActivity[] {
  const named = strings(sellingActivities);
  return ACTIVITIES.filter((activity) => named.includes(activity));
}

/** The chosen activities that have categories to choose. */
export const categoryActivitiesOf = (draft: RegistrationDraft) => activitiesOf(draft).filter(hasCategories);

export const propertyRolesOf = (draft: RegistrationDraft) => keysIn(propertyRoleLabels, draft.propertyRoles);
export const motorsRolesOf = (draft: RegistrationDraft) => keysIn(motorsRoleLabels, draft.motorsRoles);

const sellsOnly = (draft: RegistrationDraft, activity: SellingActivity) => activitiesOf(draft).join() === activity;

export const restaurantOnly = (draft: RegistrationDraft) => sellsOnly(draft, 'RESTAURANT');
export const retailOnly = (draft: RegistrationDraft) => sellsOnly(draft, 'RETAIL');
/** Whether the applicant is a farmer who sells in their own name, and needs no shop name. */
export const individualFarmOnly = (draft: RegistrationDraft) =>
  draft.ownershipType === 'INDIVIDUAL' && sellsOnly(draft, 'FARM');

export const locationsOf = ({ merchants }: RegistrationDraft): RegistrationLocation[] =>
  Array.isArray(merchants) ? merchants : [];

export function selectionOf(draft: RegistrationDraft, field: 'activityCategoryIds' | 'activityDetailIds'): Selection {
  const chosen = draft[field];
  if (!isRecord(chosen)) return {};
  return Object.fromEntries(ACTIVITIES.map((activity) => [activity, strings(chosen[activity])]));
}
