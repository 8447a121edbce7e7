import { type ProductRequest, productRequestsIn } from '../../records/wish';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { findSales } from './goods';
import { canBeOrdered } from './liveAnimals';
import type { Sale } from './marketplace';

const ANSWER_MS = 4000;
const SHOPS = 2;

interface RequestOffer {
  id: string;
  sale: Sale;
}

/** Shops that have what a request names answer it after some seconds. */
export function offersTo(world: World, { id, name, madeAt, cancelled }: ProductRequest): RequestOffer[] {
  if (cancelled || world.now() - madeAt < ANSWER_MS) return [];
  return findSales(world, { q: name })
    .filter(canBeOrdered)
    .slice(0, SHOPS)
    .map((sale) => ({ id: `${id}-${sale.offer.id}`, sale }));
}

export const isAccepted = ({ answers }: ProductRequest) => [...answers.values()].includes('ACCEPTED');

/** An offer that the customer has not answered yet, and its request. */
export function openOffer(world: World, customerId: string, offerId: string | undefined) {
  for (const request of productRequestsIn(world)) {
    const offer = offersTo(world, request).find(({ id }) => id === offerId);
    const isOpen = offer && !request.answers.has(offer.id) && !isAccepted(request);
    if (isOpen && request.customerId === customerId) return { request, offer };
  }
  throw new Refusal(409, 'This offer is no longer open.');
}
