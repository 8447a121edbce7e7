import type { Order } from '../../records/order';
import type { Call } from '../../server/Family';
import { Refusal } from '../../server/Refusal';
import { shopParts } from '../shopping/orderView';
import { paidFor } from '../shopping/paidFor';

/** The items of an order, each with the id under which it can be returned, what was paid for it and how far it is. */
export const boughtItems = (whole: Order) =>
  shopParts(whole).flatMap((part) => {
    const { lineId, shop, order, items } = part;
    return items.map((item, index) => ({
      id: `${lineId}-${index + 1}`,
      item,
      name: item.name,
      quantity: item.quantity,
      productId: item.productId,
      paid: paidFor(order, [item]),
      shopId: shop.id,
      order,
      part,
    }));
  });

export type BoughtItem = ReturnType<typeof boughtItems>[number];

/** What was paid for so many pieces of an item. */
export const paidForPieces = ({ paid, quantity }: BoughtItem, pieces: number): number =>
  Math.round((paid * pieces) / quantity);

/** The item that a path names. */
export function boughtItem({ params }: Call, order: Order): BoughtItem {
  const found = boughtItems(order).find(({ id }) => id === params.item);
  if (!found) throw new Refusal(404, 'This item is not part of the order.');
  return found;
}
