import type { AssetVertical } from './AssetListing';

/** What a customer asked a professional. */
export interface ServiceEnquiry {
  enquiry_id: string;
  vertical?: AssetVertical;
  /** "CANCELLED" and "DECLINED" are closed. */
  state: string;
  /** "CONTEXTUAL" if it is about a listing. */
  source?: string | null;
  service_name?: string | null;
  quote_amount?: number | string | null;
  quote_note?: string | null;
  quote_valid_until?: string | null;
  /** When the current quotation was sent. It also tells this quotation from earlier ones. */
  quoted_at?: string | null;
}

/** An enquiry, as lists show it. */
export interface ServiceEnquirySummary extends ServiceEnquiry {
  partner?: { business_name?: string | null } | null;
  last_message_at?: string | null;
}

export interface ProfessionalBooking {
  booking_id: string;
  /** "REQUESTED", "ACCEPTED", "SCHEDULED" and so on. */
  state: string;
  scheduled_at?: string | null;
  location_text?: string | null;
  /** 1 to 5 stars. */
  rating?: number | null;
  review?: string | null;
  report?: { summary: string; limitations: string } | null;
}

export interface EnquiryMessage {
  message_id: string;
  /** "CUSTOMER", "PROFESSIONAL" or "SYSTEM". */
  sender_role: string;
  created_at?: string | null;
  body: string;
  warning?: string | null;
}

/** The conversation of a customer and a professional, with what they agreed on. */
export interface ServiceEnquiryThread {
  /** "CUSTOMER" for the customer's side. Any other value stands for the professional's. */
  role: string;
  customerName?: string | null;
  enquiry: ServiceEnquiry;
  professional: {
    partnerId: string;
    name: string;
    professionLabel?: string | null;
    /** Whether the work ends with a report that the listing shows. */
    reportsOnAsset?: boolean;
  };
  listing?: { listing_id: string; title: string; vertical?: AssetVertical } | null;
  booking?: ProfessionalBooking | null;
  messages: EnquiryMessage[];
}
