import { useMerchantTools } from './MerchantTools';

/** The prices that the business asked shops for. */
export function BuyerPriceRequests() {
  const { PriceRequests } = useMerchantTools();
  return PriceRequests && <PriceRequests side="BUYER" />;
}

/** The prices that buyers asked the shop for. */
export function SellerPriceRequests() {
  const { PriceRequests } = useMerchantTools();
  return PriceRequests && <PriceRequests side="SELLER" />;
}
