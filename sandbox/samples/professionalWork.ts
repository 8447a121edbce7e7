/*
 * Shows a customer on both sides of professional help. Two professional profiles that the customer
 * owns are stored first, because the enquiries look profiles up by id. Enquiries then go out from
 * the customer to other professionals, and come in from two other people to the customer's
 * approved profile. Each one gets a short conversation between the buyer and the owner of the
 * profile.
 */
import { idOf } from '../records/idOf';
import { professional } from '../records/professional';
import type { ServiceEnquiry } from '../records/serviceEnquiry';
import type { World } from '../server/World';
import { addEnquiry } from '../services/professionals/enquiries';
import { professionalsIn, profileFor } from '../services/professionals/profiles';
import { shopperOf } from '../services/shopping/shopperOf';
import { RONALD, SARAH } from './assetPeople';
import { talk } from './talk';

const DAY = 24 * 3600;

/** A customer who has asked professionals for help, and is one too. */
export function addProfessionalWork(world: World, customerId: string): void {
  const customer = shopperOf(world, customerId);
  const valuer = professional({
    id: 'own-valuer',
    ownerId: customerId,
    vertical: 'PROPERTY',
    kind: 'PROPERTY_VALUER',
    state: 'APPROVED',
    account_type: 'BUSINESS',
    business_name: 'Nansubuga Valuers',
    contact_phone: customer.phone ?? '',
    bio: 'Valuations of land and houses.',
    base_district: 'Kampala',
    service_districts: ['Kampala', 'Jinja'],
    services: [{ code: 'value', name: 'Valuation report', description: '', pricing_model: 'FIXED', price: 300_000 }],
    members: [{ member_id: 'member-ronald', role: 'PROFESSIONAL', account_id: idOf(RONALD.customerId) }],
  });
  // The counterpart of the approved profile: an application sent back for more information, with
  // the note that says what to add.
  const mechanic = professional({
    id: 'own-mechanic',
    ownerId: customerId,
    vertical: 'MOTORS',
    kind: 'MECHANIC',
    state: 'INFO_REQUIRED',
    draft_step: 9,
    business_name: 'Amina repairs',
    contact_phone: customer.phone ?? '',
    bio: 'I repair brakes and engines where the car stands.',
    base_district: 'Kampala',
    service_districts: ['Kampala'],
    specialisations: ['ENGINES', 'BRAKES'],
    services: [{ code: 'brakes', name: 'Brake repair', description: '', pricing_model: 'FROM', price: 60_000 }],
    reviewNote: 'Please add a photo of your national ID.',
  });
  professionalsIn(world).push(valuer, mechanic);

  // `buyer` defaults to the customer, which suits outgoing enquiries; incoming ones must pass
  // somebody else, or the customer would be writing to themselves. The first service of the
  // profile names the enquiry, with 'Help' when it has none, and `fields` can replace it.
  const add = (id: string, professionalId: string, fields: Partial<ServiceEnquiry>, buyer = customer) => {
    const one = profileFor(world, customerId, professionalId);
    const service = one.services[0]?.name ?? 'Help';
    const enquiry = addEnquiry(world, buyer, one, { id, service, ...fields });
    enquiry.thread.messages = talk(world, [
      [buyer.customerId, 2000, 'Can you help me this week?'],
      [one.ownerId, 1900, 'Yes, from Thursday on.'],
    ]);
  };
  const quote = {
    amount: '180000',
    note: 'Inspection and report',
    quotedAt: world.timeIn(-DAY),
    validUntil: world.timeIn(6 * DAY),
  };
  // Keeps the date and the 'T' of an ISO time, 11 characters, and sets the hour to 07:00 UTC,
  // which is ten in the morning in Uganda.
  const tenOClock = (days: number) => `${world.timeIn(days * DAY).slice(0, 11)}07:00:00.000Z`;
  // Describes a finished visit of yesterday. The incoming booking spreads it as well and replaces
  // the id, state and time, keeping just the location.
  const booking = {
    id: 'booking-done',
    state: 'REPORT_SUBMITTED',
    scheduledAt: tenOClock(-1),
    location: 'Ntinda',
  };
  const report = { summary: 'The engine is sound.', limitations: 'The gearbox was not opened.' };
  add('enquiry-quoted', 'kato-vehicle-checks', { state: 'QUOTED', quote, listingId: 'toyota-premio-2008' });
  add('enquiry-done', 'kato-vehicle-checks', { state: 'BOOKED', quote, booking: { ...booking, report } });
  add('enquiry-boundary', 'namata-surveyors', { listingId: 'plot-entebbe' });
  // The second spread must come last: it puts the other person's id over the customer's, while
  // fields it doesn't name stay those of the customer.
  add('enquiry-from-ronald', 'own-valuer', {}, { ...customer, ...RONALD });
  add(
    'enquiry-from-sarah',
    'own-valuer',
    {
      state: 'BOOKED',
      booking: { ...booking, id: 'booking-sarah', state: 'REQUESTED', scheduledAt: tenOClock(2) },
    },
    { ...customer, ...SARAH },
  );
}
