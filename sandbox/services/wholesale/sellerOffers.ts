/*
 * Keeps the wholesale terms of a shop's products next to its ordinary goods. A product and its
 * wholesale offer are matched by shop and product, and both draw on one stock: the offer computes
 * its own from the shelf. saveOffer reads and checks all typed values through priceIn and countIn
 * before it writes, and a version number keeps two editors from overwriting each other.
 */
import { type WholesaleOffer, wholesaleOffersIn } from '../../records/wholesaleOffer';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { photoOf } from '../shopping/goods';
import { type Sale, salesIn } from '../shopping/marketplace';
import { money } from './offers';

/** The goods of a shop, as it keeps them for its own customers. */
export const goodsOf = (world: World, shopId: string) => salesIn(world).filter(({ shop }) => shop.id === shopId);

export function goodsById(world: World, shopId: string, id: unknown): Sale {
  const found = goodsOf(world, shopId).find(({ offer }) => offer.id === id);
  if (!found) throw new Refusal(404, 'This product is not in your store.');
  return found;
}

/**
 * Both ids have to match, because several shops may sell the same product.
 */
export const wholesaleOfferOf = (world: World, { product, shop }: Sale) =>
  wholesaleOffersIn(world).find((one) => one.shopId === shop.id && one.productId === product.id);

/**
 * The version goes out with the terms so that the client can send it back as expected_version when
 * it saves.
 */
export const offerTerms = (offer: WholesaleOffer) => ({
  wholesale_offer_id: offer.id,
  unit_price: money(offer.price),
  min_order_quantity: offer.minimum,
  order_multiple: offer.multiple,
  trade_unit: offer.tradeUnit,
  units_per_trade_unit: offer.pieces,
  tiers: offer.tiers.map(({ from, price }) => ({ min_quantity: from, unit_price: money(price) })),
  visibility: offer.isPrivate ? 'RELATIONSHIP_ONLY' : 'ALL_BUYERS',
  enabled: offer.enabled,
  version: offer.version,
  hidden_by_operations: null,
});

export function listingRow(world: World, sale: Sale) {
  const { product, offer } = sale;
  const terms = wholesaleOfferOf(world, sale);
  return {
    merchant_product_id: offer.id,
    name: product.name,
    photo_url: photoOf(product),
    physical: true,
    stock_tracked: true,
    available_stock: offer.stock,
    can_offer: true,
    offer: terms ? offerTerms(terms) : null,
  };
}

/**
 * Digits with at most two decimals: "1500.5" passes, while "1,500", "-5" and "1e3" don't.
 */
const PRICE = /^\d+(\.\d{1,2})?$/;

/**
 * Text that isn't a price becomes 0 and so meets the same refusal as a typed zero. The upper limit
 * itself is refused too.
 */
export function priceIn(value: unknown): number {
  const price = PRICE.test(text(value)) ? Number(text(value)) : 0;
  if (price <= 0 || price >= 1e12) throw new Refusal(422, 'Enter a price above zero.');
  return price;
}

/** The whole number that was typed, or the usual one if nothing was typed. */
function countIn(value: unknown, usual: number | null): number | null {
  if (value === null || value === undefined || value === '') return usual;
  // Both 12 and "12" are accepted. "1.5" and "abc" become 0 and are refused like a typed 0, so the
  // usual value stands in only for an empty field.
  const count = /^\d+$/.test(String(value)) ? Number(value) : 0;
  if (count < 1 || count > 2_147_483_647) throw new Refusal(422, 'Enter a whole number of 1 or more.');
  return count;
}

/** Saves the wholesale terms of a product. They are checked as a whole before anything changes. */
export function saveOffer(world: World, sale: Sale, body: Record<string, unknown>): WholesaleOffer {
  const { product, shop, offer: shelf } = sale;
  const known = wholesaleOfferOf(world, sale);
  // A first save must expect no version, and a later one must name the current version. This also
  // stops two first saves from making two offers.
  if ((known?.version ?? null) !== (body.expected_version ?? null)) {
    throw new Refusal(409, 'Somebody else has changed this offer. Check it again.');
  }
  const price = priceIn(body.unit_price);
  const tiers = (Array.isArray(body.tiers) ? body.tiers : [])
    .map(record)
    .map((tier) => ({ from: countIn(tier.min_quantity, 0) ?? 0, price: priceIn(tier.unit_price) }))
    .sort((one, other) => one.from - other.from);
  // After sorting, each quantity must be above the one before it, and the first above 1, since the
  // base price covers a single unit. Tiers from 10 and 10 are refused, and so is a tier without a
  // quantity, which reads as 0.
  const isFalling = tiers.every((tier, place) => tier.from > (tiers[place - 1]?.from ?? 1));
  // Each price must be below the one before it, starting from the base: 1000, then 900 and 850
  // passes, but 900 twice doesn't. Only an enabled offer has to meet this, so a disabled one can
  // be saved without it.
  const isCheaper = tiers.every((tier, place) => tier.price < (tiers[place - 1]?.price ?? price));
  if (!isFalling || tiers.length > 20) throw new Refusal(422, 'Use a different quantity for each price.');
  if (body.enabled === true && !isCheaper) {
    throw new Refusal(422, 'Each bigger order must have a lower price for one.');
  }
  const pieces = countIn(body.units_per_trade_unit, null);
  const tradeUnit = text(body.trade_unit) || null;
  // A pack of several pieces needs a name for its unit; single pieces can do without one.
  if (!tradeUnit && (pieces ?? 1) > 1) throw new Refusal(422, 'Choose how you sell this product.');
  const terms = {
    price,
    tiers,
    pieces,
    tradeUnit,
    minimum: countIn(body.min_order_quantity, 1) ?? 1,
    multiple: countIn(body.order_multiple, null),
    enabled: body.enabled === true,
    isPrivate: body.visibility === 'RELATIONSHIP_ONLY',
  };
  // The existing object is changed rather than replaced, so its stock accessors and its id stay as
  // they were.
  if (known) return Object.assign(known, terms, { version: known.version + 1 });
  const added: WholesaleOffer = {
    id: `bulk-${product.id}--${shop.id}`,
    productId: product.id,
    shopId: shop.id,
    name: product.name,
    categoryId: product.categoryId,
    pack: null,
    part: null,
    packFacts: null,
    version: 1,
    // What stands on the shelf. The getter and the setter come before the terms: compiled behind a spread, they would
    // become a mere value.
    get stock() {
      // With 50 pieces on the shelf and 12 to a pack, this gives 4. The pack size is read at each
      // call, so new terms change the count at once.
      return Math.floor(shelf.stock / (this.pieces ?? 1));
    },
    // Only the difference is passed on to the shelf. Going from 4 packs of 12 to 3 takes 12 pieces
    // off 50 and leaves 38, which is 3 packs and 2 loose pieces.
    set stock(units) {
      // Loose pieces, which fill no pack, stay on the shelf.
      shelf.stock += (units - this.stock) * (this.pieces ?? 1);
    },
    ...terms,
  };
  wholesaleOffersIn(world).push(added);
  return added;
}
