/*
 * Plays both sides of hiring a professional, and the office that reviews one. An enquiry is
 * opened, quoted, booked, carried out and rated, and each route looks for one at the stage it
 * needs. The changes themselves are left to the booking and enquiry services.
 */
import { type ServiceEnquiry, serviceEnquiriesIn } from '../records/serviceEnquiry';
import { MOSES } from '../samples/assetPeople';
import type { Call, OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { writeMessage } from '../services/chat/writeMessage';
import { answerBooking, book, FINISHED, moveBooking, quote, rate, report } from '../services/professionals/bookings';
import { addEnquiry, isOpenEnquiry, professionalOf } from '../services/professionals/enquiries';
import { isListed, professionalsIn, professionLabel } from '../services/professionals/profiles';

function enquiryOf({ world, body }: Call, fits: (one: ServiceEnquiry) => boolean): ServiceEnquiry {
  // A named enquiry is taken whatever its stage; the test is used only when the call names none.
  const found = serviceEnquiriesIn(world).find((one) => (body.enquiry ? one.id === body.enquiry : fits(one)));
  if (!found) throw new Refusal(404, 'No enquiry waits for a professional here.');
  return found;
}

/**
 * Counted in seconds, so 2 * DAY is 172800.
 */
const DAY = 24 * 3600;

const DECISIONS: Record<string, string> = { APPROVE: 'APPROVED', REJECT: 'REJECTED', RETURN: 'INFO_REQUIRED' };

export const levers: OpenRoutes = {
  'POST /send-quotation': (call) => {
    const enquiry = enquiryOf(call, isOpenEnquiry);
    const { services } = professionalOf(call.world, enquiry);
    const usual = Number(services.find(({ name }) => name === enquiry.service)?.price);
    // A service without a known price makes usual NaN, and rounding keeps it NaN, so the sum falls
    // back to 150000. A price of 99.6 gives 100.
    const { amount = Math.round(usual) || 150_000, note = enquiry.service } = call.body;
    quote(call.world, enquiry, { amount: String(amount), note });
  },

  'POST /ask-professional': ({ world, body }) => {
    const profile = professionalsIn(world).find((one) =>
      body.professional ? one.id === body.professional : isListed(one),
    );
    if (!profile) throw new Refusal(404, 'There is no such professional here.');
    const service = profile.services[0]?.name ?? professionLabel(profile);
    // The enquiry comes first, because it brings the thread that the message is written into.
    const { thread } = addEnquiry(world, MOSES, profile, { service });
    writeMessage(world, thread, { from: MOSES.customerId, body: 'Can you help me this week? What does it cost?' });
  },

  // The customer books an appointment for the day after tomorrow.
  'POST /accept-quotation': (call) => {
    const enquiry = enquiryOf(call, ({ state }) => state === 'QUOTED');
    // The first 11 characters are the date and the "T", so the appointment is at 07:00 UTC on that
    // day whatever the present hour.
    const scheduled_at = `${call.world.timeIn(2 * DAY).slice(0, 11)}07:00:00.000Z`;
    // The time of the quotation goes along to say which one the customer accepts.
    book(call.world, enquiry, { scheduled_at, expected_quoted_at: enquiry.quote?.quotedAt });
  },

  // The customer confirms that the work is complete, and says how it was.
  'POST /rate-service': (call) => {
    const enquiry = enquiryOf(call, ({ booking }) => booking !== undefined && FINISHED.includes(booking.state));
    const { rating = 5, review = 'Good work, and on time.' } = call.body;
    // The completion is confirmed before the rating is given, so one call takes both steps of the
    // customer.
    answerBooking(call.world, enquiry, { action: 'CONFIRM_COMPLETION' });
    rate(call.world, enquiry, { rating, review });
  },

  'POST /move-booking': (call) => {
    const enquiry = enquiryOf(call, ({ booking }) => booking !== undefined);
    const state = text(call.body.state) || 'ACCEPTED';
    if (state === 'REPORT_SUBMITTED') {
      // The call's own fields are spread last and replace the sample summary and limitations.
      report(call.world, enquiry, { summary: 'No serious faults.', limitations: 'Seen from outside.', ...call.body });
    } else {
      // Without a new time the booking keeps the one it has.
      moveBooking(call.world, enquiry, { state, scheduled_at: call.body.at ?? enquiry.booking?.scheduledAt });
    }
  },

  'POST /review-professional': ({ world, body }) => {
    // Copied before reverse, which would otherwise turn round the world's own list.
    const profile = [...professionalsIn(world)]
      .reverse()
      .find((one) => (body.professional ? one.id === body.professional : one.state === 'SUBMITTED'));
    if (!profile) throw new Refusal(404, 'No application waits for a review here.');
    const state = DECISIONS[text(body.decision) || 'APPROVE'] ?? 'APPROVED';
    // An approval verifies all credentials of the profile. Any other verdict leaves them as they
    // are, because ||= never takes back a true value.
    for (const one of profile.credentials) one.isVerified ||= state === 'APPROVED';
    Object.assign(profile, { state, reviewNote: text(body.note) });
  },
};
