import { lookUp } from '@marevo/ui';
import type { MerchantOffer } from '../../records/goods/merchantOffer';
import type { OfferDetails } from '../../records/goods/productDetail';

const OFFER_STOCK_LABEL: Record<string, string> = {
  AVAILABLE: 'In stock',
  UNAVAILABLE: 'Out of stock',
  UNCONFIRMED: 'Stock not confirmed',
};

/** In the shop's own words, such as "3 left". A code that this app does not know is shown as it came. */
export const offerStockLabel = ({ availability_status: status }: MerchantOffer, details?: OfferDetails): string =>
  details?.availability?.label || (lookUp(OFFER_STOCK_LABEL, status) ?? status);
