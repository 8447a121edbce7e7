/*
 * Checks the typed fields and returns either the details ready to send or the errors by field,
 * never both. Each value is normalized first, and a null or false result marks its field as wrong.
 * The strict form has tighter rules for the name and holds the location against the loaded lists.
 */
import { validateConsumerBirthDate } from './birthDate';
import type { LocationLists } from './locationLists';
import { normalizeConsumerRegistrationPhone } from './normalizeConsumerRegistrationPhone';
import type { RegistrationDetails } from './registrationDetails';
import { validRegistrationLocation } from './registrationLocation';
import type { SignUpErrors, SignUpFields } from './signUpState';

interface Rules {
  strict: boolean;
  /** The lists that the region and the district were chosen from, once they are loaded. */
  lists?: LocationLists;
  /**
   * Left out, the birth date check takes the current time.
   */
  now?: Date;
}

type CheckedSignUp = { details: RegistrationDetails } | { errors: SignUpErrors };

export function checkSignUp(fields: SignUpFields, { strict, lists, now }: Rules): CheckedSignUp {
  const { region, administrativeUnitId } = fields;
  const fullName = strict ? normalizeConsumerFullName(fields.fullName) : plainName(fields.fullName);
  const birthDate = validateConsumerBirthDate(fields.dateOfBirth, now);
  const phoneNumber = normalizeConsumerRegistrationPhone(fields.phoneNumber);
  const { validRegion, validUnit } = strict
    ? validRegistrationLocation(lists ?? { regions: [], units: [] }, fields)
    : { validRegion: region !== '', validUnit: administrativeUnitId !== '' };

  if (fullName && birthDate.iso && phoneNumber && validRegion && validUnit) {
    // People write codes down in groups, with spaces between them.
    const invitationCode = fields.invitationCode.replace(/\s/g, '');
    const details = { fullName, dateOfBirth: birthDate.iso, phoneNumber, region, administrativeUnitId };
    return { details: invitationCode ? { ...details, invitationCode } : details };
  }
  // Collects all errors in one go, so the person sees every field to correct at once.
  const errors: SignUpErrors = {};
  if (!fullName) errors.fullName = 'Enter your full name.';
  if (birthDate.error) errors.dateOfBirth = birthDate.error;
  if (!phoneNumber) errors.phoneNumber = 'Enter a valid phone number, for example 0701 234 567.';
  if (!validRegion) errors.region = 'Choose your region.';
  if (!validUnit) errors.administrativeUnitId = 'Choose your district or city.';
  return { errors };
}

function plainName(text: string): string | null {
  const name = collapseSpaces(text);
  // Has no upper limit and asks for no letter, unlike the strict rule.
  return name.length >= 2 ? name : null;
}

const MAX_LENGTH = 100;

const collapseSpaces = (text: string) => text.trim().replace(/\s+/g, ' ');

/** The name with single spaces; null when it can't be a person's name. */
export function normalizeConsumerFullName(text: string): string | null {
  const name = collapseSpaces(text);
  // Any script's letters count, so "Ñu" passes while "12345 +-" has no letter and gives null.
  return name.length >= 2 && name.length <= MAX_LENGTH && /\p{L}/u.test(name) ? name : null;
}
