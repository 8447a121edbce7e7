import { statedOf } from '../../samples/offerFacts';
import { isCarried } from './isCarried';
import type { Sale } from './marketplace';

/** What has no packing is neither new nor used. */
const LOOSE = [
  'farm-produce',
  'fresh-produce-fruits-vegetables',
  'meat-poultry-fish',
  'cement-sand--sand',
  'cement-sand--bricks-and-blocks',
];

/** Whether something is new or used; nothing where that says nothing, as of a meal, a goat or a repair. */
export function conditionOf({ product, offer, meal }: Sale) {
  const isLoose = LOOSE.some((category) => product.categoryId.startsWith(category));
  if (meal || isLoose || !isCarried({ productId: product.id })) return null;
  return statedOf({ productId: product.id, offerId: offer.id }).condition;
}
