/*
 * Keeps the cart and the named lists of a business and turns chosen items into purchase orders.
 * Routes for one list first fetch it with listFor under the caller's businessId and then change
 * that object in place. Ordering works group by group, with one order for each group that still
 * has goods, and takes the ordered items off the list.
 */
import { stockList, stockListsIn } from '../records/stockList';
import type { Family } from '../server/Family';
import { record, text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { buyerRoutes } from '../services/wholesale/buyerRoutes';
import { offerById, shopView } from '../services/wholesale/offers';
import { addOrder } from '../services/wholesale/orders';
import { cartFor, copyToCart, listFor, listsOf, listView, setItem } from '../services/wholesale/stockLists';

/** The wholesale cart of a business and its saved lists. */
export const family: Family = {
  base: '',
  signedIn: buyerRoutes({
    'GET /shopping-lists': ({ world }, { businessId }) => ({
      lists: listsOf(world, businessId).map((list) => listView(world, list)),
    }),

    'POST /shopping-lists': ({ world, body }, { businessId }) => {
      // The cart needs no name: cartFor supplies it, and the client gets its id as for any other
      // list.
      if (body.cart === true) return { list_id: cartFor(world, businessId).id };
      const name = text(body.name);
      if (!name) throw new Refusal(400, 'Name the list.');
      const list = stockList({ businessId, name });
      stockListsIn(world).push(list);
      return { list_id: list.id };
    },

    'PATCH /shopping-lists/:id': ({ world, params, body }, { businessId }) => {
      const list = listFor(world, businessId, params.id);
      list.name = text(body.name) || list.name;
    },

    'DELETE /shopping-lists/:id': ({ world, params }, { businessId }) => {
      const list = listFor(world, businessId, params.id);
      const all = stockListsIn(world);
      // This relies on listFor returning the very object held in the array. For a copy, indexOf
      // would give -1 and splice would remove the last list instead.
      all.splice(all.indexOf(list), 1);
    },

    'PUT /shopping-lists/:id/items': ({ world, params, body }, { businessId }) =>
      setItem(world, listFor(world, businessId, params.id), body),

    'DELETE /shopping-lists/:id/items/:item': ({ world, params }, { businessId }) => {
      const list = listFor(world, businessId, params.id);
      // Removing an item that is already gone changes nothing and raises no error, so the call can
      // be repeated.
      list.items = list.items.filter(({ id }) => id !== params.item);
    },

    'POST /shopping-lists/:id/order': ({ world, params, body }, { businessId }) => {
      const list = listFor(world, businessId, params.id);
      if (body.copy_to_cart === true) return copyToCart(world, businessId, body.items);

      const groups = Array.isArray(body.cart_groups) ? body.cart_groups.map(record) : [];
      return {
        results: groups.map(({ seller_merchant_id, items }) => {
          const asked = (Array.isArray(items) ? items : []).map((item) => record(item).item_id);
          // An item moves only if it was asked for, is still on the list and is sold by the shop
          // of this group. Other ids are passed over without an error.
          const moved = list.items.filter(
            ({ id, offerId }) => asked.includes(id) && offerById(world, offerId).shopId === seller_merchant_id,
          );
          const seller = { seller_merchant_id, seller_name: shopView(text(seller_merchant_id)).business_name };
          if (moved.length === 0) return { ...seller, reason: 'These goods have left your cart.' };
          // The items leave the list before the next group is read, so an item named in two groups
          // is ordered once. A group with nothing left gets a reason, and the others still go
          // ahead.
          list.items = list.items.filter((item) => !moved.includes(item));
          const lines = moved.map(({ offerId, quantity }) => ({ offerId, quantity }));
          const order = addOrder(world, { businessId, shopId: text(seller_merchant_id), lines });
          return { ...seller, purchase_order_id: order.id };
        }),
        excluded: [],
      };
    },
  }),
};
