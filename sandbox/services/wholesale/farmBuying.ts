/*
 * Answers a buyer's questions about farm goods: the category tree with offer counts, a page of
 * offers, and a page of the shops that sell them. SOLD, worked out once when the module loads,
 * holds the lowest categories of both farm trees, and farmOffers keeps only the offers filed under
 * one of them. The three answers start from that list, so private goods, the buyer's own shop and
 * the local scope follow the rules of offersFor. Each then narrows or counts the list in its own
 * way.
 */
import type { WholesaleOffer } from '../../records/wholesaleOffer';
import type { Row } from '../../samples/categories';
import { FARM, FARM_PRODUCE } from '../../samples/farmCategories';
import type { Call } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import type { Buyer } from './buyerRoutes';
import { buyerCity, money, offersFor, photoOf, shopView } from './offers';

const LIMIT = 24;

const ROOTS: Row[] = [...FARM, ...FARM_PRODUCE];

/**
 * A branch gives only the ids at its ends: a row "a" with children "b" and "c" yields "b" and "c",
 * not "a". A row without children yields its own id.
 */
const leaves = ([id, , children = []]: Row): string[] => (children.length > 0 ? children.flatMap(leaves) : [id]);

const SOLD = ROOTS.flatMap(leaves);

export const isFarmOffer = ({ categoryId }: WholesaleOffer): boolean => SOLD.includes(categoryId);

function find(id: string, rows: Row[] = ROOTS): Row | undefined {
  for (const row of rows) {
    // The empty list for a row without children matters: passing undefined would bring back the
    // default, ROOTS, and the search would never end.
    const found = row[0] === id ? row : find(id, row[2] ?? []);
    if (found) return found;
  }
  return undefined;
}

/** What each answer about farm goods repeats of the question. */
const identity = ({ world, query }: Call, { businessId, shownId }: Buyer) => ({
  presentation: 'FARM',
  buyer_merchant_id: shownId,
  scope: query.scope === 'local' ? 'local' : 'all',
  buyer_city: buyerCity(world, businessId),
});

const farmOffers = (world: World, businessId: string, search: { words?: string; scope?: string }) =>
  offersFor(world, businessId, search).filter(isFarmOffer);

function pageOf<Item>(items: Item[], offset: string | undefined) {
  const start = Number(offset ?? 0);
  const end = start + LIMIT;
  // With 30 items and no offset, the page holds the first 24 and next_offset is 24; at offset 24
  // it holds the last 6 and next_offset is null.
  return {
    page: items.slice(start, end),
    place: { offset: start, limit: LIMIT, total: items.length, next_offset: end < items.length ? end : null },
  };
}

export function farmCategories(call: Call, buyer: Buyer) {
  const { world, query } = call;
  const offers = farmOffers(world, buyer.businessId, { scope: query.scope });
  const row = query.ref ? find(query.ref) : undefined;
  // No ref means the top of the tree, while an unknown ref is refused.
  if (query.ref && !row) throw new Refusal(404, 'This category does not exist.');
  return {
    ...identity(call, buyer),
    node: row ? { id: row[0], name: row[1] } : null,
    children: (row ? (row[2] ?? []) : ROOTS)
      .map((child) => {
        const [id, name, below = []] = child;
        // Offers are filed under the lowest categories, so a branch counts those of all its
        // leaves. Children without offers are dropped afterwards.
        const covered = leaves(child);
        return {
          id,
          name,
          image_url: `/category-images/nodes/${covered[0]}.webp`,
          offer_count: offers.filter(({ categoryId }) => covered.includes(categoryId)).length,
          has_children: below.length > 0,
        };
      })
      .filter(({ offer_count }) => offer_count > 0),
  };
}

export function farmGoods(call: Call, buyer: Buyer) {
  const { world, query } = call;
  const { q, scope, categoryId, supplierId, offset } = query;
  const row = categoryId ? find(categoryId) : undefined;
  // An unknown category leaves row undefined and gives an empty page, not the 404 of
  // farmCategories.
  const found = farmOffers(world, buyer.businessId, { words: q, scope }).filter(
    (offer) =>
      (!categoryId || (row && leaves(row).includes(offer.categoryId))) && (!supplierId || offer.shopId === supplierId),
  );
  const { page, place } = pageOf(found, offset);
  return {
    ...identity(call, buyer),
    category_id: categoryId ?? null,
    supplier_id: supplierId ?? null,
    ...place,
    offers: page.map((offer) => {
      const { merchant_id, business_name, city } = shopView(offer.shopId);
      return {
        wholesale_offer_id: offer.id,
        name: offer.name,
        photo_url: photoOf(offer),
        standard_unit_price: money(offer.price),
        price_basis: 'STANDARD',
        price_per: offer.tradeUnit?.toLowerCase() ?? 'item',
        minimum_valid_quantity: offer.minimum,
        pack: offer.pieces ? { quantity: String(offer.pieces), unit: 'items' } : null,
        wholesaler: { merchant_id, business_name, city },
      };
    }),
  };
}

export function farmSuppliers(call: Call, buyer: Buyer) {
  const { world, query } = call;
  const offers = farmOffers(world, buyer.businessId, { scope: query.scope });
  const words = (query.q ?? '').toLowerCase();
  // The shops come from the offers, so one without visible farm goods is not listed. The words are
  // matched with the shop's name alone, which is why they are not passed to farmOffers.
  const found = [...new Set(offers.map(({ shopId }) => shopId))]
    .map((shopId) => {
      const { merchant_id, business_name, city, logo_url } = shopView(shopId);
      const products = offers.filter((one) => one.shopId === shopId).length;
      return { merchant_id, business_name, city, logo_url, products };
    })
    .filter(({ business_name }) => business_name.toLowerCase().includes(words));
  const { page, place } = pageOf(found, query.offset);
  return { ...identity(call, buyer), ...place, wholesalers: page };
}
