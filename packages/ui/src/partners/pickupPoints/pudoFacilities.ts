import type { FormValues } from '../../account/onboarding/partnerApplication';
import { entriesOf } from '../fields/formEntries';

export const MAX_PUDO_FACILITIES = 500;

export const PUDO_STAGE_TITLES = ['About you', 'Pickup points', 'How you get paid', 'Check and send'] as const;

export const pudoFacilities = (values: FormValues) => entriesOf(values, 'facilities');

/** The values with one more pickup point at the end, if there is room for it. */
export function addPudoFacility(values: FormValues): FormValues {
  const facilities = pudoFacilities(values);
  if (facilities.length >= MAX_PUDO_FACILITIES) return values;
  return { ...values, facilities: [...facilities, { facilityType: 'PUDO', contactMode: 'SAME' }] };
}
