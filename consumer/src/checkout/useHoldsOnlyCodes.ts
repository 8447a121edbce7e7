import { useQueries, useQuery } from '@tanstack/react-query';
import type { ConsumerCart } from '../api/calls/cart';
import { isCodeQuery } from '../product/offerType/isCodeQuery';

/**
 * Whether the cart holds only codes, such as airtime. The pages of most offers have told that already. What is unknown
 * is read only if the checkout `asks`: one offer after the other, and none once something has to be brought.
 */
export function useHoldsOnlyCodes(cart: ConsumerCart | undefined, asks: boolean): boolean {
  const offerIds = [...new Set(cart?.items?.map(({ merchant_product_id }) => merchant_product_id))];
  const known = useQueries({ queries: offerIds.map((id) => ({ ...isCodeQuery(id), enabled: false })) });
  const [unknownId = ''] = offerIds.filter((_, at) => known[at]?.data === undefined);
  const isSomethingBrought = known.some(({ data }) => data === false);
  useQuery({ ...isCodeQuery(unknownId), enabled: asks && !isSomethingBrought && unknownId !== '' });
  return offerIds.length > 0 && unknownId === '' && !isSomethingBrought;
}
