import type { OrderRecord } from '../../records/orders/orderRecord';
import { wasPaid } from './wasPaid';

/**
 * Said before a part of an order is cancelled. Empty if no delivery was paid for it, as for a code, or for goods that
 * are collected at their shop.
 */
export function deliveryMoneyText(record: OrderRecord, lineId: string): string {
  const isBrought = record.lines.some((line) => line.order_line_id === lineId && line.fulfillmentGroup);
  return isBrought && wasPaid(record) && Number(record.delivery?.total) > 0
    ? 'Marevo decides whether money for the delivery comes back.'
    : '';
}
