/*
 * Turns a customer's request into an enquiry with its first message. Everything the customer sent
 * is checked before the enquiry is added, so a refusal there leaves no empty conversation behind.
 * The requirement, place and date become lines of one chat message, while the service and the
 * listing are kept on the enquiry itself.
 */
import type { Account } from '../../records/account';
import type { ServiceEnquiry } from '../../records/serviceEnquiry';
import type { Shopper } from '../../records/shopper';
import type { Call } from '../../server/Family';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import { listingFor } from '../assets/listings';
import { visitStart } from '../assets/visits';
import { sendMessage } from '../chat/sendMessage';
import { addEnquiry } from './enquiries';
import { isListed, professionLabel, profileFor } from './profiles';

/**
 * The zone is fixed, so the server's own clock setting doesn't matter: 09:00 UTC reads as 12:00.
 */
const ugandaTime = (instant: string) =>
  new Date(instant).toLocaleString('en-GB', { timeZone: 'Africa/Kampala', dateStyle: 'medium', timeStyle: 'short' });

/** A customer asks a professional, who answers after a while. */
export function startEnquiry(call: Call, customer: Shopper, account: Account): ServiceEnquiry {
  const { world, params, body } = call;
  const { customerId } = customer;
  // This also lets the business's own people open an unapproved profile, which is why `isListed`
  // is tested again below.
  const one = profileFor(world, customerId, params.professional);
  if (one.ownerId === customerId) throw new Refusal(403, 'This is your own profile.');
  if (!isListed(one) || one.availability_status === 'NOT_ACCEPTING') {
    throw new Refusal(409, 'This professional takes no new work now.');
  }
  // Without a code there is no service, and the enquiry takes the profession's label as its name
  // instead.
  const service = one.services.find(({ code }) => code === body.service_code);
  if (body.service_code && !service) throw new Refusal(409, 'This service is no longer offered.');
  const listing = body.listing_id ? listingFor(world, customerId, body.listing_id) : undefined;
  const requirement = text(body.requirement);
  if (!requirement) throw new Refusal(400, 'Say what you need.');
  const district = text(body.district);
  const wishes = [
    requirement,
    ...(district ? [`Where: ${district}`] : []),
    ...(body.preferred_date ? [`When: ${ugandaTime(visitStart(world, body.preferred_date))}`] : []),
  ];

  const enquiry = addEnquiry(world, customer, one, {
    service: service?.name ?? professionLabel(one),
    listingId: listing?.id,
  });
  // `addEnquiry` puts the customer first, so `self` is the sender.
  const [self, other] = enquiry.thread.members;
  sendMessage({ ...call, body: { body: wishes.join('\n') } }, account, { thread: enquiry.thread, self, other });
  return enquiry;
}
