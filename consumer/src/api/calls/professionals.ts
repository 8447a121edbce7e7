import { formQuery, path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type {
  AssetProfessional,
  ProfessionalDirectoryPage,
  ProfessionalTaxonomy,
} from '../../records/assets/AssetProfessional';
import type { ServiceEnquirySummary, ServiceEnquiryThread } from '../../records/assets/ServiceEnquiry';
import { getLive, post } from '../call';

// What a customer and a professional do together. An agent who shops for the customer can use none of these calls.

export const getProfessionalTaxonomy = (vertical: AssetVertical) =>
  getLive<ProfessionalTaxonomy>(`/consumer/assets/professionals/taxonomy${query({ vertical })}`);

export interface ProfessionalFilters {
  vertical: AssetVertical;
  profession?: string;
  specialisation?: string;
  q?: string;
  district?: string;
  /** Only those who serve the district. */
  serviceAreaOnly?: boolean;
  /** Only those who take new work. */
  available?: boolean;
  listingId?: string;
}

/** The query of a search, without "?". It also names the list in the cache. */
export const professionalQuery = (filters: ProfessionalFilters): string =>
  formQuery({
    vertical: filters.vertical,
    limit: 20,
    profession: filters.profession,
    specialisation: filters.specialisation,
    q: filters.q,
    district: filters.district,
    service_area_only: filters.serviceAreaOnly || undefined,
    available: filters.available || undefined,
    listing_id: filters.listingId,
  }).slice(1);

/** `professionals` is a query that `professionalQuery` has made. */
export const findProfessionals = (professionals: string, offset = 0) =>
  getLive<ProfessionalDirectoryPage>(`/consumer/assets/professionals?${professionals}&offset=${offset}`);

const profilePath = (partnerId: string) => path`/consumer/assets/professionals/profile/${partnerId}`;

export const getProfessional = async (partnerId: string) => getLive<AssetProfessional>(profilePath(partnerId));

interface NewEnquiry {
  service_code: string | null;
  requirement: string;
  district?: string;
  /** A time as `ugandaTime` writes it. */
  preferred_date?: string;
  listing_id?: string;
}

export const sendEnquiry = async (partnerId: string, enquiry: NewEnquiry) =>
  withRecord(post<{ enquiryId: string }>(`${profilePath(partnerId)}/enquiries`, enquiry));

export const reportProfessional = async (partnerId: string, description: string) =>
  post(`${profilePath(partnerId)}/complaints`, { description });

/** What the customer asked professionals. */
export const getOwnEnquiries = () =>
  getLive<{ enquiries?: ServiceEnquirySummary[] | null }>('/consumer/assets/service-enquiries');

const enquiryPath = (enquiryId: string) => path`/consumer/assets/service-enquiries/${enquiryId}`;

export const getEnquiry = async (enquiryId: string) => getLive<ServiceEnquiryThread>(enquiryPath(enquiryId));

export const sendEnquiryMessage = async (enquiryId: string, message: string) =>
  post(`${enquiryPath(enquiryId)}/messages`, { message });

/** The amount in digits. */
export const sendQuotation = async (enquiryId: string, quotation: { amount: string; note: string }) =>
  post(`${enquiryPath(enquiryId)}/quote`, quotation);

/** The customer cancels the enquiry with this, and the professional declines it. */
export const closeEnquiry = async (enquiryId: string) => post(`${enquiryPath(enquiryId)}/close`, {});

interface BookingRequest {
  /** A time as `ugandaTime` writes it. */
  scheduled_at: string;
  /** When the quotation was sent that the customer saw; empty if there is none. */
  expected_quoted_at: string;
  location?: string;
}

export const bookProfessional = async (enquiryId: string, booking: BookingRequest) =>
  post(`${enquiryPath(enquiryId)}/book`, booking);

type BookingMove = 'ACCEPTED' | 'DECLINED' | 'SCHEDULED' | 'IN_PROGRESS' | 'COMPLETED' | 'CANCELLED';

/** What the professional does with a booking. "SCHEDULED" needs a time. */
export const moveBooking = async (bookingId: string, state: BookingMove, scheduledAt?: string) =>
  post(path`/consumer/assets/partner/bookings/${bookingId}`, { state, scheduled_at: scheduledAt });

interface BookingReport {
  summary: string;
  limitations: string;
  findings: { note: string }[];
}

export const reportOnBooking = async (bookingId: string, report: BookingReport) =>
  post(path`/consumer/assets/partner/bookings/${bookingId}/report`, report);

/** What the customer does with a booking. */
export const answerBooking = async (bookingId: string, action: 'CANCEL' | 'CONFIRM_COMPLETION') =>
  post(path`/consumer/assets/professionals/bookings/${bookingId}/action`, { action });

export const rateBooking = async (bookingId: string, rating: { rating: number; review?: string }) =>
  post(path`/consumer/assets/professionals/bookings/${bookingId}/rate`, rating);
