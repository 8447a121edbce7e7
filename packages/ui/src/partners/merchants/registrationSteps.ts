import type { RegistrationCatalogue, RegistrationRoot } from '../../account/onboarding/applicationFormOptions';
import { activitiesOf, categoryActivitiesOf } from './draftReaders';
import type { RegistrationDraft } from './RegistrationDraft';
import type { SellingActivity } from './sellingActivities';

export const stepTitle = [
  'Your business',
  'Selling categories',
  'Business location',
  'Payout details',
  'Complete registration',
];

/** Only retail, health and building materials have categories to choose. */
export const stepsFor = (draft: RegistrationDraft): number[] =>
  categoryActivitiesOf(draft).length > 0 || activitiesOf(draft).length === 0 ? [1, 2, 3, 4, 5] : [1, 3, 4, 5];

/** The step on which the applicant goes on. */
export function stepOf({ registrationStep: step }: RegistrationDraft): number {
  return step !== undefined && Number.isInteger(step) && step >= 1 && step <= stepTitle.length ? step : 1;
}

export const rootsFor = ({ roots }: RegistrationCatalogue, activity: SellingActivity): RegistrationRoot[] =>
  roots.filter((root) => isOffered(root, activity));

function isOffered({ vertical, b2c, b2b, specialistActivities }: RegistrationRoot, activity: SellingActivity): boolean {
  switch (activity) {
    case 'RETAIL':
      return vertical === 'GOODS' && b2c;
    case 'WHOLESALE':
      return vertical === 'GOODS' && b2b;
    case 'HEALTH':
    case 'BUILD':
      return vertical === 'GOODS' && b2c && (specialistActivities?.includes(activity) ?? false);
    default:
      return vertical === activity;
  }
}
