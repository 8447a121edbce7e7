import { serviceEnquiriesIn } from '../records/serviceEnquiry';
import { PROFESSIONS } from '../samples/professions';
import type { Call, Family } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { listingFor } from '../services/assets/listings';
import { verticalOf } from '../services/assets/verticalOf';
import { sendMessage } from '../services/chat/sendMessage';
import { answerBooking, book, quote, rate } from '../services/professionals/bookings';
import { enquiryPage, enquirySummary, findEnquiry, isOpenEnquiry, note } from '../services/professionals/enquiries';
import {
  isListed,
  professionalsIn,
  profileFor,
  profilePage,
  profileSummary,
  serves,
} from '../services/professionals/profiles';
import { startEnquiry } from '../services/professionals/startEnquiry';
import { ownRoutes } from '../services/shopping/customerRoutes';
import { matches } from '../services/shopping/goods';

/** Who can help with what, those near the customer first. */
function directory({ world, query }: Call, customerId: string) {
  const vertical = verticalOf(query.vertical);
  const listing = query.listing_id ? listingFor(world, customerId, query.listing_id) : undefined;
  const district = query.district || listing?.district;
  const found = professionalsIn(world).filter(
    (one) =>
      isListed(one) &&
      one.vertical === vertical &&
      (!query.profession || one.kind === query.profession) &&
      (!query.specialisation || one.specialisations.includes(query.specialisation)) &&
      (query.service_area_only !== 'true' || serves(one, district)) &&
      (query.available !== 'true' || one.availability_status !== 'NOT_ACCEPTING') &&
      matches([one.business_name, one.kind, ...one.services.map(({ name }) => name)].join(' '), query.q),
  );
  found.sort((a, b) => Number(serves(b, district)) - Number(serves(a, district)));
  const [offset, limit] = [Number(query.offset) || 0, Number(query.limit) || 20];
  return {
    professionals: found
      .slice(offset, offset + limit)
      .map((one) => profileSummary(one, district && serves(one, district) ? [`Serves ${district}`] : [])),
    hasMore: offset + limit < found.length,
    offset,
    ...(offset === 0 && {
      context: { listingTitle: listing?.title, district },
      orderNote: 'Those who serve your district come first. Nobody pays for a place in this list.',
    }),
  };
}

/** Independent professionals for vehicles and property. An agent can't ask them for a customer. */
export const family: Family = {
  base: '/consumer/assets',
  signedIn: ownRoutes({
    'GET /professionals/taxonomy': ({ query }) => ({
      professions: PROFESSIONS[verticalOf(query.vertical)].map(
        ({ code, label, plural, specialisations, services }) => ({ code, label, plural, specialisations, services }),
      ),
    }),
    'GET /professionals': (call, { customerId }) => directory(call, customerId),
    'GET /professionals/profile/:professional': ({ world, params }, { customerId }) => {
      const one = profileFor(world, customerId, params.professional);
      const done = serviceEnquiriesIn(world).filter(
        ({ professionalId, booking }) => professionalId === one.id && booking?.state === 'CONFIRMED',
      );
      return profilePage(one, customerId, done.length);
    },
    'POST /professionals/profile/:professional/enquiries': (call, customer, { account }) => ({
      enquiryId: startEnquiry(call, customer, account).id,
    }),
    'POST /professionals/profile/:professional/complaints': ({ world, params, body }, { customerId }) => {
      profileFor(world, customerId, params.professional);
      if (!text(body.description)) throw new Refusal(400, 'Say what happened.');
    },

    'GET /service-enquiries': ({ world }, { customerId }) => ({
      enquiries: serviceEnquiriesIn(world)
        .filter((one) => one.customerId === customerId)
        .map((one) => enquirySummary(world, one)),
    }),
    'GET /service-enquiries/:enquiry': ({ world, params }, { customerId }) => {
      const { enquiry, side } = findEnquiry(world, customerId, { id: params.enquiry });
      return enquiryPage(world, enquiry, side);
    },
    'POST /service-enquiries/:enquiry/messages': (call, { customerId }, { account }) => {
      const { enquiry, side } = findEnquiry(call.world, customerId, { id: call.params.enquiry });
      const { thread, state } = enquiry;
      if (state === 'CANCELLED' || state === 'DECLINED') throw new Refusal(409, 'This enquiry is closed.');
      const [customer, professional] = thread.members;
      const sides =
        side === 'CUSTOMER' ? { self: customer, other: professional } : { self: professional, other: customer };
      const written = { ...call, body: { body: text(call.body.message) } };
      return { message_id: sendMessage(written, account, { thread, ...sides }).id };
    },
    'POST /service-enquiries/:enquiry/quote': ({ world, params, body }, { customerId }) =>
      quote(world, findEnquiry(world, customerId, { id: params.enquiry, side: 'PROFESSIONAL' }).enquiry, body),
    'POST /service-enquiries/:enquiry/close': ({ world, params }, { customerId }) => {
      const { enquiry, side } = findEnquiry(world, customerId, { id: params.enquiry });
      if (!isOpenEnquiry(enquiry)) throw new Refusal(409, 'This enquiry can’t be closed now.');
      enquiry.state = side === 'CUSTOMER' ? 'CANCELLED' : 'DECLINED';
      note(world, enquiry, side === 'CUSTOMER' ? 'The customer closed the enquiry.' : 'The enquiry was declined.');
    },
    'POST /service-enquiries/:enquiry/book': ({ world, params, body }, { customerId }) =>
      book(world, findEnquiry(world, customerId, { id: params.enquiry, side: 'CUSTOMER' }).enquiry, body),

    'POST /professionals/bookings/:booking/action': ({ world, params, body }, { customerId }) =>
      answerBooking(world, findEnquiry(world, customerId, { id: params.booking, side: 'CUSTOMER' }).enquiry, body),
    'POST /professionals/bookings/:booking/rate': ({ world, params, body }, { customerId }) =>
      rate(world, findEnquiry(world, customerId, { id: params.booking, side: 'CUSTOMER' }).enquiry, body),
  }),
};
