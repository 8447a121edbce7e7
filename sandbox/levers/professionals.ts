import { type ServiceEnquiry, serviceEnquiriesIn } from '../records/serviceEnquiry';
import type { Call, OpenRoutes } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { moveBooking, quote, report } from '../services/professionals/bookings';
import { isOpenEnquiry } from '../services/professionals/enquiries';
import { professionalsIn } from '../services/professionals/profiles';

function enquiryOf({ world, body }: Call, fits: (one: ServiceEnquiry) => boolean): ServiceEnquiry {
  const found = serviceEnquiriesIn(world).find((one) => (body.enquiry ? one.id === body.enquiry : fits(one)));
  if (!found) throw new Refusal(404, 'No enquiry waits for a professional here.');
  return found;
}

const DECISIONS: Record<string, string> = { APPROVE: 'APPROVED', REJECT: 'REJECTED', RETURN: 'INFO_REQUIRED' };

export const levers: OpenRoutes = {
  'POST /send-quotation': (call) => {
    const { amount = 150_000, note = 'Inspection and report' } = call.body;
    quote(call.world, enquiryOf(call, isOpenEnquiry), { amount: String(amount), note });
  },

  'POST /move-booking': (call) => {
    const enquiry = enquiryOf(call, ({ booking }) => booking !== undefined);
    const state = text(call.body.state) || 'ACCEPTED';
    if (state === 'REPORT_SUBMITTED') {
      report(call.world, enquiry, { summary: 'No serious faults.', limitations: 'Seen from outside.', ...call.body });
    } else {
      moveBooking(call.world, enquiry, { state, scheduled_at: call.body.at ?? enquiry.booking?.scheduledAt });
    }
  },

  'POST /review-professional': ({ world, body }) => {
    const profile = [...professionalsIn(world)]
      .reverse()
      .find((one) => (body.professional ? one.id === body.professional : one.state === 'SUBMITTED'));
    if (!profile) throw new Refusal(404, 'No application waits for a review here.');
    const state = DECISIONS[text(body.decision) || 'APPROVE'] ?? 'APPROVED';
    for (const one of profile.credentials) one.isVerified ||= state === 'APPROVED';
    Object.assign(profile, { state, reviewNote: text(body.note) });
  },
};
