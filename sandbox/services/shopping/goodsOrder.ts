/*
 * Adapts the record of an order for its customer. A line keeps its delivery group, loses it, or
 * has it turned into a place to fetch the goods, and purchased items gain what specialPurchase
 * finds for their sale.
 */
import type { Order } from '../../records/order';
import type { World } from '../../server/World';
import { isCarried } from './isCarried';
import { isCollectedAtShop } from './isCollectedAtShop';
import { saleOf, shopAddress, shopById } from './marketplace';
import { type orderRecord, shopParts } from './orderView';
import { specialPurchase } from './specialGoods';

/**
 * An order from shops, as its customer sees it. Nobody brings codes, services, or goods that are collected at the shop.
 */
export function goodsOrderRecord<Payment>(
  world: World,
  order: Order,
  record: ReturnType<typeof orderRecord> & { payment: Payment },
) {
  const parts = shopParts(order);
  return {
    ...record,
    lines: record.lines.map((line) => {
      const isGoods = parts.some(({ lineId, items }) => lineId === line.order_line_id && items.some(isCarried));
      // One carried item is enough for a line to count as goods; a line that stands in no part
      // doesn't.
      if (!isGoods) return { ...line, fulfillment_group_id: null, fulfillmentGroup: null };
      if (!isCollectedAtShop(order)) return line;
      const pickup_address = shopAddress(shopById(line.merchant_id));
      // The id goes, but the group stays, since it holds the address.
      return { ...line, fulfillment_group_id: null, fulfillmentGroup: { ...line.fulfillmentGroup, pickup_address } };
    }),
    purchased_items: record.purchased_items.map((item) => ({
      ...item,
      ...specialPurchase(saleOf(world, item.merchant_product_id)),
    })),
  };
}
