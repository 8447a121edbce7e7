import type { FormValues } from '../../account/onboarding/partnerApplication';

/**
 * The values of a merchant's registration, as they are saved in the application. They may be old or malformed: read
 * `sellingActivities`, the roles and the selections only through the readers beside this file.
 */
export interface RegistrationDraft extends FormValues {
  /** 2 once this version of the form has opened the draft. */
  registrationVersion?: number;
  /** 1 to 5: where the applicant goes on. */
  registrationStep?: number;
  ownershipType?: 'INDIVIDUAL' | 'BUSINESS';
  legalName?: string;
  registeredName?: string;
  /** What customers know the business by. */
  tradingName?: string;
  tradingSameAsRegistered?: boolean;
  businessType?: string;
  businessTypeOther?: string;
  /** "SAME": the account's own e-mail and phone serve the business. */
  contactMode?: ContactMode;
  companyEmail?: string;
  companyWhatsapp?: string;
  /** One account for the business or one for each location; empty until chosen. */
  payoutArrangement?: 'SHARED' | 'PER_MERCHANT' | '';
  /** The single shop has the name of the business. */
  retailReuseName?: boolean;
  referralCode?: string;
  merchants?: RegistrationLocation[];
}

export type ContactMode = 'SAME' | 'DIFFERENT';

/** A place of the business. */
export interface RegistrationLocation extends FormValues {
  /** Given by the server. */
  key?: string;
  tradeName?: string;
  countryId?: string;
  cityId?: string;
  wardId?: string;
  latitude?: number | string;
  longitude?: number | string;
  /** The applicant said that the pin marks the place. */
  locationConfirmed?: boolean;
  address?: string;
  /** "SAME": the contacts of the business serve the location. */
  contactMode?: ContactMode;
  merchantEmail?: string;
  merchantWhatsapp?: string;
  /** The area of a restaurant was not found from its pin, and is chosen by hand. */
  restaurantAreaFallback?: boolean;
}
