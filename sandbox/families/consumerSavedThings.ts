import { newId } from '../records/newId';
import { savedThingsOf } from '../records/savedThings';
import { ASSETS } from '../samples/otherMarkets';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { productById } from '../services/shopping/marketplace';

/** Saved products, vehicles and property. */
export const family: Family = {
  base: '/consumer',
  signedIn: customerRoutes({
    'GET /saved-items': ({ world }, { customerId }) => ({ saved_items: savedThingsOf(world, customerId).items }),
    'POST /saved-items': ({ world, body }, { customerId }) => {
      const { id } = productById(world, body.productId);
      const { items } = savedThingsOf(world, customerId);
      const known = items.find(({ product_id }) => product_id === id);
      if (known) return known;
      const item = { saved_item_id: newId('saved'), product_id: id, quantity: Number(body.quantity) || 1 };
      items.push(item);
      return item;
    },
    'DELETE /saved-items/:item': ({ world, params }, { customerId }) => {
      const saved = savedThingsOf(world, customerId);
      saved.items = saved.items.filter(({ saved_item_id }) => saved_item_id !== params.item);
    },

    'GET /assets/saved': ({ world, query }, { customerId }) => {
      const { assets } = savedThingsOf(world, customerId);
      return {
        saved: ASSETS.filter(({ listingId, vertical }) => vertical === query.vertical && assets.has(listingId)),
      };
    },
    'PUT /assets/saved/:listing': ({ world, params }, { customerId }) => {
      savedThingsOf(world, customerId).assets.add(text(params.listing));
    },
    'DELETE /assets/saved/:listing': ({ world, params }, { customerId }) => {
      savedThingsOf(world, customerId).assets.delete(text(params.listing));
    },
  }),
};
