import { newId } from '../records/newId';
import { savedThingsOf } from '../records/savedThings';
import { ASSETS, USED_ITEMS } from '../samples/otherMarkets';
import type { Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import type { World } from '../server/World';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { productById } from '../services/shopping/marketplace';

const basketView = (world: World, customerId: string) => ({
  items: USED_ITEMS.filter(({ listing_id }) => savedThingsOf(world, customerId).basket.has(listing_id)),
});

/** Saved products, vehicles and property, and the basket of second-hand things. */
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

    'GET /c2c/basket': ({ world }, { customerId }) => basketView(world, customerId),
    'POST /c2c/basket': ({ world, body }, { customerId }) => {
      const item = USED_ITEMS.find(({ listing_id }) => listing_id === body.listingId);
      if (!item) throw new Refusal(404, 'This item is no longer for sale.');
      savedThingsOf(world, customerId).basket.add(item.listing_id);
      return basketView(world, customerId);
    },
    'DELETE /c2c/basket/:listing': ({ world, params }, { customerId }) => {
      savedThingsOf(world, customerId).basket.delete(text(params.listing));
      return basketView(world, customerId);
    },
  }),
};
