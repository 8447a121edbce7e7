import type { Cart, CartLine } from '../../records/cart';
import type { Product } from '../../records/product';
import type { World } from '../../server/World';
import { cityOfWard } from './destinationCity';
import { isCarried } from './isCarried';
import { type Sale, saleOf } from './marketplace';

/** In kilograms: more than motorcycles carry. */
const HEAVY = 300;

/** A motorcycle carries only a few of these, however light they are. */
const LONG = 'iron-sheets-roofing--iron-sheets';
const FEW = 5;

const FRESH = ['dairy-eggs', 'bakery', 'fresh-produce', 'meat-poultry-fish'];

const kilogramsOf = ({ name }: Product): number => {
  const [, amount = 0, unit] = /(\d+) (kg|tonnes?)\b/.exec(name) ?? [];
  return Number(amount) * (unit === 'kg' ? 1 : 1_000);
};

type Goods = Sale & Pick<CartLine, 'quantity' | 'price'>;

/** The load that goods make for a delivery to this city. */
export function loadOf(goods: Goods[], city: string | undefined) {
  const carried = goods.filter(({ product }) => isCarried({ productId: product.id }));
  const kilograms = carried.reduce((sum, { product, quantity }) => sum + kilogramsOf(product) * quantity, 0);
  const longPieces = carried.reduce(
    (sum, { product, quantity }) => sum + (product.categoryId === LONG ? quantity : 0),
    0,
  );
  return {
    goods,
    city,
    shops: new Map(carried.map(({ shop }) => [shop.id, shop])),
    isLarge: carried.some(({ product }) => product.vertical === 'BUILD' || product.vertical === 'MOTORS'),
    kilograms,
    needsVehicle: kilograms > HEAVY || longPieces > FEW,
    isFresh: carried.some(({ product }) => FRESH.some((department) => product.categoryId.startsWith(department))),
    isInterCity: carried.some(({ shop }) => cityOfWard(shop.wardId) !== city),
  };
}

export type Load = ReturnType<typeof loadOf>;

export const cartLoad = (world: World, { lines }: Cart, city: string | undefined): Load =>
  loadOf(
    lines.map(({ offerId, quantity, price }) => ({ ...saleOf(world, offerId), quantity, price })),
    city,
  );

/** What is left of a load without the goods of these shops. */
export const loadWithout = ({ goods, city }: Load, shops: string[]): Load =>
  loadOf(
    goods.filter(({ shop }) => !shops.includes(shop.id)),
    city,
  );
