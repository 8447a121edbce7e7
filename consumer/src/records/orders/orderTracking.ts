interface ParcelLocation {
  available: boolean;
  updated_at?: string | null;
  /** Why there is no estimate. */
  message?: string | null;
}

export interface TrackedParcel {
  parcel_id: string;
  merchant?: string | null;
  label: string;
  /** "STANDARD", or another delivery service. */
  service?: string | null;
  estimate?: { earliest?: string | null; latest?: string | null; status?: string } | null;
  note?: string | null;
  late?: boolean;
  finished: boolean;
  delivery_partner_assigned: boolean;
  live_location?: ParcelLocation | null;
}

interface TrackingEvent {
  sequence: number;
  at: string;
  label: string;
  merchant?: string | null;
}

/** Where the parcels of an order are. */
export interface OrderTracking {
  order_id: string;
  /** True if the parcels come from several merchants. */
  arrives_separately: boolean;
  parcels: TrackedParcel[];
  timeline: TrackingEvent[];
}

/** How the delivery partner and the customer reach each other. */
export interface DeliveryPartnerContact {
  how: string;
  phone_calls?: { reason?: string | null } | null;
  delivery_partner_can_contact_you: boolean;
  /** "CUSTOMER_UNREACHABLE" marks a try that failed. */
  attempts: { outcome: string }[];
}
