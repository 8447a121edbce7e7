import { serviceEnquiriesIn } from '../../records/serviceEnquiry';
import type { World } from '../../server/World';
import { FINISHED } from '../professionals/bookings';
import { professionalOf } from '../professionals/enquiries';
import { isListed, professionalsIn } from '../professionals/profiles';
import type { Waiting } from './Waiting';

/**
 * Professionals answer questions and bookings. A professional without any enquiry gets a first one, which goes on to
 * five stars.
 */
export const professionalsWaiting = (world: World): Waiting[] => [
  ...serviceEnquiriesIn(world).flatMap((enquiry): Waiting[] => {
    const { id, state, customerId, quote, booking, thread } = enquiry;
    const { ownerId } = professionalOf(world, enquiry);
    const body = { enquiry: id };
    const professional = { body, from: ownerId, to: customerId };
    const customer = { body, from: customerId, to: ownerId };
    const questions = thread.messages.filter(({ from }) => from === customerId);
    // A customer who writes after the price has run out wants a new one.
    const isOver = state === 'QUOTED' && quote && quote.validUntil <= (questions.at(-1)?.createdAt ?? '');
    if (state === 'OPEN' || isOver) return [{ lever: 'send-quotation', stage: questions.length, ...professional }];
    // After a booking that came to nothing, the customer doesn't accept the same quotation again.
    if (state === 'QUOTED') return booking ? [] : [{ lever: 'accept-quotation', stage: quote?.quotedAt, ...customer }];
    if (booking?.state === 'REQUESTED') return [{ lever: 'move-booking', stage: booking.id, ...professional }];
    return booking && FINISHED.includes(booking.state) ? [{ lever: 'rate-service', ...customer }] : [];
  }),
  ...professionalsIn(world)
    .filter(
      (one) => isListed(one) && !serviceEnquiriesIn(world).some(({ professionalId }) => professionalId === one.id),
    )
    .map(({ id }) => ({ lever: 'ask-professional', body: { professional: id } })),
];
