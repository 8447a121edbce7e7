/** What a chat of the business can be about. */
export interface CommerceRecord {
  type: 'PURCHASE_ORDER' | 'PRODUCT' | 'ASSET';
  id: string;
  /** One offer of a product. */
  offerId?: string;
}

/** What a chat is about, as its thread shows it. */
export interface CommerceContext extends CommerceRecord {
  /** The marketplace of an asset. */
  vertical?: string;
  /** The side of the business in a purchase order. */
  side?: 'BUYER' | 'SELLER';
  name: string;
  photo_url: string | null;
  price: string | number | null;
  status: string | null;
}
