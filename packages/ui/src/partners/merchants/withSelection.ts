import { individualFarmOnly, locationsOf, motorsRolesOf, propertyRolesOf, type Selection } from './draftReaders';
import { HEALTH_REGISTRATION_ROOT, hasHealthRegistration, healthBusinessTypes } from './healthBusinessTypes';
import type { RegistrationDraft } from './RegistrationDraft';
import { FARM_DEFAULT_NAME, hasCategories, type SellingActivity } from './sellingActivities';

interface Chosen {
  activities: SellingActivity[];
  categoryIds: Selection;
  detailIds: Selection;
}

/** The draft with other activities, or other categories for them. What belongs to a dropped activity goes with it. */
export function withSelection(draft: RegistrationDraft, { activities, categoryIds, detailIds }: Chosen) {
  const withCategories = activities.filter(hasCategories);
  const only = (selection: Selection): Selection =>
    Object.fromEntries(withCategories.map((activity) => [activity, selection[activity] ?? []]));

  const activityCategoryIds = only(categoryIds);
  const wholesaleHealth = activities.includes('WHOLESALE') && categoryIds.WHOLESALE?.includes(HEALTH_REGISTRATION_ROOT);
  if (wholesaleHealth) activityCategoryIds.WHOLESALE = [HEALTH_REGISTRATION_ROOT];

  const sellsHealth = hasHealthRegistration(activityCategoryIds);
  const isFarmOnly = activities.join() === 'FARM';
  return {
    ...(individualFarmOnly(draft) && !isFarmOnly ? withoutFarmName(draft) : draft),
    ...((sellsHealth || 'healthBusinessTypes' in draft) && {
      healthBusinessTypes: sellsHealth ? healthBusinessTypes(draft.healthBusinessTypes) : [],
    }),
    restaurantRegistration: activities.includes('RESTAURANT'),
    sellingActivities: activities,
    propertyRoles: activities.includes('PROPERTY') ? propertyRolesOf(draft) : [],
    motorsRoles: activities.includes('MOTORS') ? motorsRolesOf(draft) : [],
    activityCategoryIds,
    activityDetailIds: only(detailIds),
    businessCategoryIds: [...new Set(withCategories.flatMap((activity) => categoryIds[activity] ?? []))],
  } satisfies RegistrationDraft;
}

/** Clears the default name of a farm: a farmer who also sells other things needs a name of their own. */
function withoutFarmName(draft: RegistrationDraft): RegistrationDraft {
  const free = (name: string | undefined) => (name === FARM_DEFAULT_NAME ? '' : name);
  return {
    ...draft,
    tradingName: free(draft.tradingName),
    merchants: locationsOf(draft).map((location) => ({ ...location, tradeName: free(location.tradeName) })),
  };
}
