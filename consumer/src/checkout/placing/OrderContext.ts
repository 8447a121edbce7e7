import type { QueryClient } from '@tanstack/react-query';
import type { OrderWork } from '../../cart/OrderWork';

/** Where an order is placed, or looked for. */
export interface OrderContext {
  work: OrderWork;
  customerId: string;
  queries: QueryClient;
  openOrder: (orderId: string) => void;
}
