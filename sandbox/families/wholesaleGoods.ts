import { regularShopsIn } from '../records/regularShop';
import type { WholesaleOffer } from '../records/wholesaleOffer';
import { categoryTree, soldIn } from '../samples/categories';
import type { Family } from '../server/Family';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { buyerRoutes } from '../services/wholesale/buyerRoutes';
import { farmCategories, farmGoods, farmSuppliers, isFarmOffer } from '../services/wholesale/farmBuying';
import {
  buyerCity,
  money,
  offerById,
  offersFor,
  pageAt,
  photoOf,
  priceAt,
  quantityProblem,
  SHOP_MINIMUM,
  shopView,
  specialPrice,
} from '../services/wholesale/offers';

const HEALTH = soldInTree('HEALTH');

interface Node {
  id: string;
  name: string;
  category_ids: string[];
  children: Node[];
}

function soldInTree(vertical: string): string[] {
  return ((categoryTree('B2C', vertical) ?? []) as Node[]).flatMap((node) => node.category_ids);
}

const isOfTree = (offer: WholesaleOffer, presentation?: string) =>
  HEALTH.includes(offer.categoryId) === (presentation === 'HEALTH') && !isFarmOffer(offer);

/** The way from a root down to the category. */
function wayTo(id: string, nodes: Node[]): Node[] {
  for (const node of nodes) {
    if (node.id === id) return [node];
    const below = wayTo(id, node.children);
    if (below.length > 0) return [node, ...below];
  }
  return [];
}

const treeOf = (presentation?: string) =>
  (presentation === 'HEALTH' ? categoryTree('B2C', 'HEALTH') : categoryTree('B2B', 'SHOP')) as Node[];

const row = (offer: WholesaleOffer) => ({
  wholesale_offer_id: offer.id,
  merchant_product_id: `stock-${offer.id}`,
  name: offer.name,
  photo_url: photoOf(offer),
  price_at_minimum: {
    unit_price: money(priceAt(offer, offer.minimum)),
    quantity: offer.minimum,
    source: 'STANDARD',
  },
  standard_unit_price: money(offer.price),
  price_per: offer.tradeUnit?.toLowerCase() ?? 'item',
  trade_unit: offer.tradeUnit,
  units_per_trade_unit: offer.pieces,
  minimum_valid_quantity: offer.minimum,
  pack: offer.pack,
  part_details: offer.part,
  stock_sufficient_for_minimum: offer.stock >= offer.minimum,
  available_trade_units: offer.stock,
  wholesaler: shopView(offer.shopId),
});

/** What the business and this shop are to each other. */
function statusWith(world: World, businessId: string, shopId: string) {
  const known = regularShopsIn(world).find((one) => one.businessId === businessId && one.shopId === shopId);
  return known ? { status: known.status } : null;
}

function yourPrice(world: World, businessId: string, offer: WholesaleOffer) {
  const own = specialPrice(world, businessId, offer);
  return own ? { unit_price: money(own.price), valid_until: own.until } : null;
}

const SORTS: Record<string, (one: WholesaleOffer, other: WholesaleOffer) => number> = {
  price_asc: (one, other) => one.price - other.price,
  price_desc: (one, other) => other.price - one.price,
  name: (one, other) => one.name.localeCompare(other.name),
};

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
      const found = [...new Set(offers.map(({ shopId }) => shopId))]
        .map((shopId) => ({
          ...shopView(shopId),
          sponsored: shopId === 'kasozi',
          relationship: null,
          products: offers.filter((one) => one.shopId === shopId).length,
          free_delivery_offered: shopId === 'owino',
        }))
        .filter(({ business_name }) => business_name.toLowerCase().includes((query.q ?? '').toLowerCase()));
      const { page, next_offset } = pageAt(found, query);
      return { buyer_city: buyerCity(world, businessId), wholesalers: page, next_offset };
    },

    'GET /wholesalers/categories': (call, buyer) => {
      const { world, query } = call;
      const { businessId } = buyer;
      if (query.presentation === 'FARM') return farmCategories(call, buyer);
      const scope = query.scope === 'local' ? 'local' : 'all';
      const offers = offersFor(world, businessId, { scope });
      const counted = (node: Node) => ({
        ...node,
        offer_count: offers.filter(({ categoryId }) => node.category_ids.includes(categoryId)).length,
      });
      const roots = treeOf(query.presentation);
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
      const inCategory = query.categoryId ? soldIn(query.categoryId) : null;
      const offers = offersFor(world, businessId, { words: query.q }).filter(
        ({ shopId, categoryId }) => shopId === shop && (!inCategory || inCategory.includes(categoryId)),
      );
      const { page, next_offset } = pageAt(offers, query);
      const wholesaler = shopView(shop);
      const delivers = shop === 'owino';
      return {
        wholesaler: {
          ...wholesaler,
          pays_marevo_delivery: false,
          free_delivery: delivers
            ? {
                available_to_you: wholesaler.city === buyerCity(world, businessId),
                min_order_value: money(200_000),
                cities: [{ name: wholesaler.city }],
                pudo_stations: [],
                terms: 'Orders before noon come the same day.',
              }
            : null,
          selling_terms: 'Goods go back only on the day of their delivery.',
        },
        relationship: statusWith(world, businessId, shop),
        products: page.map((offer) => ({
          ...row(offer),
          your_price: yourPrice(world, businessId, offer),
          available_stock: offer.stock,
          order_multiple: offer.multiple,
        })),
        next_offset,
      };
    },

    'GET /wholesalers/offers/:id': ({ world, params, query }, { businessId }) => {
      const offer = offerById(world, params.id);
      const quantity = query.quantity ? Number(query.quantity) : offer.minimum;
      if (!Number.isSafeInteger(quantity) || quantity < 1) throw new Refusal(400, 'Enter a whole number.');
      const problem = quantityProblem(offer, quantity);
      if (query.quantity && problem) throw new Refusal(422, problem);
      const own = specialPrice(world, businessId, offer);
      const unitPrice = own?.price ?? priceAt(offer, quantity);
      const next = own ? undefined : offer.tiers.find(({ from }) => from > quantity);
      return {
        offer: { ...row(offer), product_id: offer.productId, order_multiple: offer.multiple },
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
          ...shopView(offer.shopId),
          selling_terms: null,
          relationship: statusWith(world, businessId, offer.shopId),
        },
        product: {
          gallery: [{ url: photoOf(offer) }],
          brand: null,
          description: `${offer.name}, sold by the ${offer.tradeUnit?.toLowerCase() ?? 'piece'}.`,
          category_path: wayTo(offer.categoryId, treeOf(HEALTH.includes(offer.categoryId) ? 'HEALTH' : undefined)),
          part_details: offer.part,
          health_details: offer.packFacts && { facts: offer.packFacts },
        },
      };
    },

    'GET /sectors/offers': (call, buyer) => {
      const { world, query } = call;
      const { businessId } = buyer;
      if (query.presentation === 'FARM') return farmGoods(call, buyer);
      const { q, scope, categoryId, productId, presentation, tradeUnit, maxMoq, maxPrice, sort = '' } = query;
      const sold = categoryId ? soldIn(categoryId) : null;
      const found = offersFor(world, businessId, { words: q, scope }).filter(
        (offer) =>
          (!sold || sold.includes(offer.categoryId)) &&
          (productId ? offer.productId === productId : isOfTree(offer, presentation)) &&
          (!tradeUnit || offer.tradeUnit === tradeUnit) &&
          atMost(maxMoq, offer.minimum) &&
          atMost(maxPrice, offer.price),
      );
      const { page, next_offset } = pageAt(found.sort(SORTS[sort] ?? (() => 0)), query);
      return { offers: page.map(row), next_offset };
    },

    'GET /compare': ({ world, query }, { businessId }) => {
      const quantity = Number(query.quantity);
      const found = offersFor(world, businessId, { words: query.product_id ? '' : query.q }).filter(
        ({ productId }) => !query.product_id || productId === query.product_id,
      );
      const { page, next_offset } = pageAt(found, query);
      return {
        offers: page.map((offer) => {
          const unitPrice = priceAt(offer, quantity);
          const { business_name, area, city, min_order_value } = shopView(offer.shopId);
          return {
            wholesale_offer_id: offer.id,
            product_name: offer.name,
            photo_url: photoOf(offer),
            wholesaler: business_name,
            area,
            city,
            trade_unit: offer.tradeUnit,
            units_per_trade_unit: offer.pieces,
            pack: offer.pack,
            quantity_problem: quantityProblem(offer, quantity),
            unit_price: money(unitPrice),
            goods_total: money(unitPrice * quantity),
            private_price: false,
            in_stock: offer.stock,
            enough_stock: offer.stock >= quantity,
            meets_shop_minimum: unitPrice * quantity >= (SHOP_MINIMUM[offer.shopId] ?? 0),
            min_order_value,
          };
        }),
        next_offset,
      };
    },

    'GET /relationships/mine': ({ world }, { businessId }) => ({
      relationships: regularShopsIn(world)
        .filter((one) => one.businessId === businessId)
        .map(({ id, shopId, status }) => {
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
