/*
 * Lists a shop's products for browsing and searching, either as goods in its store or as wholesale
 * offers. listed joins each product with its wholesale terms where needed and filters the result;
 * collectionPage then sorts it, cuts out one page and counts the matches per category. The list
 * name decides where price and status come from, so it is passed along to each step.
 */
import type { WholesaleOffer } from '../../records/wholesaleOffer';
import { categoriesBelow, leaves, type Row, soldIn } from '../../samples/categories';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { photoOf } from '../shopping/goods';
import { type Sale, shopById } from '../shopping/marketplace';
import { money } from './offers';
import { goodsOf, wholesaleOfferOf } from './sellerOffers';

/** One of a shop's products, in its list of goods or in its list of wholesale offers. */
export interface Listed extends Sale {
  /** Absent in the list of goods, and while the shop doesn't sell the product wholesale. */
  terms?: WholesaleOffer;
  /**
   * Null in the list of offers when the product has no wholesale terms yet.
   */
  price: number | null;
}

type Search = Record<string, string | null | undefined>;

const LISTS = ['STORE', 'OFFERS'];

/**
 * A product without wholesale terms counts as DISABLED, just like one whose offer is switched off.
 */
function statusOf({ terms, offer }: Listed, list: string): string {
  if (list === 'STORE') return offer.stock > 0 ? 'ON_SALE' : 'SOLD_OUT';
  return terms?.enabled ? 'ENABLED' : 'DISABLED';
}

/** What a shop has in one of its lists, as far as it fits the search. */
export function listed(world: World, shopId: string, list: string, { node, q, status }: Search): Listed[] {
  if (!LISTS.includes(list)) throw new Refusal(404, 'There is no such list.');
  const words = q?.trim().toLowerCase() ?? '';
  // Without a category this is undefined, which lets products of all categories through.
  const categories = node && soldIn(node);
  return goodsOf(world, shopId)
    .filter(({ product }) => !categories || categories.includes(product.categoryId))
    .filter(({ product }) => product.name.toLowerCase().includes(words))
    .map((sale): Listed => {
      // The status filter runs after this step because in the list of offers the status depends on
      // these terms.
      const terms = list === 'OFFERS' ? wholesaleOfferOf(world, sale) : undefined;
      return { ...sale, terms, price: list === 'STORE' ? sale.offer.price : (terms?.price ?? null) };
    })
    .filter((one) => !status || statusOf(one, list) === status);
}

const SORTS: Record<string, (one: Listed, other: Listed) => number> = {
  // A missing price sorts as zero: first when ascending, last when descending.
  name: (one, other) => one.product.name.localeCompare(other.product.name),
  'price-asc': (one, other) => (one.price ?? 0) - (other.price ?? 0),
  'price-desc': (one, other) => (other.price ?? 0) - (one.price ?? 0),
};

/**
 * Whole trade units are counted: 50 pieces in packs of 12 give 4. The store list carries no terms,
 * so there the same stock gives 50.
 */
function itemView(one: Listed, list: string) {
  const { product, offer, terms, price } = one;
  return {
    id: offer.id,
    name: product.name,
    image: photoOf(product),
    price: price === null ? null : money(price),
    status: statusOf(one, list),
    variant: Object.values(product.variant?.options ?? {}).join(', ') || null,
    availability: offer.stock > 0 ? null : 'UNAVAILABLE',
    tradeUnit: terms?.tradeUnit ?? null,
    unitsPerTradeUnit: terms?.pieces ?? null,
    availableSellingUnits: Math.floor(offer.stock / (terms?.pieces ?? 1)),
  };
}

/**
 * Searches depth first and returns the rows from the top category down to the wanted one, or an
 * empty list if the id isn't found.
 */
function pathTo(id: string, rows: Row[] = categoriesBelow()): Row[] {
  for (const row of rows) {
    // The wanted row ends the path, so its own children aren't searched.
    const below = row[0] === id ? [] : pathTo(id, row[2] ?? []);
    if (row[0] === id || below.length > 0) return [row, ...below];
  }
  return [];
}

/** One page of a list, and the categories through which it can be looked at. */
export function collectionPage(world: World, shopId: string, list: string, search: Search) {
  const { node, q, status, sort = 'newest', offset, limit } = search;
  // The total and the category counts cover all matches, not just the page. Sorting in place is
  // fine because listed returns a fresh array.
  const all = listed(world, shopId, list, search);
  // Paging starts at 0 with 24 items unless told otherwise. A sort name that isn't in SORTS, such
  // as the default "newest", keeps the sequence of the shop's goods.
  const start = Number(offset ?? 0);
  // Category tiles are for browsing, so a text search or a status filter hides them.
  const tiles = q || status ? [] : categoriesBelow(node ?? undefined);
  return {
    total: all.length,
    items: all
      .sort(SORTS[sort ?? ''] ?? (() => 0))
      .slice(start, start + Number(limit ?? 24))
      .map((one) => itemView(one, list)),
    tiles: tiles
      .map((row) => ({
        id: row[0],
        name: row[1],
        count: all.filter(({ product }) => leaves(row).includes(product.categoryId)).length,
        categoryImage: `/category-images/nodes/${leaves(row)[0]}.webp`,
      }))
      .filter(({ count }) => count > 0),
    canWrite: true,
    label: shopById(shopId).name,
    breadcrumb: node ? pathTo(node).map(([id, name]) => ({ id, name })) : [],
    historyOnly: false,
  };
}
