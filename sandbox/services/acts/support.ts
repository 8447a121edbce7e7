import type { World } from '../../server/World';
import { cancelWishes } from '../chat/cancelWishes';
import { isPaying } from '../shopping/orderPayment';
import type { Waiting } from './Waiting';

/** The support answers customers who want to cancel an order. */
export const supportWaiting = (world: World): Waiting[] =>
  cancelWishes(world)
    .filter(({ order }) => !isPaying(world, order))
    .map(({ thread }) => ({ lever: 'answer-cancel-wish', body: { case: thread.id }, seconds: 15 }));
