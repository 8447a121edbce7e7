/*
 * Sorts and narrows sales, turns each into an entry of a list, and describes the filters that a
 * customer can set. The parameter names that filtersFor hands out are the keys that filtered
 * reads, so both must change together. Nothing here keeps state or changes the sales it is given.
 */
import { conditionOf } from './conditionOf';
import { campaignOf, cityOf, photoOf } from './goods';
import { canBeOrdered, isLiveAnimal } from './liveAnimals';
import type { Sale } from './marketplace';

function availabilityOf({ product, offer: { stock } }: Sale): string {
  // This comes before the stock, so an animal with ten in stock is still unavailable.
  if (isLiveAnimal(product)) return 'UNAVAILABLE';
  // Six left are in stock, five are already low, and zero is out.
  return stock > 5 ? 'IN_STOCK' : stock > 0 ? 'LOW_STOCK' : 'OUT_OF_STOCK';
}

/** Buyers of spare parts always ask whether one is new. On all other goods, only the used ones are marked. */
function conditionLabel(sale: Sale): string | undefined {
  const condition = conditionOf(sale);
  // Under MOTORS a new part keeps its label. A sale without a known condition has none anywhere.
  return condition?.value === 'NEW' && sale.product.vertical !== 'MOTORS' ? undefined : condition?.label;
}

/** An offer as it stands in a list of goods. */
export function listing(sale: Sale) {
  const { product, offer, shop } = sale;
  return {
    merchant_product_id: offer.id,
    product_id: product.id,
    name: product.name,
    price: String(offer.price),
    on_offer: offer.campaign !== undefined,
    regular_price: offer.campaign ? String(offer.campaign.priceBefore) : null,
    campaign: campaignOf(offer),
    merchant_name: shop.name,
    merchant_city: cityOf(sale)?.name,
    merchant_verified: true,
    photo_url: photoOf(product),
    availability: availabilityOf(sale),
    condition_label: conditionLabel(sale),
    rating: product.rating ?? { average: null, count: 0 },
  };
}

/**
 * Goods without a rating count as 0, so they come last under RATING.
 */
const rated = ({ product }: Sale) => product.rating?.average ?? 0;

/**
 * A comparison of 0 leaves two sales as they came, because sorting is stable. RELEVANCE therefore
 * keeps the order of its input, and so do equal prices or ratings.
 */
const ORDERS: Record<string, { label: string; compare: (a: Sale, b: Sale) => number }> = {
  RELEVANCE: { label: 'Best match', compare: () => 0 },
  PRICE_ASC: { label: 'Cheapest first', compare: (a, b) => a.offer.price - b.offer.price },
  PRICE_DESC: { label: 'Most expensive first', compare: (a, b) => b.offer.price - a.offer.price },
  RATING: { label: 'Highest rated', compare: (a, b) => rated(b) - rated(a) },
};

export const SORTS = Object.entries(ORDERS).map(([value, { label }]) => ({ value, label }));

/**
 * Sorting works in place, so it gets a copy. An unknown sort has no comparison and leaves the
 * order as it was.
 */
export const inOrder = (sales: Sale[], sort = 'RELEVANCE'): Sale[] => [...sales].sort(ORDERS[sort]?.compare);

type Chosen = Record<string, string | undefined>;

/** The goods left under the chosen filters. */
export function filtered(sales: Sale[], chosen: Chosen): Sale[] {
  const brands = chosen['attr.brand']?.split(',');
  // Only the text "true" turns this on. It then drops live animals as well as goods that are sold
  // out.
  const shown = chosen.in_stock === 'true' ? sales.filter(canBeOrdered) : sales;
  // Both price limits are inclusive: a price_min of 5000 keeps goods at 5,000. A filter that is
  // not set lets everything through.
  return shown.filter(
    ({ product, offer }) =>
      offer.price >= Number(chosen.price_min ?? 0) &&
      offer.price <= Number(chosen.price_max ?? Number.POSITIVE_INFINITY) &&
      (!brands || brands.includes(product.brand ?? '')) &&
      (product.rating?.average ?? 0) >= Number(chosen.ratingMin ?? 0),
  );
}

/** The filters that suit these goods. */
export function filtersFor(sales: Sale[]): object[] {
  // Without prices, the smallest would be Infinity and the largest -Infinity.
  if (sales.length === 0) return [];
  const prices = sales.map(({ offer }) => offer.price);
  const brands = [...new Set(sales.flatMap(({ product }) => product.brand ?? []))];
  // This counts offers, not products: one product sold by two shops adds two.
  const countOf = (brand: string) => sales.filter(({ product }) => product.brand === brand).length;
  const price = {
    key: 'price',
    label: 'Price',
    type: 'RANGE',
    param_min: 'price_min',
    param_max: 'price_max',
    min: Math.min(...prices),
    max: Math.max(...prices),
  };
  const brand = {
    key: 'brand',
    label: 'Brand',
    type: 'OPTIONS',
    param: 'attr.brand',
    options: brands.map((value) => ({ value, label: value, count: countOf(value) })),
  };
  const stock = { key: 'in_stock', label: 'In stock only', type: 'TOGGLE', param: 'in_stock' };
  const rating = {
    key: 'rating',
    label: 'Rating',
    type: 'OPTIONS_SINGLE',
    param: 'ratingMin',
    options: ['4', '3'].map((value) => ({ value, label: `${value} stars and up` })),
  };
  return [price, ...(brands.length > 0 ? [brand] : []), stock, rating];
}
