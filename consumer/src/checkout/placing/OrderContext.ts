import type { QueryClient } from '@tanstack/react-query';
import type { OrderWork, PlacedOrder } from '../../cart/OrderWork';

/** Where an order is placed, or looked for. */
export interface OrderContext {
  work: OrderWork;
  customerId: string;
  queries: QueryClient;
  /** Leads to an order that was found. */
  openOrder: (order: PlacedOrder) => void;
}
