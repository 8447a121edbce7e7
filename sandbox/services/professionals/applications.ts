/*
 * Carries a professional's profile from its start to its submission, and shows it to its own
 * people. startProfile adds a profile to the world, saveProfile fills it in step by step, and
 * submitProfile lets it through once the checklist has no gaps. The same checklist appears in
 * applicationView, so people see beforehand what would stop them. All of them change or read the
 * record that the world holds, so a change counts at once.
 */
import { type Professional, professional } from '../../records/professional';
import { serviceEnquiriesIn } from '../../records/serviceEnquiry';
import { professionOf } from '../../samples/professions';
import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';
import type { World } from '../../server/World';
import { verticalOf } from '../assets/verticalOf';
import { bookingView } from './enquiries';
import { professionalsIn, type Role, ratingOf, roleIn, statusLabel, verificationOf } from './profiles';

type Sent = Record<string, unknown>;

/** A profile in which this person has one of these roles. */
export function ownProfile(world: World, personId: string, id: unknown, ...roles: Role[]): Professional {
  const found = professionalsIn(world).find((one) => one.id === id);
  const role = found && roleIn(found, personId);
  // Somebody without a role gets the same answer as for an id that doesn't exist, so the reply
  // doesn't tell that the profile is there. Only people who belong to it can reach the 403 below.
  if (!found || !role) throw new Refusal(404, 'This profile does not exist.');
  if (!roles.includes(role)) throw new Refusal(403, 'Only the owner of this profile can do this.');
  return found;
}

export function startProfile(world: World, ownerId: string, sent: Sent): Professional {
  const vertical = verticalOf(sent.vertical);
  const kind = text(sent.kind);
  if (!professionOf(vertical, kind)) throw new Refusal(400, 'Choose your profession.');
  // A person may hold one profile in each field. A draft counts already, while a rejected profile
  // leaves the field open for a new start.
  const isHeld = professionalsIn(world).some(
    (one) => one.ownerId === ownerId && one.vertical === vertical && one.state !== 'REJECTED',
  );
  if (isHeld) throw new Refusal(409, 'You already have a profile in this field.');
  // Whatever is not exactly BUSINESS becomes INDIVIDUAL, which also decides whether the checklist
  // asks for a business registration.
  const account_type = sent.account_type === 'BUSINESS' ? 'BUSINESS' : 'INDIVIDUAL';
  const started = professional({ ownerId, vertical, kind, account_type });
  professionalsIn(world).push(started);
  return started;
}

/**
 * The fields that saveProfile copies as plain text. A name that is not handled there is ignored,
 * so a request can't set the state or the owner.
 */
const TEXTS = [
  'business_name',
  'contact_phone',
  'contact_email',
  'business_registration_no',
  'bio',
  'qualifications',
  'base_district',
  'base_town',
  'availability_note',
  'pricing_note',
] as const;

const AVAILABILITY = ['ACCEPTING', 'LIMITED', 'NOT_ACCEPTING'];

/**
 * Anything but a list becomes an empty list, and entries without text are dropped.
 */
const texts = (sent: unknown) => (Array.isArray(sent) ? sent.map(text).filter(Boolean) : []);

function services(sent: unknown): Professional['services'] {
  const list: Sent[] = Array.isArray(sent) ? sent : [];
  // The list is rebuilt as a whole, so a service that is not sent again is gone. One without a
  // code is numbered by its position: the third becomes "service-3".
  return list.map((one, index) => {
    if (!text(one.name)) throw new Refusal(400, 'Name the service.');
    // The price is kept as text, so a price of 0 stays as "0", while a missing or empty one leaves
    // the field out.
    const price = text(String(one.price ?? ''));
    return {
      code: text(one.code) || `service-${index + 1}`,
      name: text(one.name),
      description: text(one.description),
      pricing_model: text(one.pricing_model) || 'QUOTE',
      ...(price && { price }),
    };
  });
}

/** Saves what is in the request; the rest stays. */
export function saveProfile(profile: Professional, sent: Sent): void {
  // Drafts, profiles with a request for more information, approved ones and suspended ones can
  // still be edited.
  if (['SUBMITTED', 'UNDER_REVIEW', 'REJECTED'].includes(profile.state)) {
    throw new Refusal(409, 'This profile can’t be changed while Marevo looks at it.');
  }
  if ('availability_status' in sent && !AVAILABILITY.includes(text(sent.availability_status))) {
    throw new Refusal(400, 'Choose whether you take new work.');
  }
  // Changes are collected first and applied together at the end, so a service without a name
  // refuses the whole request and leaves the profile as it was.
  const change: Partial<Professional> = {};
  // What counts is whether the name is in the request, not its value: an empty text clears the
  // field, and a name left out keeps it.
  for (const name of TEXTS) if (name in sent) change[name] = text(sent[name]);
  if ('years_experience' in sent) change.years_experience = Number(sent.years_experience) || 0;
  // A step of 0, or one that is no number, keeps the old step, unlike the years above, which fall
  // back to 0.
  if ('draft_step' in sent) change.draft_step = Number(sent.draft_step) || profile.draft_step;
  if ('availability_status' in sent) change.availability_status = text(sent.availability_status);
  if ('specialisations' in sent) change.specialisations = texts(sent.specialisations);
  if ('service_districts' in sent) change.service_districts = texts(sent.service_districts);
  if ('services' in sent) change.services = services(sent.services);
  Object.assign(profile, change);
}

function checklistOf(profile: Professional) {
  const { business_name, bio, contact_phone, service_districts, credentials, portfolio, account_type } = profile;
  // Everybody shows an identity, a business its registration too, and the profession may ask for
  // more on top.
  const requiredEvidence = [
    'IDENTITY',
    ...(account_type === 'BUSINESS' ? ['BUSINESS_REGISTRATION'] : []),
    ...(professionOf(profile.vertical, profile.kind)?.evidence ?? []),
  ];
  const item = (key: string, label: string, done: boolean, required = true) => ({ key, label, done, required });
  // A document is done as soon as a credential of its kind is there, whatever its review says. The
  // terms have no field of their own: they are read from the state, which leaves DRAFT or
  // INFO_REQUIRED when the profile is submitted.
  const items = [
    item('contact', 'Name and phone', business_name !== '' && contact_phone !== ''),
    item('about', 'About you', bio !== ''),
    item('services', 'At least one service', profile.services.length > 0),
    item('areas', 'Where you work', service_districts.length > 0),
    item('portfolio', 'Work samples', portfolio.length > 0, false),
    ...requiredEvidence.map((kind) =>
      item(
        kind,
        `Document: ${kind.toLowerCase().replaceAll('_', ' ')}`,
        credentials.some((one) => one.kind === kind),
      ),
    ),
    item('terms', 'Terms accepted', !['DRAFT', 'INFO_REQUIRED'].includes(profile.state)),
  ];
  const required = items.filter((one) => one.required);
  // Work samples are optional and don't count. An individual whose profession asks for no further
  // papers has 6 required items; with all but the terms done that is 5 of 6, shown as 83.
  const completionPercent = Math.round((100 * required.filter(({ done }) => done).length) / required.length);
  return { completionPercent, requiredEvidence, items };
}

export function submitProfile(profile: Professional, { accept_terms }: Sent): void {
  if (['SUBMITTED', 'UNDER_REVIEW'].includes(profile.state))
    throw new Refusal(409, 'This application was sent already.');
  if (accept_terms !== true) throw new Refusal(400, 'Accept the terms first.');
  // The terms item is left out, because it only becomes done through the change of state below and
  // would otherwise block each first submission.
  const missing = checklistOf(profile).items.filter(({ key, done, required }) => required && !done && key !== 'terms');
  if (missing.length > 0) throw new Refusal(409, `Still missing: ${missing.map(({ label }) => label).join(', ')}.`);
  // The old note goes, so a request that was answered is no longer shown once the profile is sent
  // again.
  Object.assign(profile, { state: 'SUBMITTED', reviewNote: '' });
}

/**
 * Looked up by the profile's state; a state that is not listed here gives no next action.
 */
const NEXT: Record<string, string> = {
  DRAFT: 'Finish your application and send it to Marevo.',
  SUBMITTED: 'Marevo has your application. This takes up to three days.',
  UNDER_REVIEW: 'Marevo is checking your papers.',
  INFO_REQUIRED: 'Add what Marevo asked for and send it again.',
  APPROVED: 'Customers can find you. Answer enquiries within a day.',
  REJECTED: 'You can register again in this field.',
  SUSPENDED: 'Contact Marevo Support.',
};

/** A profile as its own people see it. */
export function applicationView(world: World, profile: Professional, personId: string) {
  // The owner's id and the reviews are taken out of what is sent, and the credentials return under
  // another name with a label for their status. A new field on the record goes out with the rest
  // unless it is taken out here too.
  const { id, ownerId: _private, credentials, reviews: _shown, reviewNote, ...fields } = profile;
  // The note is shown as a request only while information is asked for, and an empty note becomes
  // null. Only enquiries that led to a booking with this profile are listed.
  return {
    ...fields,
    partner_id: id,
    role: roleIn(profile, personId),
    credentialList: credentials.map((one) => ({ ...one, statusLabel: statusLabel(one) })),
    checklist: checklistOf(profile),
    info_requested_note: profile.state === 'INFO_REQUIRED' ? reviewNote : null,
    review_note: reviewNote || null,
    nextAction: NEXT[profile.state],
    verification: verificationOf(profile),
    bookings: serviceEnquiriesIn(world).flatMap((one) =>
      one.professionalId === id && one.booking ? [bookingView(one)] : [],
    ),
    ...ratingOf(profile),
  };
}
