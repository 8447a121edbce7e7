/*
 * Counts a click on a sponsored offer, then opens the product page with the ids of the product and
 * the first merchant's offer.
 */
import { recordSponsoredClick } from '../api/calls/advertising';
import type { FoundProduct } from '../api/calls/search';
import type { ConsumerNavigation } from '../navigation/ConsumerScreen';
import type { ConsumerVerticalKey } from '../verticals/consumerVerticalContract';

/** Leads from a search to a product, with the offer that the search showed first. */
export function openFoundProduct(
  navigation: Pick<ConsumerNavigation, 'navigate'>,
  { product_id: productId, merchants: [offer] }: FoundProduct,
  presentation: ConsumerVerticalKey,
): void {
  if (offer?.sponsored && offer.paid_placement_id) recordSponsoredClick(offer.paid_placement_id);
  // Spreading false or undefined adds no key: without merchants, merchantProductId is absent, and
  // presentation goes along just for HEALTH and FARM.
  navigation.navigate('ProductDetail', {
    productId,
    ...((presentation === 'HEALTH' || presentation === 'FARM') && { presentation }),
    ...(offer && { merchantProductId: offer.merchant_product_id }),
  });
}
