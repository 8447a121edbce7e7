import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { basketOf, basketView, putInBasket } from '../services/secondHand/basket';
import { buyUsed } from '../services/secondHand/buy';
import { listingPage, searchListings } from '../services/secondHand/market';
import { listingForBuyers } from '../services/secondHand/personalListings';
import { pickupChoices, quoteUsed } from '../services/secondHand/quote';
import { customerRoutes } from '../services/shopping/customerRoutes';

/** What people sell to each other, and how a customer buys it. */
export const family: Family = {
  base: '/consumer/c2c',
  signedIn: customerRoutes({
    'GET /listings': ({ world, query }, customer) => searchListings(world, customer, query),
    'GET /listings/:listing': ({ world, params }, customer) =>
      listingPage(world, listingForBuyers(world, params.listing), customer),

    'GET /basket': ({ world }, customer) => basketView(world, customer),
    'POST /basket': ({ world, body }, customer) => {
      putInBasket(world, customer, body.listingId);
      return basketView(world, customer);
    },
    'DELETE /basket/:listing': ({ world, params }, customer) => {
      basketOf(world, customer).delete(text(params.listing));
      return basketView(world, customer);
    },

    'POST /checkout/pickup-points': ({ world, body }, customer) => pickupChoices(world, customer, body.listingIds),
    'POST /checkout/quote': ({ world, body }, customer) => quoteUsed(world, customer, body),
    'POST /checkout': ({ world, body }, customer) => {
      const { id, deliveryPin } = buyUsed(world, customer, body);
      return { order_id: id, deliveryPin };
    },
  }),
};
