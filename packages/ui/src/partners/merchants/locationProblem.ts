import type { PlaceOptions } from '../../account/onboarding/applicationFormOptions';
import type { PartnerApplication } from '../../account/onboarding/partnerApplication';
import type { PartnerContacts } from '../../account/onboarding/partnerContacts';
import { normalizeConsumerRegistrationPhone } from '../../account/signUp/normalizeConsumerRegistrationPhone';
import { storedPlace } from '../fields/storedPlace';
import { isFilled } from './businessProblem';
import { locationsOf, restaurantOnly, string } from './draftReaders';
import type { RegistrationDraft, RegistrationLocation } from './RegistrationDraft';

/** What the third step lacks: how to reach the business, and where it is. */
export function locationProblem(
  draft: RegistrationDraft,
  application: PartnerApplication,
  options: PlaceOptions,
): string | null {
  const locations = locationsOf(draft);
  const contacts = contactsProblem(draft, application);
  if (contacts) return contacts;
  if (locations.length !== 1) return 'Keep one business location to continue.';
  for (const [index, location] of locations.entries()) {
    const problem =
      placeProblem(location, options, restaurantOnly(draft)) ??
      locationContactsProblem(location, application, draft.contactMode === 'DIFFERENT');
    if (problem) return `Location ${index + 1}: ${problem}`;
  }
  return null;
}

function contactsProblem(draft: RegistrationDraft, application: PartnerApplication): string | null {
  const { contactMode, companyEmail, companyWhatsapp } = draft;
  if (contactMode === 'SAME') {
    return application.accountPhone ? null : 'Enter business contact details because your account has no phone number.';
  }
  if (contactMode !== 'DIFFERENT' || !isEmail(companyEmail) || !isPhone(companyWhatsapp)) {
    return 'Enter valid business email and phone details.';
  }
  const isKnown = isVerified(companyEmail, application.contacts) || isAccountEmail(companyEmail, application);
  return isKnown ? null : 'Verify the business email address.';
}

function placeProblem(
  location: RegistrationLocation,
  { countries, cities, wards }: PlaceOptions,
  isRestaurant: boolean,
): string | null {
  if (!isFilled(location.tradeName)) return 'enter a location name.';
  const { countryId, cityId, wardId } = location;
  const pinProblem =
    location.locationConfirmed === true && hasPin(location) ? null : 'set and confirm the map location.';
  // Asks for the pin first: the area of a restaurant comes from it, and can't be chosen before.
  if (pinProblem && isRestaurant && !cityId) return pinProblem;
  const isSupported =
    countries.some(({ id }) => id === countryId) &&
    cities.some((city) => city.id === cityId && city.countryId === countryId && city.merchantSupported !== false) &&
    wards.some((ward) => ward.id === wardId && ward.cityId === cityId);
  return isSupported ? pinProblem : 'choose a supported country, city and ward.';
}

/** Whether a pin was set. One at latitude 0 and longitude 0, which is in the sea, never was. */
function hasPin(location: RegistrationLocation): boolean {
  const place = storedPlace(location);
  return place !== undefined && (place.latitude !== 0 || place.longitude !== 0);
}

function locationContactsProblem(
  { key, contactMode, merchantEmail, merchantWhatsapp }: RegistrationLocation,
  application: PartnerApplication,
  hasBusinessContacts: boolean,
): string | null {
  if (contactMode === 'SAME') return null;
  if (contactMode !== 'DIFFERENT' || !isEmail(merchantEmail) || !isPhone(merchantWhatsapp)) {
    return 'enter valid contact details.';
  }
  const saved = application.company?.merchants.find((merchant) => merchant.key === key);
  const isKnown =
    isVerified(merchantEmail, saved?.contacts) ||
    (hasBusinessContacts && isVerified(merchantEmail, application.contacts)) ||
    isAccountEmail(merchantEmail, application);
  return isKnown ? null : 'verify the email address.';
}

const plain = (email: unknown) => string(email).trim().toLowerCase();

const isEmail = (value: unknown) => /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(plain(value));

const isPhone = (value: unknown) => normalizeConsumerRegistrationPhone(string(value)) !== null;

export const isVerified = (email: unknown, contacts: PartnerContacts | undefined) =>
  contacts?.email?.verified === true && plain(contacts.email.value) === plain(email);

export const isAccountEmail = (email: unknown, { accountEmail }: PartnerApplication) =>
  plain(accountEmail) === plain(email);
