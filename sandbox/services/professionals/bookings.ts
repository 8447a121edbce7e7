/*
 * Takes a service enquiry through quotation, booking, work, completion and rating by changing the
 * enquiry and its booking in place. Two states move side by side: the enquiry's says whether it
 * can be quoted or booked, the booking's how far the appointment is. Steps on an existing booking
 * get it through `bookingOf`, which refuses when the booking is not in a state that the step
 * allows. Quoting and booking need an open enquiry instead. Each step except rating also leaves a
 * note in the conversation.
 */
import { newId } from '../../records/newId';
import type { ServiceBooking, ServiceEnquiry } from '../../records/serviceEnquiry';
import { professionOf } from '../../samples/professions';
import { record, text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { changeListing, listingOf } from '../assets/listings';
import { visitStart } from '../assets/visits';
import { isOpenEnquiry, note, professionalOf } from './enquiries';

/**
 * In seconds, as `world.timeIn` is given them here, while `Date.parse` below yields milliseconds.
 */
const DAY = 24 * 3600;

type Sent = Record<string, unknown>;

/**
 * May be repeated while the enquiry is open: a new quotation replaces the old one and starts
 * another seven days.
 */
export function quote(world: World, enquiry: ServiceEnquiry, sent: Sent): void {
  const [amount, covers] = [text(sent.amount), text(sent.note)];
  if (!isOpenEnquiry(enquiry)) throw new Refusal(409, 'This enquiry takes no quotation now.');
  // Whole shillings only, without sign, comma or decimals. Twelve digits still convert to an exact
  // number, and the second test catches "000", which the pattern lets through.
  if (!/^\d{1,12}$/.test(amount) || Number(amount) === 0) throw new Refusal(400, 'Enter an amount above zero.');
  if (!covers) throw new Refusal(400, 'Say what the quotation covers.');
  enquiry.quote = { amount, note: covers, quotedAt: world.timeIn(0), validUntil: world.timeIn(7 * DAY) };
  enquiry.state = 'QUOTED';
  // `endBooking` leaves a declined or cancelled booking on the enquiry; a new quotation clears it
  // away.
  enquiry.booking = undefined;
  note(world, enquiry, `Quotation: UGX ${Number(amount).toLocaleString('en-US')}`);
}

/** The customer books, and so accepts the quotation that the customer saw. */
export function book(world: World, enquiry: ServiceEnquiry, sent: Sent): void {
  if (!isOpenEnquiry(enquiry)) throw new Refusal(409, 'This enquiry can’t be booked now.');
  // `quotedAt` serves as the version of the quotation, so a newer one makes the customer look
  // again. Without a quotation the value to match is the empty string, so an enquiry can also be
  // booked without a price.
  if (text(sent.expected_quoted_at) !== (enquiry.quote?.quotedAt ?? '')) {
    throw new Refusal(409, 'The quotation has changed. Check it before you book.');
  }
  // The last moment itself already counts as too late.
  if (enquiry.quote && Date.parse(enquiry.quote.validUntil) <= world.now()) {
    throw new Refusal(409, 'This quotation is no longer valid. Ask for a new one.');
  }
  const scheduledAt = visitStart(world, sent.scheduled_at);
  enquiry.booking = { id: newId('booking'), state: 'REQUESTED', scheduledAt, location: text(sent.location) || null };
  // BOOKED is not an open state, so no other quotation or booking can come in until `endBooking`
  // reopens the enquiry.
  enquiry.state = 'BOOKED';
  note(world, enquiry, 'An appointment was requested.');
}

/**
 * Hands out the stored booking itself, so what callers set on it lasts. A missing booking and a
 * wrong state get the same refusal.
 */
function bookingOf({ booking }: ServiceEnquiry, ...states: string[]): ServiceBooking {
  if (booking && states.includes(booking.state)) return booking;
  throw new Refusal(409, 'This is no longer possible. Check the booking again.');
}

/** Ends an appointment that doesn't take place. The quotation still holds for another day. */
function endBooking(enquiry: ServiceEnquiry, booking: ServiceBooking, state: string): void {
  booking.state = state;
  // An enquiry that was answered but not quoted also goes back to OPEN; `enquirySummary` works out
  // RESPONDED from the messages.
  enquiry.state = enquiry.quote ? 'QUOTED' : 'OPEN';
}

/** From which states the professional may bring a booking to another one. */
const MOVES: Record<string, string[]> = {
  ACCEPTED: ['REQUESTED'],
  DECLINED: ['REQUESTED'],
  SCHEDULED: ['REQUESTED', 'ACCEPTED', 'SCHEDULED'],
  IN_PROGRESS: ['ACCEPTED', 'SCHEDULED'],
  COMPLETED: ['SCHEDULED', 'IN_PROGRESS'],
  CANCELLED: ['ACCEPTED', 'SCHEDULED', 'IN_PROGRESS'],
};

const reports = (world: World, enquiry: ServiceEnquiry) => {
  const { vertical, kind } = professionalOf(world, enquiry);
  return professionOf(vertical, kind)?.reports === true;
};

export function moveBooking(world: World, enquiry: ServiceEnquiry, sent: Sent): void {
  const state = text(sent.state);
  // The wanted state picks the states it may be reached from. CONFIRMED, for example, has no
  // entry, so the list is empty and `bookingOf` refuses.
  const booking = bookingOf(enquiry, ...(MOVES[state] ?? []));
  // Professions that report finish through `report`, which sets REPORT_SUBMITTED instead of
  // COMPLETED.
  if (state === 'COMPLETED' && reports(world, enquiry)) throw new Refusal(409, 'Send your report to complete this.');
  // SCHEDULED may follow SCHEDULED, which is how an appointment gets another time.
  if (state === 'SCHEDULED') booking.scheduledAt = visitStart(world, sent.scheduled_at);
  // These two must reopen the enquiry as well; after the other moves it stays BOOKED.
  if (state === 'DECLINED' || state === 'CANCELLED') endBooking(enquiry, booking, state);
  else booking.state = state;
  note(world, enquiry, `Booking: ${state.toLowerCase().replaceAll('_', ' ')}`);
}

/** The professional's findings, which the listing shows too. */
export function report(world: World, enquiry: ServiceEnquiry, sent: Sent): void {
  // REPORT_SUBMITTED is not among these states, so a second report is refused. A booking that is
  // still REQUESTED must be accepted or scheduled first.
  const booking = bookingOf(enquiry, 'ACCEPTED', 'SCHEDULED', 'IN_PROGRESS');
  const [summary, limitations] = [text(sent.summary), text(sent.limitations)];
  if (!reports(world, enquiry)) throw new Refusal(409, 'This work ends without a report.');
  if (!summary || !limitations) throw new Refusal(400, 'Fill in the summary and the limitations.');
  const findings = Array.isArray(sent.findings) ? sent.findings.map((one) => ({ note: text(record(one).note) })) : [];
  Object.assign(booking, { state: 'REPORT_SUBMITTED', report: { summary, limitations } });
  note(world, enquiry, 'The report is here.');
  if (!enquiry.listingId) return;
  const listing = listingOf(world, { listingId: enquiry.listingId });
  const inspection = {
    report_id: newId('report'),
    booking: { partner: { business_name: professionalOf(world, enquiry).business_name } },
    inspected_at: world.timeIn(0),
    summary,
    limitations,
    findings,
  };
  changeListing(listing, { inspections: [...listing.inspections, inspection] });
}

/** The professional has done the work, and the customer has not yet said so. */
export const FINISHED = ['COMPLETED', 'REPORT_SUBMITTED'];

export function answerBooking(world: World, enquiry: ServiceEnquiry, { action }: Sent): void {
  if (action === 'CANCEL') {
    // The customer can't cancel once work is IN_PROGRESS, though the professional still can
    // through `MOVES`.
    endBooking(enquiry, bookingOf(enquiry, 'REQUESTED', 'ACCEPTED', 'SCHEDULED'), 'CANCELLED');
    note(world, enquiry, 'The customer cancelled the booking.');
  } else if (action === 'CONFIRM_COMPLETION') {
    bookingOf(enquiry, ...FINISHED).state = 'CONFIRMED';
    note(world, enquiry, 'The customer confirmed that the work is complete.');
  } else {
    throw new Refusal(400, 'Choose what to do with the booking.');
  }
}

export function rate(world: World, enquiry: ServiceEnquiry, sent: Sent): void {
  const booking = bookingOf(enquiry, ...FINISHED, 'CONFIRMED');
  const rating = Number(sent.rating);
  // A stored rating is at least 1, so a plain truth test is enough to allow just one rating per
  // booking.
  if (booking.rating) throw new Refusal(409, 'You have rated this already.');
  if (![1, 2, 3, 4, 5].includes(rating)) throw new Refusal(400, 'Choose one to five stars.');
  const review = text(sent.review) || undefined;
  Object.assign(booking, { rating, review });
  // Goes to the front, so the newest review comes first, and counts in `ratingOf` from now on.
  professionalOf(world, enquiry).reviews.unshift({ id: booking.id, rating, service: enquiry.service, review });
}
