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
  /** Names the business and its sign-in: nothing is shown to another. */
  cacheScope?: string;
  load: (query: SellerCollectionQuery) => Promise<SellerCollectionPage>;
  /** None: nothing is changed in bulk. */
  actions: readonly BulkAction[];
  /** Works out what a change would do, and changes nothing. */
  preview: (request: BulkPreviewRequest) => Promise<BulkPreview>;
  /** Makes a previewed change; a second call with the same key changes nothing twice. */
  apply: (request: BulkApplyRequest) => Promise<BulkApplyResult>;
  /** Makes an address of a picture's reference. */
  resolveImage?: (reference: string) => string | undefined;
  onOpen: (item: CollectionItem) => void;
  tileNoun?: string;
  testID?: string;
}
