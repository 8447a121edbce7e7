import type { Order } from '../../records/order';

const FINISHED = ['MARKED_DELIVERED', 'CUSTOMER_CONFIRMED', 'CUSTOMER_COLLECTED', 'COMPLETE'];

/** The customer has all of it. */
export const isFinished = ({ state }: Pick<Order, 'state'>): boolean => FINISHED.includes(state);
