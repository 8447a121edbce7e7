import type { PartnerContacts } from '../../account/onboarding/partnerContacts';

/** What a partner who is in says of itself. */
export interface PartnerProfile {
  /** Only if a partner has several profiles. */
  id?: string;
  /** Goes up with each change, also of the contacts. */
  version: number;
  contacts?: PartnerContacts | null;
}

interface Place {
  countryId?: string | null;
  cityId?: string | null;
  wardId?: string | null;
  latitude?: number | null;
  longitude?: number | null;
}

export interface MerchantProfileRecord extends PartnerProfile, Place {
  /** "INDIVIDUAL" or "BUSINESS". */
  merchantType: string;
  legalName?: string | null;
  registeredBusinessName?: string | null;
  /** The name that customers see. */
  businessName?: string | null;
  businessType?: string | null;
  businessTypeOther?: string | null;
  /** The business has no place that people can find. */
  locationMissing: boolean;
}

export interface RiderProfileRecord extends PartnerProfile {
  legalName?: string | null;
  vehicleType?: string | null;
  makeModel?: string | null;
  makeModelOther?: string | null;
  plateNumber?: string | null;
  countryId?: string | null;
  cityId?: string | null;
  serviceWardIds?: string[] | null;
}

export interface FacilityProfileRecord extends PartnerProfile, Place {
  id: string;
  /** "PUDO" for a pickup point; anything else is a station. */
  facilityType: string;
  facilityName?: string | null;
  organizationName?: string | null;
  stationType?: string | null;
  stationTypeOther?: string | null;
  address?: string | null;
  capacity?: number | string | null;
}

export const facilityName = ({ facilityName: name, organizationName, id }: FacilityProfileRecord): string =>
  name || organizationName || id;
