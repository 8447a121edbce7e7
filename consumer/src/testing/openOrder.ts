import type { OrderRecord } from '../records/orders/orderRecord';
import { openScreen } from './openScreen';

/** The call that reads the order. */
export const ORDER = 'GET /consumer/orders/order-00104231';

/** An order of goods that is paid and being prepared. */
export const record = (more: Partial<OrderRecord> = {}): OrderRecord => ({
  order: {
    order_id: 'order-00104231',
    state: 'PREPARING',
    created_at: '2026-03-02T09:05:00Z',
    fulfillment_type: 'DELIVERY',
  },
  lines: [
    {
      order_line_id: 'l1',
      merchant_id: 's1',
      merchant: { business_name: 'Owino Traders' },
      line_state: 'PREPARING',
      line_subtotal: '24000.00',
    },
  ],
  purchased_items: [{ order_line_item_id: 'i1', order_line_id: 'l1', quantity: 2, product_name: 'Super Rice 5 kg' }],
  delivery: { total: '5000' },
  payment: { state: 'PAID' },
  ...more,
});

/** Opens the order's page, which gets this answer. */
export const openOrder = (answer: unknown) =>
  openScreen('OrderDetail', { orderId: 'order-00104231' }, { [ORDER]: answer });
