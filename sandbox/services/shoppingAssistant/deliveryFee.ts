import type { Shopper } from '../../records/shopper';
import { deliveryPrice, roadPrice } from '../shopping/deliveryPrices';
import { cityOfWard } from '../shopping/destinationCity';
import { isCarried } from '../shopping/isCarried';
import type { Sale } from '../shopping/marketplace';
import { cityOf } from '../shopping/pickupPoints';

/** What it costs to bring goods to a customer. Where nobody knows their town, no way between towns counts. */
export function deliveryFee(customer: Shopper, { product, shop }: Sale): number {
  if (!isCarried({ productId: product.id })) return 0;
  const town = cityOf(customer);
  const isInterCity = town !== undefined && cityOfWard(shop.wardId) !== town;
  return deliveryPrice({}) + roadPrice({ kilograms: 0, isInterCity });
}
