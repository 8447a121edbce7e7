import type { ApplicationFormOptions } from '../../account/onboarding/applicationFormOptions';
import { activitiesOf, motorsRolesOf, propertyRolesOf, restaurantOnly, string } from './draftReaders';
import type { RegistrationDraft } from './RegistrationDraft';

export const isFilled = (value: unknown) => string(value).trim().length >= 2;

const isLegalName = (value: unknown) => isFilled(value) && /\p{L}/u.test(string(value));

/** What the first step lacks: what the business does, and who owns it. */
export function businessProblem(draft: RegistrationDraft, options: ApplicationFormOptions): string | null {
  const activities = activitiesOf(draft);
  if (activities.length === 0) return 'Select at least one business activity.';
  if (activities.includes('MOTORS') && motorsRolesOf(draft).length === 0) {
    return 'Select Vehicle Dealer, Vehicle Broker, or both.';
  }
  if (activities.includes('PROPERTY') && propertyRolesOf(draft).length === 0) {
    return 'Select Property Agent, Property Developer, or both.';
  }
  if (draft.ownershipType !== 'INDIVIDUAL' && draft.ownershipType !== 'BUSINESS')
    return 'Choose Individual or Business.';
  if (restaurantOnly(draft) && !isFilled(draft.tradingName)) return 'Enter your restaurant name.';
  return draft.ownershipType === 'INDIVIDUAL' ? individualProblem(draft) : companyProblem(draft, options);
}

function individualProblem(draft: RegistrationDraft): string | null {
  if (!isLegalName(draft.legalName)) return 'Enter your legal name.';
  return isFilled(draft.tradingName) ? null : 'Enter your operating name.';
}

function companyProblem(draft: RegistrationDraft, { businessTypes }: ApplicationFormOptions): string | null {
  if (!isFilled(draft.registeredName)) return 'Enter the registered business name.';
  if (restaurantOnly(draft)) return null;
  const { tradingSameAsRegistered, businessType } = draft;
  if (typeof tradingSameAsRegistered !== 'boolean') return 'Choose whether the trading name is the same.';
  if (!tradingSameAsRegistered && !isFilled(draft.tradingName)) return 'Enter the trading name.';
  if (!businessTypes.some(({ value }) => value === businessType)) return 'Choose the business type.';
  return businessType === 'OTHER' && !isFilled(draft.businessTypeOther) ? 'Describe the business type.' : null;
}
