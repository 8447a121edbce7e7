/*
 * Reads an offer live before `changeCart` adds one more, and compares it with the card and the
 * cart. Meals are checked against the menu of their restaurant, goods against their product page,
 * their listing and its sizes. False is no error: the customer is led to the page of the offer
 * instead. A failed read rejects, except that of the sizes, which counts as having sizes.
 */
import type { ConsumerCart } from '../../api/calls/cart';
import { getListingOfferLive, getListingVariants } from '../../api/calls/listings';
import { getProductDetailLive } from '../../api/calls/products';
import { getRestaurantLive } from '../../api/calls/restaurants';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { effectivePrice } from '../../records/goods/merchantOffer';
import { hasChoices } from '../../records/goods/offerTypeRecord';
import { isOrderable } from '../../records/goods/productDetail';

/** Asks the server whether the offer still is what its card shows, and can join this cart without a question. */
export const isAsShown = (offer: DiscoveryOffer, cart: ConsumerCart): Promise<boolean> =>
  offer.kind === 'MEAL' ? isMealAsShown(offer, cart) : isGoodAsShown(offer, cart);

async function isMealAsShown({ storeRef, merchantProductId, price }: DiscoveryOffer, { items }: ConsumerCart) {
  if (!storeRef) return false;
  const { open_now, merchant_id, sections } = await getRestaurantLive(storeRef);
  const dish = sections
    .flatMap((section) => section.items)
    .find((one) => one.merchant_product_id === merchantProductId);
  // A dish with options, allergens, ingredients or a portion note never passes, whatever its
  // price. The server sends the price as text, so '12000' becomes 12000 before it is compared; a
  // card without a price never matches. An empty cart passes `every`, while one line of another
  // merchant fails it.
  return (
    open_now &&
    dish !== undefined &&
    !dish.sold_out &&
    dish.menu_price_valid &&
    dish.options.length === 0 &&
    !dish.allergens?.length &&
    !dish.ingredients?.length &&
    !dish.portion_note &&
    Number(dish.price) === price &&
    (items ?? []).every(({ isRestaurant, merchantId }) => isRestaurant && merchantId === merchant_id)
  );
}

async function isGoodAsShown({ productId, merchantProductId = '', price }: DiscoveryOffer, { items }: ConsumerCart) {
  if (!productId) return false;
  // A customer who has one in the cart has chosen a size already.
  const isChosen = items?.some(({ merchant_product_id }) => merchant_product_id === merchantProductId);
  // If the size is chosen already, `false` stands in for the third read and no request is made.
  const [page, type, hasSizes] = await Promise.all([
    getProductDetailLive(productId),
    getListingOfferLive(merchantProductId),
    !isChosen && comesInSizes(merchantProductId),
  ]);
  const offer = page.merchants?.find((one) => one.merchant_product_id === merchantProductId);
  const details = page.offer_details?.[merchantProductId];
  // Holds the first truthy value, not always a boolean, so use it only negated.
  const asksForMore =
    page.health_detail ||
    page.build_purchase ||
    page.product.requires_license ||
    details?.facts?.motors_compatibility ||
    details?.facts?.prepared_food ||
    hasSizes ||
    hasChoices(type);
  // The price for this comparison is the effective one: a card at 24000 fails once a campaign
  // sells single pieces at 20000. A missing `type` fails as well, since it is not 'PHYSICAL'.
  return (
    offer !== undefined &&
    isOrderable(offer, details) &&
    !asksForMore &&
    type?.product_type === 'PHYSICAL' &&
    Number(effectivePrice(offer)) === price &&
    !items?.some(({ isRestaurant }) => isRestaurant)
  );
}

/** True also if the sizes can't be read: the customer is then led to the page of the offer. */
const comesInSizes = (merchantProductId: string): Promise<boolean> =>
  getListingVariants(merchantProductId).then(
    (answer) => (answer?.variants?.variants?.length ?? 0) > 1,
    () => true,
  );
