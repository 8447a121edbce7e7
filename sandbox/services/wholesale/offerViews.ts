/*
 * Shapes wholesale offers for one business in three forms: a list row, a full page with a quote,
 * and a column in a comparison. Prices and quantity rules come from offers.ts, where a regular
 * buyer's special price goes before the tiers and the standard price. The full page builds on the
 * list row, so a field changed in offerRow changes there too. Only pricedOffer refuses a bad
 * quantity; the comparison reports the problem as a field.
 */
import { regularShopsIn } from '../../records/regularShop';
import type { WholesaleOffer } from '../../records/wholesaleOffer';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { isHealthCategory, offerCategories, wayTo } from './offerCategories';
import {
  money,
  photoOf,
  priceFor,
  quantityProblem,
  quantityRule,
  shopMinimum,
  specialPrice,
  wholesalerView,
} from './offers';

/** What the price is for, such as "bag of 20". */
function pricedUnit({ tradeUnit, pieces }: WholesaleOffer): string {
  // A trade unit "BAG" with 20 pieces reads "bag of 20", and without pieces just "bag".
  if (!tradeUnit) return 'item';
  return tradeUnit.toLowerCase() + (pieces ? ` of ${pieces}` : '');
}

/** An offer in a list, as this business sees it. */
export const offerRow = (world: World, businessId: string, offer: WholesaleOffer) => ({
  wholesale_offer_id: offer.id,
  merchant_product_id: `stock-${offer.id}`,
  name: offer.name,
  photo_url: photoOf(offer),
  price_at_minimum: {
    unit_price: money(priceFor(world, businessId, offer, offer.minimum)),
    quantity: offer.minimum,
    source: specialPrice(world, businessId, offer) ? 'NEGOTIATED' : 'STANDARD',
  },
  standard_unit_price: money(offer.price),
  price_per: pricedUnit(offer),
  trade_unit: offer.tradeUnit,
  units_per_trade_unit: offer.pieces,
  minimum_valid_quantity: offer.minimum,
  pack: offer.pack,
  part_details: offer.part,
  stock_sufficient_for_minimum: offer.stock >= offer.minimum,
  available_trade_units: offer.stock,
  wholesaler: wholesalerView(world, offer.shopId),
});

/** Whether the business is a regular buyer of this shop, or has asked to be one; null if neither. */
export function statusWith(world: World, businessId: string, shopId: string) {
  // Finds the relationship in any state, unlike relationshipOf, which sees only active ones. Use
  // this for showing the status, not for granting prices.
  const known = regularShopsIn(world).find((one) => one.businessId === businessId && one.shopId === shopId);
  return known ? { status: known.status } : null;
}

/** An offer with its price for a quantity, or for the smallest one if the caller names none. */
export function pricedOffer(world: World, businessId: string, offer: WholesaleOffer, wanted?: string) {
  // An empty string counts as no quantity, just like undefined.
  const quantity = wanted ? Number(wanted) : offer.minimum;
  // Stops "abc", "2.5" and "0" before they reach the price calculation.
  if (!Number.isSafeInteger(quantity) || quantity < 1) throw new Refusal(400, 'Enter a whole number.');
  const problem = quantityProblem(offer, quantity);
  // Only a quantity that the caller named is refused. The default minimum may exceed the stock,
  // and the page must still open then; offerRow tells that the stock is too small.
  if (wanted && problem) throw new Refusal(422, problem);
  const own = specialPrice(world, businessId, offer);
  const unitPrice = priceFor(world, businessId, offer, quantity);
  // A special price holds at every quantity, so no further tier is announced beside it. Otherwise
  // the first tier above the quantity is next, which needs tiers in ascending order of from, as
  // priceAt does too. With tiers from 10 and 50, a quantity of 12 pays the first and is shown the
  // second.
  const next = own ? undefined : offer.tiers.find(({ from }) => from > quantity);
  return {
    offer: { ...offerRow(world, businessId, offer), product_id: offer.productId, order_multiple: offer.multiple },
    quote: {
      quantity,
      unit_price: money(unitPrice),
      line_total: money(unitPrice * quantity),
      price_source: own ? 'NEGOTIATED' : unitPrice < offer.price ? 'TIER' : 'STANDARD',
      contained_units: offer.pieces && offer.pieces * quantity,
      next_tier: next && { min_quantity: next.from, unit_price: money(next.price) },
    },
    availability: { available_trade_units: offer.stock },
    supplier: {
      ...wholesalerView(world, offer.shopId),
      selling_terms: null,
      relationship: statusWith(world, businessId, offer.shopId)?.status ?? null,
    },
    product: {
      gallery: [{ url: photoOf(offer) }],
      brand: null,
      description: `${offer.name}, sold by the ${offer.tradeUnit?.toLowerCase() ?? 'piece'}.`,
      category_path: wayTo(
        offer.categoryId,
        offerCategories(isHealthCategory(offer.categoryId) ? 'HEALTH' : undefined),
      ),
      part_details: offer.part,
      health_details: offer.packFacts && { facts: offer.packFacts },
    },
  };
}

/** An offer beside others, at one quantity. */
export function comparedOffer(world: World, businessId: string, offer: WholesaleOffer, quantity: number) {
  // The price is worked out even for a quantity the shop would not sell, so that offers can stand
  // side by side. quantity_problem covers just the minimum and the multiple; stock is told apart
  // in enough_stock.
  const unitPrice = priceFor(world, businessId, offer, quantity);
  const { business_name, area, city, min_order_value } = wholesalerView(world, offer.shopId);
  return {
    wholesale_offer_id: offer.id,
    product_name: offer.name,
    photo_url: photoOf(offer),
    wholesaler: business_name,
    quantity,
    area,
    city,
    trade_unit: offer.tradeUnit,
    units_per_trade_unit: offer.pieces,
    pack: offer.pack,
    quantity_problem: quantityRule(offer, quantity),
    unit_price: money(unitPrice),
    goods_total: money(unitPrice * quantity),
    private_price: specialPrice(world, businessId, offer) !== undefined,
    in_stock: offer.stock,
    enough_stock: offer.stock >= quantity,
    meets_shop_minimum: unitPrice * quantity >= shopMinimum(world, offer.shopId),
    min_order_value,
  };
}
