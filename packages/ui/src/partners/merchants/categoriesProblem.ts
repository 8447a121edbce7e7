import type {
  ApplicationFormOptions,
  RegistrationCatalogue,
  RegistrationDetail,
} from '../../account/onboarding/applicationFormOptions';
import { categoryActivitiesOf, selectionOf } from './draftReaders';
import { validHealthBusinessTypes } from './healthBusinessTypes';
import type { RegistrationDraft } from './RegistrationDraft';
import { rootsFor } from './registrationSteps';
import { activityLabel, type SellingActivity } from './sellingActivities';

/** What the second step lacks: the categories in which the business sells. */
export function categoriesProblem(
  draft: RegistrationDraft,
  { merchantRegistrationCatalogue: catalogue }: ApplicationFormOptions,
): string | null {
  const activities = categoryActivitiesOf(draft);
  if (activities.length === 0) return null;
  if (!catalogue) return 'The category catalogue is unavailable. Reopen registration to try again.';

  const categoryIds = selectionOf(draft, 'activityCategoryIds');
  const detailIds = selectionOf(draft, 'activityDetailIds');
  const chosenFor = (activity: SellingActivity): Chosen => ({
    activity,
    roots: categoryIds[activity] ?? [],
    details: detailIds[activity] ?? [],
  });

  const withoutRoot = activities.find((activity) => !hasValidRoots(catalogue, chosenFor(activity)));
  if (withoutRoot) return `Choose at least one valid ${activityLabel[withoutRoot]} category.`;
  if (!validHealthBusinessTypes(draft.healthBusinessTypes, categoryIds)) return 'Review your health business choices.';
  const withOldDetail = activities.find((activity) => !hasValidDetails(catalogue, chosenFor(activity)));
  return withOldDetail
    ? `Review the ${activityLabel[withOldDetail]} subcategories; a choice is no longer available.`
    : null;
}

interface Chosen {
  activity: SellingActivity;
  roots: string[];
  details: string[];
}

function hasValidRoots(catalogue: RegistrationCatalogue, { activity, roots }: Chosen): boolean {
  const offered = rootsFor(catalogue, activity).map(({ id }) => id);
  return roots.length > 0 && roots.every((id) => offered.includes(id));
}

function hasValidDetails(catalogue: RegistrationCatalogue, { activity, roots, details }: Chosen): boolean {
  const isValid = ({ rootId, parentId, b2c, specialistActivities }: RegistrationDetail) =>
    roots.includes(rootId) &&
    b2c &&
    (activity === 'RETAIL' || (specialistActivities?.includes(activity) ?? false)) &&
    (parentId === rootId || details.includes(parentId));
  return details.every((id) => catalogue.details.some((detail) => detail.id === id && isValid(detail)));
}
