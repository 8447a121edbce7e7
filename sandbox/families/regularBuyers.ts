import { newId } from '../records/newId';
import { type RegularShop, regularShop, regularShopsIn } from '../records/regularShop';
import { wholesaleOrdersIn } from '../records/wholesaleOrder';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { askToBuyFrom } from '../services/wholesale/askToBuyFrom';
import { memberRoutes, shopRoutes } from '../services/wholesale/buyerRoutes';
import { money, offerById } from '../services/wholesale/offers';
import { businessName } from '../services/wholesale/places';
import { priceIn } from '../services/wholesale/sellerOffers';

/** The status that each change gives a relationship, and those in which the change is possible. */
const CHANGES: Record<string, { from: RegularShop['status'][]; to: RegularShop['status'] }> = {
  approve: { from: ['REQUESTED'], to: 'ACTIVE' },
  decline: { from: ['REQUESTED'], to: 'ENDED' },
  suspend: { from: ['ACTIVE'], to: 'SUSPENDED' },
  reactivate: { from: ['SUSPENDED', 'ENDED'], to: 'ACTIVE' },
};

function buyerById(world: World, shopId: string, id: unknown): RegularShop {
  const found = regularShopsIn(world).find((one) => one.id === id && one.shopId === shopId);
  if (!found) throw new Refusal(404, 'This buyer does not exist.');
  return found;
}

const looks = { buyer_area: 'Kampala', logo_url: null, banner_url: null };

const view = (world: World, { id, businessId, status, freeDelivery, updatedAt, prices }: RegularShop) => ({
  relationship_id: id,
  buyer: businessName(world, businessId),
  ...looks,
  status,
  suspended_by_operations: null,
  free_delivery_enabled: freeDelivery,
  updated_at: updatedAt,
  negotiated_prices: prices.map((price) => {
    const offer = offerById(world, price.offerId);
    return {
      negotiated_price_id: price.id,
      wholesale_offer_id: offer.id,
      product: offer.name,
      unit_price: money(price.price),
      trade_unit: offer.tradeUnit,
      valid_from: price.from,
      valid_until: price.until,
      version: price.version,
    };
  }),
});

/** The businesses that buy from a shop again and again, and what they pay. */
export const family: Family = {
  base: '',
  signedIn: {
    ...shopRoutes({
      'GET /relationships': ({ world }, { shopId }) => {
        const known = regularShopsIn(world).filter((one) => one.shopId === shopId);
        const buyers = new Set(
          wholesaleOrdersIn(world)
            .filter((one) => one.shopId === shopId && one.lifecycle !== 'DRAFT')
            .map(({ businessId }) => businessId),
        );
        const strangers = [...buyers].filter((id) => !known.some(({ businessId }) => businessId === id));
        return {
          relationships: known.map((one) => view(world, one)),
          buyers_without_relationship: strangers.map((id) => ({
            merchant_id: id,
            business_name: businessName(world, id),
            ...looks,
          })),
        };
      },
      'POST /relationships': ({ world, body }, { shopId }) => {
        const businessId = text(body.buyer_merchant_id);
        const known = regularShopsIn(world).find((one) => one.shopId === shopId && one.businessId === businessId);
        if (known) throw new Refusal(409, 'This buyer is on your list already.');
        const added = regularShop({ businessId, shopId, status: 'ACTIVE', updatedAt: world.timeIn(0) });
        regularShopsIn(world).push(added);
        return view(world, added);
      },
      'PATCH /relationships/:id': ({ world, params, body }, { shopId }) => {
        const buyer = buyerById(world, shopId, params.id);
        if (buyer.updatedAt !== body.expected_updated_at) {
          throw new Refusal(409, 'This buyer has changed. Check it again.');
        }
        if (typeof body.free_delivery_enabled === 'boolean') buyer.freeDelivery = body.free_delivery_enabled;
        else {
          const change = CHANGES[text(body.action)];
          if (!change?.from.includes(buyer.status)) throw new Refusal(409, 'This is no longer possible.');
          buyer.status = change.to;
        }
        buyer.updatedAt = world.timeIn(0);
        return view(world, buyer);
      },

      'PUT /relationships/:id/negotiated-prices': ({ world, params, body }, { shopId }) => {
        const buyer = buyerById(world, shopId, params.id);
        if (buyer.status !== 'ACTIVE') throw new Refusal(409, 'Accept this buyer first.');
        const offer = offerById(world, body.wholesale_offer_id);
        const known = buyer.prices.find(({ offerId }) => offerId === offer.id);
        const isSeen =
          (known?.version ?? null) === (body.expected_version ?? null) && offer.version === body.expected_offer_version;
        if (offer.shopId !== shopId) throw new Refusal(404, 'This product is not in your store.');
        if (!isSeen) throw new Refusal(409, 'The price of this product has changed. Check it again.');
        const until = text(body.valid_until) || null;
        if (until && !(Date.parse(until) > world.now())) throw new Refusal(422, 'The end date has passed.');
        const terms = { price: priceIn(body.unit_price), until, from: world.timeIn(0) };
        if (known) Object.assign(known, terms, { version: known.version + 1 });
        else buyer.prices.push({ id: newId('price'), offerId: offer.id, version: 1, ...terms });
        buyer.updatedAt = world.timeIn(0);
        return view(world, buyer);
      },
      'DELETE /relationships/:id/negotiated-prices/:price': ({ world, params, query }, { shopId }) => {
        const buyer = buyerById(world, shopId, params.id);
        const price = buyer.prices.find(({ id }) => id === params.price);
        if (!price) throw new Refusal(404, 'This special price does not exist.');
        if (query.expected_version && Number(query.expected_version) !== price.version) {
          throw new Refusal(409, 'This special price has changed. Check it again.');
        }
        buyer.prices.splice(buyer.prices.indexOf(price), 1);
        buyer.updatedAt = world.timeIn(0);
        return view(world, buyer);
      },
    }),

    ...memberRoutes({
      'POST /relationships/request/:shop': ({ world, params }, { businessId }) => {
        askToBuyFrom(world, businessId, params.shop);
      },
    }),
  },
};
