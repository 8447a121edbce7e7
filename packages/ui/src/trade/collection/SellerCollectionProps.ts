import type { BulkAction, BulkApplyRequest, BulkApplyResult, BulkPreview, BulkPreviewRequest } from './bulk/bulkChange';
import type { CollectionItem, SellerCollectionPage, SellerCollectionQuery } from './collectionPage';

export interface SellerCollectionProps {
  /** The kind of list, such as "STORE", "MENU", "OFFERS" or "C2C". */
  contextKey: string;
  /** With "OFFERS": a plain stock list, in which the seller first asks to change products. */
  simpleWholesale?: boolean;
  initialStatus?: string;
  statusFilters: readonly { key: string; label: string }[];
  /** Narrows the list; goes along with each load, and with a change of all that matches. */
  scope?: string;
  /** Names the business and its sign-in, so that its goods are shown to no other. */
  cacheScope?: string;
  load: (query: SellerCollectionQuery) => Promise<SellerCollectionPage>;
  /** If there are none, nothing can be changed in bulk. */
  actions: readonly BulkAction[];
  /** Works out what a change would do, and changes nothing. */
  preview: (request: BulkPreviewRequest) => Promise<BulkPreview>;
  /** Makes a previewed change; a second call with the same key changes nothing twice. */
  apply: (request: BulkApplyRequest) => Promise<BulkApplyResult>;
  /** Turns a picture's reference into its address. */
  resolveImage?: (reference: string) => string | undefined;
  onOpen: (item: CollectionItem) => void;
  tileNoun?: string;
  testID?: string;
}
