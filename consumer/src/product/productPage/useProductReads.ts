import { useNetworkStatus } from '@marevo/ui';
import { keepPreviousData, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useRef } from 'react';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { isTransportFailure } from '../../search/discoveryAnswer';
import { merchantProfileQuery } from '../../shared/merchantProfile';
import { listingImagesQuery } from '../listingImages';
import { listingVariantsQuery } from '../offerDetails/listingVariants';
import { offerTypeQuery } from '../offerType/offerTypeQuery';
import { productDetailQuery } from '../productDetailQuery';
import { productView } from './productView';

/** The product, and the shop that the page may be limited to. */
export function useProductReads({
  productId,
  merchantId = '',
  merchantProductId = '',
  presentation,
}: ConsumerRouteParams['ProductDetail']) {
  const { online } = useNetworkStatus();
  // The last size or colour stays until the next one has been read.
  const product = useQuery({ ...productDetailQuery(productId), placeholderData: keepPreviousData });
  const shop = useQuery({ ...merchantProfileQuery(merchantId), enabled: merchantId !== '' });
  useOfferAhead(merchantProductId);
  useReadOnReconnect(productId, online);
  return {
    online,
    /** The product that the page is about. */
    shownId: product.isPlaceholderData ? product.data?.product.product_id : productId,
    view: productView({ online, product, shop: merchantId ? shop : undefined, presentation }),
    /** The connection is gone, or the query cache waits for it. */
    isWaiting: !online || product.isPaused,
    isReading: product.isFetching,
    readProduct: () => void product.refetch({ cancelRefetch: false }),
    readShop: () => void shop.refetch({ cancelRefetch: false }),
  };
}

/** If the offer is known before its product, reads at once all that "Add to cart" and the photos wait for. */
function useOfferAhead(offerId: string): void {
  const ahead = { enabled: offerId !== '', notifyOnChangeProps: [] };
  useQuery({ ...offerTypeQuery(offerId), ...ahead });
  useQuery({ ...listingImagesQuery(offerId), ...ahead });
  useQuery({ ...listingVariantsQuery(offerId), ...ahead });
}

/** Asks again when the phone is back online, unless the server itself has refused the product. */
function useReadOnReconnect(productId: string, online: boolean): void {
  const queries = useQueryClient();
  const wasOnline = useRef(online);
  useEffect(() => {
    const isBack = online && !wasOnline.current;
    wasOnline.current = online;
    if (!isBack) return;
    const { queryKey } = productDetailQuery(productId);
    const error = queries.getQueryState(queryKey)?.error;
    if (error && !isTransportFailure(error)) return;
    void queries.refetchQueries({ queryKey, exact: true }, { cancelRefetch: false });
  }, [online, productId, queries]);
}
