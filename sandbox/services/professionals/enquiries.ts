/*
 * Keeps enquiries between a customer and a professional, each tied to a chat thread, and shapes
 * them for display. `addEnquiry` creates the enquiry and its thread together under one id.
 * `findEnquiry` is the way in for a person: it finds the enquiry and settles which side that
 * person is on, and the page is then built for that side. The thread's members stand in a fixed
 * order, customer first, and the code that reads them relies on it.
 */
import type { ChatParty } from '../../records/chatThread';
import { newId } from '../../records/newId';
import type { Professional } from '../../records/professional';
import { type ServiceEnquiry, serviceEnquiriesIn } from '../../records/serviceEnquiry';
import type { Shopper } from '../../records/shopper';
import { professionOf } from '../../samples/professions';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { listingOf } from '../assets/listings';
import { visibleMessages } from '../chat/chatSides';
import { startChat } from '../chat/startChat';
import { writeMessage } from '../chat/writeMessage';
import { professionalsIn, professionLabel, roleIn } from './profiles';

export type ServiceSide = 'CUSTOMER' | 'PROFESSIONAL';

/**
 * BOOKED is left out, so an enquiry with a running booking takes neither a quotation nor a second
 * booking.
 */
export const isOpenEnquiry = ({ state }: ServiceEnquiry): boolean => ['OPEN', 'RESPONDED', 'QUOTED'].includes(state);

export function professionalOf(world: World, { professionalId }: ServiceEnquiry): Professional {
  const found = professionalsIn(world).find(({ id }) => id === professionalId);
  if (!found) throw new Refusal(404, 'This professional is not on Marevo.');
  return found;
}

/**
 * The customer is tested first, so somebody on both sides counts as CUSTOMER. On the other side,
 * any role in the business is enough, not just the owner's.
 */
export function sideIn(world: World, enquiry: ServiceEnquiry, personId: string): ServiceSide | undefined {
  if (enquiry.customerId === personId) return 'CUSTOMER';
  return roleIn(professionalOf(world, enquiry), personId) ? 'PROFESSIONAL' : undefined;
}

interface Wanted {
  id: unknown;
  /** Set if only this side may do it. */
  side?: ServiceSide;
}

/** An enquiry in which this person takes part; also found by its booking. */
export function findEnquiry(world: World, personId: string, { id, side: wanted }: Wanted) {
  // Pages that know just the booking can pass its id in place of the enquiry's.
  const enquiry = serviceEnquiriesIn(world).find((one) => one.id === id || one.booking?.id === id);
  const side = enquiry && sideIn(world, enquiry, personId);
  // A stranger gets the same answer as for an id that doesn't exist, and so can't tell that the
  // enquiry is there. Only somebody who takes part can get the 403 below.
  if (!side) throw new Refusal(404, 'This enquiry does not exist.');
  if (wanted && wanted !== side) throw new Refusal(403, 'Only the other side can do this.');
  return { enquiry, side };
}

/** A new enquiry, still without a message. */
export function addEnquiry(
  world: World,
  { customerId, name }: Pick<Shopper, 'customerId' | 'name'>,
  { id: professionalId, ownerId, business_name }: Professional,
  fields: Pick<ServiceEnquiry, 'service'> & Partial<ServiceEnquiry>,
): ServiceEnquiry {
  // Keep this order: `enquirySummary`, `enquiryPage` and `startEnquiry` pick the members by
  // position. The business takes part under its owner's id, whoever works there.
  const between: [ChatParty, ChatParty] = [
    { id: customerId, name, kind: 'CUSTOMER' },
    { id: ownerId, name: business_name, kind: 'PROFESSIONAL' },
  ];
  const thread = startChat(world, between, { kind: 'PROFESSIONAL', id: fields.id ?? newId('enquiry') });
  // `fields` may override the defaults before it, such as the state. The id comes last, so that
  // the enquiry and its thread share one even if `fields` brings its own.
  const enquiry = { professionalId, customerId, customerName: name, state: 'OPEN', thread, ...fields, id: thread.id };
  serviceEnquiriesIn(world).unshift(enquiry);
  return enquiry;
}

/** Says in the conversation what has happened. */
export function note(world: World, { thread }: ServiceEnquiry, body: string): void {
  // This sender is neither the customer nor the owner, so `enquiryPage` shows the message as
  // SYSTEM.
  writeMessage(world, thread, { from: 'marevo', body });
}

/**
 * A thread without messages counts from its own creation.
 */
const lastMessage = ({ thread }: ServiceEnquiry) => thread.messages.at(-1)?.createdAt ?? thread.createdAt;

/**
 * The state shown can differ from the stored one: an OPEN enquiry reads as RESPONDED once the
 * customer can see an answer. The source is CONTEXTUAL if the enquiry began at a listing,
 * otherwise DIRECTORY.
 */
export const enquirySummary = (world: World, enquiry: ServiceEnquiry) => {
  const { vertical, business_name, ownerId } = professionalOf(world, enquiry);
  const [customer] = enquiry.thread.members;
  // Only messages under the owner's id count as an answer, so a platform note alone doesn't turn
  // OPEN into RESPONDED.
  const isAnswered = visibleMessages(world, enquiry.thread, customer).some(({ from }) => from === ownerId);
  return {
    enquiry_id: enquiry.id,
    vertical,
    state: enquiry.state === 'OPEN' && isAnswered ? 'RESPONDED' : enquiry.state,
    source: enquiry.listingId ? 'CONTEXTUAL' : 'DIRECTORY',
    service_name: enquiry.service,
    quote_amount: enquiry.quote?.amount,
    quote_note: enquiry.quote?.note,
    quote_valid_until: enquiry.quote?.validUntil,
    quoted_at: enquiry.quote?.quotedAt,
    partner: { business_name },
    last_message_at: lastMessage(enquiry),
  };
};

/**
 * Stays undefined as long as nothing was booked. A declined or cancelled booking still shows, with
 * its last state.
 */
export const bookingView = ({ id, service, booking }: ServiceEnquiry) =>
  booking && {
    booking_id: booking.id,
    enquiry_id: id,
    service,
    state: booking.state,
    scheduled_at: booking.scheduledAt,
    location_text: booking.location,
    rating: booking.rating,
    review: booking.review,
    report: booking.report,
  };

/** The whole conversation as one side reads it. Reading the page marks its messages as read. */
export function enquiryPage(world: World, enquiry: ServiceEnquiry, role: ServiceSide) {
  const one = professionalOf(world, enquiry);
  const listing = enquiry.listingId ? listingOf(world, { listingId: enquiry.listingId }) : undefined;
  const [customer, professional] = enquiry.thread.members;
  // Moves the mark of the reading side alone; what the other side has read stays as it was.
  (role === 'CUSTOMER' ? customer : professional).readThrough = world.timeIn(0);
  const roleOf = (from: string) =>
    from === customer.id ? 'CUSTOMER' : from === one.ownerId ? 'PROFESSIONAL' : 'SYSTEM';
  // Both roles get the messages that the customer can see. A body with the whole word "deposit" or
  // the words "send money", in capitals or not, carries the warning, whoever wrote it.
  return {
    role,
    customerName: enquiry.customerName,
    enquiry: enquirySummary(world, enquiry),
    professional: {
      partnerId: one.id,
      name: one.business_name,
      professionLabel: professionLabel(one),
      reportsOnAsset: professionOf(one.vertical, one.kind)?.reports === true,
    },
    listing: listing && { listing_id: listing.id, title: listing.title, vertical: listing.vertical },
    booking: bookingView(enquiry),
    messages: visibleMessages(world, enquiry.thread, customer).map(({ id, from, body, createdAt }) => ({
      message_id: id,
      sender_role: roleOf(from),
      created_at: createdAt,
      body,
      warning: /\b(deposit|send money)\b/i.test(body) ? 'Never send a deposit for a vehicle or property.' : null,
    })),
  };
}
