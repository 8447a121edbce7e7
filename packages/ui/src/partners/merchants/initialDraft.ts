import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import {
  activitiesOf,
  categoryActivitiesOf,
  locationsOf,
  motorsRolesOf,
  propertyRolesOf,
  restaurantOnly,
  selectionOf,
  string,
} from './draftReaders';
import { registeredAsTrading, registrationDraft, withFarmersDetails } from './draftRules';
import type { RegistrationDraft } from './RegistrationDraft';
import { stepOf } from './registrationSteps';
import { withSelection } from './withSelection';

/** The saved values as the registration's form edits them. */
export function initialDraft(application: PartnerApplication): RegistrationDraft {
  const saved: RegistrationDraft = application.data;
  const merchants = locationsOf(saved).map((location) => ({
    ...location,
    contactMode: location.contactMode ?? 'SAME',
  }));
  const isOldRestaurant = restaurantOnly(saved) && saved.restaurantRegistration !== true;
  const draft: RegistrationDraft = {
    ...saved,
    registrationVersion: 2,
    registrationStep: isOldRestaurant ? 1 : firstStep(saved, application),
    contactMode: saved.contactMode ?? (application.accountPhone ? 'SAME' : 'DIFFERENT'),
    payoutArrangement: saved.payoutArrangement || (merchants.length === 1 ? 'SHARED' : ''),
    merchants,
    ...(isOldRestaurant && {
      tradingName: string(saved.tradingName) || registeredAsTrading(saved) || string(merchants[0]?.tradeName),
    }),
  };
  const selected = withSelection(draft, {
    activities: activitiesOf(saved),
    categoryIds: selectionOf(saved, 'activityCategoryIds'),
    detailIds: selectionOf(saved, 'activityDetailIds'),
  });
  return registrationDraft(withFarmersDetails(selected, application), application);
}

/** The saved step, or an earlier one that has something left to do. */
function firstStep(saved: RegistrationDraft, { company }: PartnerApplication): number {
  const activities = activitiesOf(saved);
  if (activities.includes('MOTORS') && motorsRolesOf(saved).length === 0) return 1;
  if (activities.includes('PROPERTY') && propertyRolesOf(saved).length === 0) return 1;
  const step = stepOf(saved);
  if (step === 2 && categoryActivitiesOf(saved).length === 0) return 3;
  const isPaid =
    company &&
    (company.sharedPayoutAccounts.length > 0 || company.merchants.some((one) => one.payoutAccounts.length > 0));
  return step === 5 && restaurantOnly(saved) && !isPaid ? 4 : step;
}
