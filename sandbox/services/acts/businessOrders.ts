import { businessOrdersIn } from '../../records/businessOrder';
import type { World } from '../../server/World';
import { isUndecided, openPayment, waitsForSupplier } from '../business/businessOrderView';
import type { Waiting } from './Waiting';

const MINUTE = 60;

/**
 * Suppliers answer the orders and problems of customers' businesses, and payments arrive. No visitor can play these
 * suppliers: only the business sees its orders.
 */
export const businessOrdersWaiting = (world: World): Waiting[] => [
  ...businessOrdersIn(world)
    .filter(waitsForSupplier)
    .map(({ id }) => ({ lever: 'answer-business-order', body: { order: id } })),
  ...businessOrdersIn(world)
    .filter(openPayment)
    .map(({ id, version }) => ({ lever: 'settle-business-payment', body: { order: id }, stage: version })),
  ...businessOrdersIn(world)
    .flatMap(({ claims }) => claims)
    .filter(isUndecided)
    .map(({ id, status }) => ({
      lever: 'answer-business-problem',
      body: { problem: id },
      stage: status,
      seconds: MINUTE,
    })),
];
