import { statedOf } from '../../samples/offerFacts';
import { isCarried } from './isCarried';
import type { Sale } from './marketplace';

/** Goods without packing, which are neither new nor used. */
const LOOSE = [
  'farm-produce',
  'fresh-produce-fruits-vegetables',
  'meat-poultry-fish',
  'cement-sand--sand',
  'cement-sand--bricks-and-blocks',
];

/** Whether something is new or used; null if that says nothing, as for a meal, a goat or a repair. */
export function conditionOf({ product, offer, meal }: Sale) {
  const isLoose = LOOSE.some((category) => product.categoryId.startsWith(category));
  if (meal || isLoose || !isCarried({ productId: product.id })) return null;
  return statedOf({ productId: product.id, offerId: offer.id }).condition;
}
