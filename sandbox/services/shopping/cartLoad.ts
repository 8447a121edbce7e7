import type { Cart } from '../../records/cart';
import { WARDS } from '../../records/places';
import type { Product } from '../../records/product';
import type { Shopper } from '../../records/shopper';
import type { World } from '../../server/World';
import { saleOf } from './marketplace';
import { isCarried } from './nonPhysicalItems';
import { cityOf } from './pickupPoints';

/** In kilograms: more than motorcycles carry. */
const HEAVY = 300;

const FRESH = ['dairy-eggs', 'bakery', 'fresh-produce', 'meat-poultry-fish'];

const kilogramsOf = ({ name }: Product): number => {
  const [, amount = 0, unit] = /(\d+) (kg|tonnes?)\b/.exec(name) ?? [];
  return Number(amount) * (unit === 'kg' ? 1 : 1_000);
};

/** What there is to bring of a cart. */
export function cartLoad(world: World, customer: Shopper, { lines }: Cart) {
  const goods = lines.map(({ offerId, quantity }) => ({ ...saleOf(world, offerId), quantity }));
  const carried = goods.filter(({ product }) => isCarried({ productId: product.id }));
  const kilograms = carried.reduce((sum, { product, quantity }) => sum + kilogramsOf(product) * quantity, 0);
  const cities = carried.map(({ shop }) => WARDS.find(({ id }) => id === shop.wardId)?.cityId);
  return {
    shops: new Map(carried.map(({ shop }) => [shop.id, shop])),
    isLarge: carried.some(({ product }) => product.vertical === 'BUILD' || product.vertical === 'MOTORS'),
    kilograms,
    isHeavy: kilograms > HEAVY,
    isFresh: carried.some(({ product }) => FRESH.some((department) => product.categoryId.startsWith(department))),
    isInterCity: cities.some((city) => city !== cityOf(customer)),
  };
}
