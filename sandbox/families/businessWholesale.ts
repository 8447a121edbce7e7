import { CITIES } from '../records/places';
import { regularShopsIn } from '../records/regularShop';
import { stockList, stockListsIn } from '../records/stockList';
import { soldIn } from '../samples/categories';
import type { Call, Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { businessRoutes, type Membership } from '../services/business/businessRoutes';
import { askToBuyFrom } from '../services/wholesale/askToBuyFrom';
import { offerCategories, wayTo } from '../services/wholesale/offerCategories';
import { offerById, offersFor, pageAt, shopView, wholesalerView } from '../services/wholesale/offers';
import { comparedOffer, offerRow, pricedOffer, statusWith } from '../services/wholesale/offerViews';
import {
  agreeToPrice,
  askForPrices,
  closeRequest,
  quotePrice,
  requestById,
  requestsOf,
  requestView,
} from '../services/wholesale/priceRequests';
import { listFor, listsOf, listView, setItem } from '../services/wholesale/stockLists';

const SEES = ['purchasing.view'];
const BUYS = ['purchasing.place'];

/** The offers that a business finds in the town it chose. */
const found = ({ world, query }: Call, { business }: Membership, words?: string) =>
  offersFor(world, business.id, { words, city: CITIES.find(({ id }) => id === query.city_id)?.name });

/** The status of the business's relationship with a shop, if it has one. */
const relationship = ({ world }: Call, { business }: Membership, shopId: string) =>
  statusWith(world, business.id, shopId)?.status;

const request = ({ world, params }: Call, { business }: Membership) =>
  requestById(world, { businessId: business.id }, params.request);

/** What a customer's business buys in bulk: the same goods, lists and prices as a merchant's. */
export const family: Family = {
  base: '/consumer/businesses/:business/wholesale',
  signedIn: businessRoutes({
    'GET /suppliers': {
      duties: SEES,
      work: (call, member) => {
        const offers = found(call, member);
        const name = (call.query.q ?? '').toLowerCase();
        const shops = [...new Set(offers.map(({ shopId }) => shopId))]
          .map((shopId) => ({
            ...wholesalerView(call.world, shopId),
            products: offers.filter((one) => one.shopId === shopId).length,
            sponsored: shopId === 'kasozi',
            relationship: relationship(call, member, shopId),
          }))
          .filter(({ business_name }) => business_name.toLowerCase().includes(name));
        const { page, next_offset } = pageAt(shops, call.query);
        return { wholesalers: page, next_offset };
      },
    },
    'GET /categories': {
      duties: SEES,
      work: (call, member) => {
        const { ref } = call.query;
        const offers = found(call, member);
        const node = ref ? wayTo(ref, offerCategories()).at(-1) : undefined;
        if (ref && !node) throw new Refusal(404, 'This category does not exist.');
        return {
          children: (node?.children ?? offerCategories())
            .map(({ id, name, image_category_id, category_ids, children }) => ({
              id,
              name,
              image_url: `/category-images/nodes/${image_category_id}.webp`,
              offer_count: offers.filter(({ categoryId }) => category_ids.includes(categoryId)).length,
              has_children: children.length > 0,
            }))
            .filter(({ offer_count }) => offer_count > 0),
        };
      },
    },
    'GET /offers': {
      duties: SEES,
      work: (call, member) => {
        const { q, categoryId, supplierId } = call.query;
        const sold = categoryId ? soldIn(categoryId) : null;
        const offers = found(call, member, q).filter(
          (offer) => (!sold || sold.includes(offer.categoryId)) && (!supplierId || offer.shopId === supplierId),
        );
        const { page, next_offset } = pageAt(offers, call.query);
        return { offers: page.map((offer) => offerRow(call.world, member.business.id, offer)), next_offset };
      },
    },
    'GET /offers/:offer': {
      duties: SEES,
      work: (call, member) => {
        const { world, params, query } = call;
        const offer = offerById(world, params.offer);
        const { quote, supplier, ...priced } = pricedOffer(world, member.business.id, offer, query.quantity);
        return {
          ...priced,
          quote: { ...quote, trade_unit: offer.tradeUnit ?? 'item' },
          supplier: { ...supplier, relationship: relationship(call, member, offer.shopId) },
        };
      },
    },
    'GET /compare': {
      duties: SEES,
      work: (call, member) => {
        const { page, next_offset } = pageAt(found(call, member, call.query.q), call.query);
        const quantity = Number(call.query.quantity);
        return {
          offers: page.map((offer) => comparedOffer(call.world, member.business.id, offer, quantity)),
          next_offset,
        };
      },
    },

    'GET /lists': {
      duties: SEES,
      work: ({ world }, { business }) => ({
        lists: listsOf(world, business.id).map((list) => listView(world, list)),
      }),
    },
    'POST /lists': {
      duties: BUYS,
      work: ({ world, body }, { business }) => {
        const list = stockList({ businessId: business.id, name: listName(body.name) });
        stockListsIn(world).push(list);
        return { list_id: list.id };
      },
    },
    'POST /lists/:list': {
      duties: BUYS,
      work: ({ world, params, body }, { business }) => {
        const list = listFor(world, business.id, params.list);
        const all = stockListsIn(world);
        if (body.remove === true) all.splice(all.indexOf(list), 1);
        else list.name = listName(body.name);
        return {};
      },
    },
    'PUT /lists/:list/items': {
      duties: BUYS,
      work: ({ world, params, body }, { business }) => {
        setItem(world, listFor(world, business.id, params.list), body);
        return {};
      },
    },

    'GET /relationships': {
      duties: SEES,
      work: ({ world }, { business }) => ({
        relationships: regularShopsIn(world)
          .filter(({ businessId }) => businessId === business.id)
          .map(({ id, shopId, status, freeDelivery }) => ({
            relationship_id: id,
            wholesaler: shopView(shopId).business_name,
            status,
            free_delivery_enabled: freeDelivery,
          })),
      }),
    },
    'POST /relationships/:shop': {
      duties: BUYS,
      work: ({ world, params }, { business }) => ({
        relationship_id: askToBuyFrom(world, business.id, params.shop).id,
      }),
    },

    'GET /rfqs': {
      duties: SEES,
      work: ({ world }, { business }) => ({
        rfqs: requestsOf(world, { businessId: business.id }).map((one) => requestView(world, one, 'BUYER')),
      }),
    },
    'POST /rfqs': {
      duties: BUYS,
      work: ({ world, body }, { business }) => {
        const lines = (Array.isArray(body.lines) ? body.lines : []).map(record).map((line) => ({
          offerId: offerById(world, line.wholesale_offer_id).id,
          quantity: Number(line.quantity),
        }));
        const isWhole = lines.every(({ quantity }) => Number.isSafeInteger(quantity) && quantity > 0);
        if (lines.length === 0 || lines.length > 100 || !isWhole) throw new Refusal(400, 'Say what you want to buy.');
        return { created: askForPrices(world, business.id, lines).map(({ id }) => id) };
      },
    },
    'POST /rfqs/:request/counter': {
      duties: BUYS,
      work: (call, member) => {
        quotePrice(call.world, request(call, member), 'BUYER', call.body);
        return {};
      },
    },
    'POST /rfqs/:request/accept': {
      duties: BUYS,
      work: (call, member) => {
        agreeToPrice(call.world, request(call, member), 'BUYER', call.body);
        return {};
      },
    },
    'POST /rfqs/:request/withdraw': {
      duties: BUYS,
      work: (call, member) => {
        closeRequest(request(call, member), 'WITHDRAWN', call.body);
        return {};
      },
    },
  }),
};

function listName(value: unknown): string {
  const name = text(value);
  if (name.length < 2) throw new Refusal(400, 'Name the list.');
  return name;
}
