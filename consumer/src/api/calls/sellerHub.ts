import { path, query } from '@marevo/ui/client';
import type { PersonalListingState } from '../../records/selling/listingState';
import { get, post } from '../call';

/** Whether the customer may sell own things, and on which terms. */
export interface SellingAvailability {
  has_profile?: boolean;
  selling_open?: boolean;
  /** Why the customer can't sell. */
  reason?: string | null;
  account_selling_restricted?: boolean;
  /** "RESTRICTED" stops new listings. */
  profile_status?: string | null;
  /** A sale fee must be paid before anything new is listed. */
  new_listings_paused?: boolean;
  platform_fee_percent?: number | null;
  /** `accepted` is false again once there are newer terms. */
  terms?: { accepted?: boolean | null } | null;
}

export const getSellingAvailability = () => get<SellingAvailability | null>('/consumer/selling/availability');

export interface SellingTerms {
  current?: { terms_version_id: string; title: string; content: string } | null;
}

export const getSellingTerms = () => get<SellingTerms | null>('/consumer/selling/terms');

/** The first time, this makes the customer a seller. */
export const acceptSellingTerms = (termsVersionId: string) => post('/consumer/selling/profile', { termsVersionId });

/** What waits for the seller, in numbers. */
export interface SellerHomeSummary {
  /** Sold things to hand over. */
  handover: number;
  returns: number;
  /** How many notices the seller hasn't read. */
  unread?: number | null;
  available_to_withdraw?: number | string | null;
}

export const getSellerHome = () => get<SellerHomeSummary>('/consumer/selling/home');

export interface SellerListingRow {
  listing_id: string;
  title: string;
  price?: number | string | null;
  photo?: string | null;
  state: PersonalListingState;
  /** What is wrong with the listing. */
  reason?: string | null;
  /** The seller is asked whether they still have the thing. */
  confirmation_requested?: boolean;
}

export interface SellerListingPage {
  listings?: SellerListingRow[] | null;
  next_before_id?: string | null;
  /** How many things need something from their seller, on any page. */
  action_count?: number | null;
}

/** "ACTION": only what needs something from its seller. */
export type SellerListingFilter = 'ALL' | 'ACTION';

export const getSellerListings = (tab: SellerListingFilter, beforeId?: string) =>
  get<SellerListingPage>(`/consumer/selling/listings${query({ tab, beforeId })}`);

export const confirmListingThere = async (listingId: string) =>
  post(path`/consumer/selling/listings/${listingId}/confirm-available`, {});

/** News for a seller. */
export interface SellingNotice {
  id: string;
  kind: string;
  title: string;
  body: string;
  created_at: string;
  read: boolean;
  /** What it is about, such as "C2C_LISTING". */
  target?: { type: string; id?: string | null } | null;
}

export interface SellingNoticePage {
  notifications?: SellingNotice[] | null;
  next_before_id?: string | null;
  unread?: number | null;
}

export const getSellingNotices = (beforeId?: string) =>
  get<SellingNoticePage>(`/consumer/selling/notifications${query({ beforeId })}`);

export const markNoticesRead = (ids: string[]) => post('/consumer/selling/notifications/read', { ids });
