/*
 * Turns the state of the product read, and of the shop read if there is one, into the single thing
 * that the page shows. The checks run in a fixed order and the first match wins, so moving one
 * changes what the customer sees. Nothing is kept between calls.
 */
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import type { ProductDetailRecord } from '../../records/goods/productDetail';
import type { MerchantProfile } from '../../records/goods/shops';

interface Read<Data> {
  data: Data | undefined;
  isLoading: boolean;
  isPaused: boolean;
  isError: boolean;
  error: unknown;
}

interface ProductReads {
  online: boolean;
  product: Read<ProductDetailRecord>;
  /** The shop that the page is limited to. */
  shop?: Read<MerchantProfile>;
  presentation?: string;
}

export type ProductView =
  | { show: 'offline' | 'loading' | 'notInHealth' }
  | { show: 'failure'; error: unknown; of: 'product' | 'shop' }
  /** `offers` are those of `shop`, when the page is limited to one. */
  | { show: 'product'; record: ProductDetailRecord; offers: readonly MerchantOffer[]; shop?: MerchantProfile };

/** What stands on the page, from what could be read. */
export function productView({ online, product, shop, presentation }: ProductReads): ProductView {
  // Data that is already there outranks a lost connection. Without this check, a paused first read
  // would end as 'loading' further down.
  if (!product.data && (!online || product.isPaused)) return { show: 'offline' };
  if (product.isLoading || shop?.isLoading) return { show: 'loading' };
  if (product.isError) return { show: 'failure', error: product.error, of: 'product' };
  if (shop?.isError) return { show: 'failure', error: shop.error, of: 'shop' };
  // Catches reads that neither run nor have failed but hold no data, such as a paused read of the
  // shop.
  if (!product.data || (shop && !shop.data)) return { show: 'loading' };
  if (presentation === 'HEALTH' && !product.data.health_detail) return { show: 'notInHealth' };
  const offers = product.data.merchants ?? [];
  if (!shop?.data) return { show: 'product', record: product.data, offers };
  const { merchant_id } = shop.data;
  // May be empty when this shop does not offer the product; the view is still 'product'.
  const own = offers.filter((offer) => offer.merchant_id === merchant_id);
  return { show: 'product', record: product.data, offers: own, shop: shop.data };
}
