import type { QueryClient } from '@tanstack/react-query';
import type { OrderWork, PlacedOrder } from '../../cart/placed/OrderWork';

/** What it takes to place an order, or to look for one. */
export interface OrderContext {
  work: OrderWork;
  customerId: string;
  queries: QueryClient;
  /** Leads to an order that was found. */
  openOrder: (order: PlacedOrder) => void;
}
