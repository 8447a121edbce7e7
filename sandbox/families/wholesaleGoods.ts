/*
 * Answers a buyer's search for wholesale goods: shops, categories, one shop's catalogue, single
 * offers and comparisons. The lists of goods start from offersFor with the buyer's businessId, are
 * narrowed by the query and cut by pageAt, so rows with prices are built only for the page that is
 * sent. Farm goods have their own path: with the presentation FARM, the routes for shops,
 * categories and offers hand the whole call to the farm helpers.
 */
import { regularShopsIn } from '../records/regularShop';
import type { WholesaleOffer } from '../records/wholesaleOffer';
import { wholesaleProfilesIn } from '../records/wholesaleProfile';
import { soldIn } from '../samples/categories';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { buyerRoutes } from '../services/wholesale/buyerRoutes';
import { farmCategories, farmGoods, farmSuppliers, isFarmOffer } from '../services/wholesale/farmBuying';
import { freeDeliveryOf, freeDeliveryView } from '../services/wholesale/freeDelivery';
import { isHealthCategory, type OfferCategory, offerCategories, wayTo } from '../services/wholesale/offerCategories';
import {
  buyerCity,
  money,
  offerById,
  offersFor,
  pageAt,
  shopView,
  specialPrice,
  wholesalerView,
} from '../services/wholesale/offers';
import { comparedOffer, offerRow, pricedOffer, statusWith } from '../services/wholesale/offerViews';

/**
 * Keeps health goods and other goods apart. With HEALTH only health categories pass, and without
 * it only the rest: a health offer then compares true with false and is left out. Farm offers pass
 * in neither case.
 */
const isOfTree = (offer: WholesaleOffer, presentation?: string) =>
  isHealthCategory(offer.categoryId) === (presentation === 'HEALTH') && !isFarmOffer(offer);

/**
 * Null means that this business has no special price for the offer, so the client can tell that
 * apart from a price that happens to equal the usual one.
 */
function yourPrice(world: World, businessId: string, offer: WholesaleOffer) {
  const own = specialPrice(world, businessId, offer);
  return own ? { unit_price: money(own.price), valid_until: own.until } : null;
}

const SORTS: Record<string, (one: WholesaleOffer, other: WholesaleOffer) => number> = {
  price_asc: (one, other) => one.price - other.price,
  price_desc: (one, other) => other.price - one.price,
  name: (one, other) => one.name.localeCompare(other.name),
};

/**
 * A missing limit lets each value through. The limit is query text, so "50" admits 50 and refuses
 * 51, while text that is no number becomes NaN and refuses every value.
 */
const atMost = (limit: string | undefined, value: number) => !limit || value <= Number(limit);

/** Finding wholesale goods and their shops. */
export const family: Family = {
  base: '',
  signedIn: buyerRoutes({
    'GET /wholesalers': (call, buyer) => {
      const { world, query } = call;
      const { businessId } = buyer;
      if (query.presentation === 'FARM') return farmSuppliers(call, buyer);
      const offers = offersFor(world, businessId, { scope: query.scope }).filter((offer) => !isFarmOffer(offer));
      // Shops are found through their offers, so one without an offer for this buyer is not
      // listed. The Set keeps each shop once, in the order of first appearance: three offers of
      // one shop give one row with 3 products.
      const found = [...new Set(offers.map(({ shopId }) => shopId))]
        .map((shopId) => ({
          ...wholesalerView(world, shopId),
          sponsored: shopId === 'kasozi',
          relationship: statusWith(world, businessId, shopId)?.status ?? null,
          products: offers.filter((one) => one.shopId === shopId).length,
          free_delivery_offered: freeDeliveryOf(world, shopId) !== undefined,
        }))
        .filter(({ business_name }) => business_name.toLowerCase().includes((query.q ?? '').toLowerCase()));
      const { page, next_offset } = pageAt(found, query);
      return { buyer_city: buyerCity(world, businessId), wholesalers: page, next_offset };
    },

    'GET /wholesalers/categories': (call, buyer) => {
      const { world, query } = call;
      const { businessId } = buyer;
      if (query.presentation === 'FARM') return farmCategories(call, buyer);
      // Any scope other than local is read as all, and the value used goes back in the answer.
      const scope = query.scope === 'local' ? 'local' : 'all';
      const offers = offersFor(world, businessId, { scope });
      // Counts come from the offers that this business gets in the chosen scope, so the same
      // category can show different numbers for local and all.
      const counted = (node: OfferCategory) => ({
        ...node,
        offer_count: offers.filter(({ categoryId }) => node.category_ids.includes(categoryId)).length,
      });
      const roots = offerCategories(query.presentation);
      // The way leads down to the category asked for, so its last step is the open node and the
      // whole of it is the breadcrumb. Without a ref the way is empty, node stays undefined and
      // the roots are shown. A ref that leads nowhere also leaves node undefined, which is why the
      // 404 tests both.
      const way = query.ref ? wayTo(query.ref, roots) : [];
      const node = way.at(-1);
      if (query.ref && !node) throw new Refusal(404, 'This category does not exist.');
      const children = node ? node.children : roots;
      return {
        children: children.map(counted),
        breadcrumb: way.map(({ id, name }) => ({ id, name })),
        node: node && { id: node.id, name: node.name, offer_count: counted(node).offer_count },
        leaf: children.length === 0,
        buyer_city: buyerCity(world, businessId),
        scope,
      };
    },

    'GET /wholesalers/:shop/catalogue': ({ world, params, query }, { businessId }) => {
      const { shop = '' } = params;
      // Null means that no category was asked for, and the filter below then skips the category
      // test. Otherwise soldIn gives the list of category ids that count as a match.
      const inCategory = query.categoryId ? soldIn(query.categoryId) : null;
      const offers = offersFor(world, businessId, { words: query.q }).filter(
        ({ shopId, categoryId }) => shopId === shop && (!inCategory || inCategory.includes(categoryId)),
      );
      const { page, next_offset } = pageAt(offers, query);
      return {
        wholesaler: {
          ...wholesalerView(world, shop),
          pays_marevo_delivery: wholesaleProfilesIn(world).get(shop)?.pays_marevo_delivery ?? false,
          free_delivery: freeDeliveryView(world, businessId, shop),
          selling_terms: 'Goods go back only on the day of their delivery.',
        },
        relationship: statusWith(world, businessId, shop),
        products: page.map((offer) => ({
          ...offerRow(world, businessId, offer),
          your_price: yourPrice(world, businessId, offer),
          available_stock: offer.stock,
          order_multiple: offer.multiple,
        })),
        next_offset,
      };
    },

    'GET /wholesalers/offers/:id': ({ world, params, query }, { businessId }) =>
      pricedOffer(world, businessId, offerById(world, params.id), query.quantity),

    'GET /sectors/offers': (call, buyer) => {
      const { world, query } = call;
      const { businessId } = buyer;
      if (query.presentation === 'FARM') return farmGoods(call, buyer);
      const { q, scope, categoryId, productId, presentation, tradeUnit, maxMoq, maxPrice, sort = '' } = query;
      const sold = categoryId ? soldIn(categoryId) : null;
      // A productId takes the place of the isOfTree test, so a search for one product also finds
      // it among health or farm goods. The other filters still apply.
      const found = offersFor(world, businessId, { words: q, scope }).filter(
        (offer) =>
          (!sold || sold.includes(offer.categoryId)) &&
          (productId ? offer.productId === productId : isOfTree(offer, presentation)) &&
          (!tradeUnit || offer.tradeUnit === tradeUnit) &&
          atMost(maxMoq, offer.minimum) &&
          atMost(maxPrice, offer.price),
      );
      // A sort name without an entry falls back to a comparison that returns 0, which leaves the
      // offers as offersFor gave them, since sort is stable. Sorting in place is harmless to other
      // readers, because filter has just made this array.
      const { page, next_offset } = pageAt(found.sort(SORTS[sort] ?? (() => 0)), query);
      return { offers: page.map((offer) => offerRow(world, businessId, offer)), next_offset };
    },

    'GET /compare': ({ world, query }, { businessId }) => {
      const quantity = Number(query.quantity);
      // With a product_id the words in q are not used, so offers of that product are compared even
      // if their names do not match the words.
      const found = offersFor(world, businessId, { words: query.product_id ? '' : query.q }).filter(
        ({ productId }) => !query.product_id || productId === query.product_id,
      );
      const { page, next_offset } = pageAt(found, query);
      return {
        offers: page.map((offer) => comparedOffer(world, businessId, offer, quantity)),
        next_offset,
      };
    },

    'GET /relationships/mine': ({ world }, { businessId }) => ({
      relationships: regularShopsIn(world)
        .filter((one) => one.businessId === businessId)
        .map(({ id, shopId, status }) => {
          // The name and pictures are read from the shop at each call, while the relationship
          // gives only its id, shop and status.
          const { business_name, logo_url, banner_url } = shopView(shopId);
          return {
            relationship_id: id,
            seller_merchant_id: shopId,
            wholesaler: business_name,
            logo_url,
            banner_url,
            status,
          };
        }),
    }),
  }),
};
