import { path, query } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type {
  SellerAssetListing,
  SellerAssetSummary,
  SellerListingDocument,
  SharedAssetDocument,
} from '../../records/assets/SellerAssetListing';
import { getLive, patch, post, remove } from '../call';

const listingPath = (listingId: string) => path`/consumer/assets/selling/listings/${listingId}`;

/** Returns 20 listings on a page. */
export const getSellingList = (vertical: AssetVertical, offset = 0) =>
  getLive<{ listings?: SellerAssetSummary[] | null; total: number }>(
    `/consumer/assets/selling/listings${query({ vertical, limit: 20, offset })}`,
  );

export interface NewAssetListing {
  vertical: AssetVertical;
  asset_kind: string;
  seller_type: 'PRIVATE_OWNER' | 'AUTHORISED_REPRESENTATIVE';
  relationship_to_owner: 'OWNER' | 'AUTHORISED_REPRESENTATIVE';
  /** Who allowed the seller to sell it, if it isn't their own. */
  authority_statement?: string;
  /** The same on each try, until the outcome is known. */
  request_key: string;
}

export const createAssetListing = (listing: NewAssetListing) =>
  withRecord(post<{ listing_id: string }>('/consumer/assets/selling/listings', listing));

export const getSellerListing = async (listingId: string) => getLive<SellerAssetListing>(listingPath(listingId));

/** The version of the listing that the seller saw. The server refuses a change if there is a newer one. */
interface Seen {
  expected_version: number;
}

interface ListingAnswers extends Seen {
  title?: string;
  description?: string;
  asking_price?: string;
  negotiable?: boolean;
  town?: string;
  district?: string;
  /** The facts of the vehicle or property. */
  spec?: Record<string, string>;
}

export const saveListingAnswers = async (listingId: string, answers: ListingAnswers) =>
  patch(listingPath(listingId), answers);

/** `data` is the photo in base64. */
export const addListingPhoto = async (listingId: string, photo: Seen & { slot: string; data: string }) =>
  post(`${listingPath(listingId)}/media`, photo);

export const removeListingPhoto = async (listingId: string, mediaId: string, seen: Seen) =>
  remove(listingPath(listingId) + path`/media/${mediaId}`, seen);

export const getListingDocuments = async (listingId: string) =>
  getLive<{ documents?: SellerListingDocument[] | null }>(`${listingPath(listingId)}/documents`);

/** `data` is a photo of the paper in base64. */
export const addListingDocument = async (listingId: string, document: { category: string; data: string }) =>
  post(`${listingPath(listingId)}/documents`, document);

interface ListingReview extends Seen {
  confirm_details: true;
  confirm_authority: true;
  explain_inconsistencies?: string;
}

export const submitListing = async (listingId: string, review: ListingReview) =>
  post(`${listingPath(listingId)}/submit`, review);

/** While an agent shops, Marevo's support looks at a draft first. */
export const requestAssistedReview = async (listingId: string, review: ListingReview) =>
  post(`${listingPath(listingId)}/assisted-review`, review);

export const confirmListingAvailable = async (listingId: string, seen: Seen) =>
  post(`${listingPath(listingId)}/confirm-availability`, seen);

export const withdrawListing = async (listingId: string, seen: Seen) =>
  post(`${listingPath(listingId)}/withdraw`, seen);

/** Neither this nor `openSharedDocument` is open to an agent who shops for a customer. */
export const getSharedDocuments = (vertical: AssetVertical) =>
  getLive<{ documents?: SharedAssetDocument[] | null }>(`/consumer/assets/shared-documents${query({ vertical })}`);

/** Returns a path on the server's own address. */
export const openSharedDocument = async (documentId: string) =>
  getLive<{ url?: string }>(path`/consumer/assets/documents/${documentId}/open`);
