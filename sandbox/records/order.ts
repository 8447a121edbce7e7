import { stateOf } from '../server/World';

/** A customer's order. States are upper-case words with "_", such as "OUT_FOR_DELIVERY". */
export interface Order {
  id: string;
  number: string;
  customerId: string;
  state: string;
  /** "PAID", or how far the payment is. */
  payment: string;
  /** The parcel waits at a collection point. */
  collectable: boolean;
  deliveryStates: string[];
  refundStates: string[];
  /** When it last changed; none for an order without any news. */
  changedAt?: string;
}

/** Newest first. */
export const ordersIn = stateOf<Order[]>(() => []);

let placed = 105_000;

export function order({ number = `MRV-${++placed}`, ...fields }: Partial<Order> = {}): Order {
  return {
    id: number.replace('MRV', 'order'),
    number,
    customerId: 'customer',
    state: 'PREPARING',
    payment: 'PAID',
    collectable: false,
    deliveryStates: [],
    refundStates: [],
    ...fields,
  };
}
