import type { ChattedDelivery } from '../chats/ops/OrderOpsChat';
import type { OrderLine } from '../records/orders/orderRecord';

/** The deliveries of an order, and whose goods each brings: lines that travel together have one. */
export function shopsByDelivery(lines: readonly OrderLine[]): ChattedDelivery[] {
  const groups = new Set(lines.flatMap(({ fulfillment_group_id: id }) => id ?? []));
  return [...groups].map((id) => {
    const shops = lines.flatMap((line) => (line.fulfillment_group_id === id && line.merchant?.business_name) || []);
    return { fulfillmentGroupId: id, shops: [...new Set(shops)].join(', ') };
  });
}
