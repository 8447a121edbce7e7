/** What other shops ask for a part that the order's own shop can't supply. */
export interface AlternativeOffers {
  offers?: AlternativeOffer[] | null;
}

export interface AlternativeOffer {
  offer_id: string;
  /** The name of the other shop. */
  merchant: string;
  price: string | number;
  from_your_city: boolean;
}

export type OfferDecision = 'ACCEPT' | 'DECLINE';

/** What the customer asked for about the deliveries of an order. */
export interface DeliveryHelp {
  requests?: HelpRequest[] | null;
  note?: string | null;
}

export interface HelpRequest {
  request_id: string;
  type: string;
  status: string;
  /** Who looks into the request. */
  handled_by: string;
  created_at: string;
  message?: string | null;
  resolution?: string | null;
  /** Set if the delivery comes later because of the request. */
  eta_change?: { latest: string } | null;
}

export interface NewHelpRequest {
  type: HelpType;
  description: string;
}

/** Whether a parcel may be left with somebody, and if not, why. */
export interface SafeHandover {
  eligible: boolean;
  message?: string | null;
}

/** Where the customer's parcels may be left. */
export interface SafePlaces {
  locations?: SafePlace[] | null;
  /** The kinds of places that may be added. */
  types?: { type: string; label: string }[] | null;
  note?: string | null;
}

export interface SafePlace {
  location_id: string;
  name: string;
  type: string;
  /** "ACTIVE", "PENDING_APPROVAL" or another value. */
  status: string;
}

export interface NewSafePlace {
  type: string;
  name: string;
  addressReference: string;
  authorizedPerson: string;
  accessInstructions: string;
}

/** The kinds of help, in the order of the form. */
export const DELIVERY_ASSISTANCE_TYPES = [
  ['DELIVERY_COORDINATION', 'Arrange the delivery'],
  ['ADDRESS_CLARIFICATION', 'Explain how to find me'],
  ['DELIVERY_PARTNER_CONTACT', 'Reach my Delivery Partner'],
  ['FAILED_HANDOVER', 'The handover did not happen'],
  ['PUDO_COLLECTION_HELP', 'Help collecting at a PUDO station'],
  ['ACCESSIBILITY_ASSISTANCE', 'Accessibility help'],
  ['DELIVERY_DELAY', 'It is late'],
  ['DELIVERY_PROBLEM', 'Another delivery problem'],
  ['SAFETY_CONCERN', 'A safety concern'],
  ['OTHER', 'Something else'],
] as const;

export type HelpType = (typeof DELIVERY_ASSISTANCE_TYPES)[number][0];

export const helpLabel = (type: string): string =>
  DELIVERY_ASSISTANCE_TYPES.find(([code]) => code === type)?.[1] ?? type;
