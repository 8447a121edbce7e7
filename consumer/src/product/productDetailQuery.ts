import { queryOptions } from '@tanstack/react-query';
import { getProductDetail } from '../api/calls/products';

/** Read again when the customer's area changes. */
export const productDetailQuery = (productId: string) =>
  queryOptions({ queryKey: ['product-detail', productId], queryFn: () => getProductDetail(productId), retry: false });
