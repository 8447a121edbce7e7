import { useQuery } from '@tanstack/react-query';
import { getListingWorkspace } from '../../api/calls/products';
import type { SpecialPriceProduct } from '../../navigation/routes';
import type { SellerListingRow } from '../../records/SellerOffer';
import { useBuyer } from '../../session/useBuyer';

/**
 * The product for which a buyer gets a price of its own, on its newest wholesale terms. A product chosen from a list
 * comes with them, and is read again only on demand.
 */
export function usePricedGoods(product: SpecialPriceProduct | undefined, chosen?: SellerListingRow) {
  const { key, isReady } = useBuyer();
  const { merchantProductId = '', offerId } = product ?? {};
  const query = useQuery({
    queryKey: ['listing-workspace', merchantProductId, offerId, ...key],
    queryFn: () => getListingWorkspace(merchantProductId, offerId),
    enabled: isReady && !!product && !chosen,
    refetchOnMount: 'always',
  });
  const { data } = query;
  const known = chosen?.offer;
  const offer = (data?.offer?.version ?? 0) >= (known?.version ?? 0) ? (data?.offer ?? known) : known;
  const isOnSale =
    !!chosen ||
    (!query.isError &&
      data?.canEdit === true &&
      !data.historyOnly &&
      !data.product?.archived_at &&
      !data.product?.blocked_at);
  return {
    product,
    query,
    name: data?.product?.product?.name ?? chosen?.name,
    offer,
    isPriceable: !!offer && !offer.hidden_by_operations && isOnSale,
  };
}

export type PricedGoods = ReturnType<typeof usePricedGoods>;
