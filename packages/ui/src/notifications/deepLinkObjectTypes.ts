/** @public */
export const DEEP_LINK_OBJECT_TYPES = [
  'PRODUCT',
  'MERCHANT_PRODUCT',
  'ASSET_LISTING',
  'ORDER',
  'REFUND',
  'DELIVERY',
  'SHIPMENT',
  'TRIP',
  'RETURN',
  'DISPUTE',
  'SETTLEMENT',
  'PUDO_TRANSFER_OPERATION',
  'PUDO_OPERATION',
  'SUPPORT_CASE',
  'LOGISTICS_CASE',
  'CHAT_THREAD',
  'OFFER',
  'EARNINGS',
  'IDENTITY',
  'WHOLESALE',
] as const;

/** What a notification or a link inside the app may point at. */
export type DeepLinkObjectType = (typeof DEEP_LINK_OBJECT_TYPES)[number];

export const isDeepLinkObjectType = (type: unknown): type is DeepLinkObjectType =>
  DEEP_LINK_OBJECT_TYPES.some((known) => known === type);
