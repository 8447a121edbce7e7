import { newId } from '../records/newId';
import { savedThingsOf } from '../records/savedThings';
import type { Family } from '../server/Family';
import { customerRoutes } from '../services/shopping/customerRoutes';
import { productById } from '../services/shopping/marketplace';

/** Products that a customer keeps for later. */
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
  }),
};
