import type { Order } from '../../records/order';
import type { Call } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import { orderRecord } from '../shopping/orderView';

/** The items of an order under the ids by which they go back, each with its price. */
export const boughtItems = (order: Order) =>
  orderRecord(order).purchased_items.map((item) => {
    const ordered = order.items.find(({ offerId }) => offerId === item.merchant_product_id);
    return {
      id: item.order_line_item_id,
      name: item.product_name,
      quantity: item.quantity,
      productId: item.product_id,
      price: ordered?.price ?? 0,
      shopId: ordered?.shop.id,
    };
  });

export type BoughtItem = ReturnType<typeof boughtItems>[number];

/** The item that a path names. */
export function boughtItem({ params }: Call, order: Order): BoughtItem {
  const found = boughtItems(order).find(({ id }) => id === params.item);
  if (!found) throw new Refusal(404, 'This item is not part of the order.');
  return found;
}
