import { typedCount } from '@marevo/ui';
import type { changeProfile } from '../../api/calls/professionalProfiles';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';

export const PROFESSIONAL_APPLICATION_STEPS = [
  'Field',
  'Account type',
  'Profession',
  'Identity & contact',
  'Professional details',
  'Services',
  'Service areas',
  'Work samples',
  'Documents',
  'Review & terms',
];

/** The first step that edits a profile: those before it create one. */
export const FIRST_SAVED_STEP = 4;
export const LAST_STEP = PROFESSIONAL_APPLICATION_STEPS.length;

/** What was typed. A text that was never touched is missing, and not sent. */
export interface ApplicationForm {
  business_name?: string;
  contact_phone?: string;
  contact_email?: string;
  business_registration_no?: string;
  bio?: string;
  qualifications?: string;
  years_experience?: string;
  base_district?: string;
  base_town?: string;
  service_districts?: string[];
  availability_note?: string;
  [pricingNote: PricingNote]: string | undefined;
}

/** Each profile has a note of its own, all else that is typed goes into all of them. */
type PricingNote = `pricing_note ${string}`;
export const pricingNoteOf = (profileId: string): PricingNote => `pricing_note ${profileId}`;

/** The form of somebody who goes on with an application, or edits a profile. */
export const formOf = (profile: ProfessionalApplication): ApplicationForm => ({
  business_name: profile.business_name ?? '',
  contact_phone: profile.contact_phone ?? '',
  contact_email: profile.contact_email ?? '',
  business_registration_no: profile.business_registration_no ?? '',
  bio: profile.bio ?? '',
  qualifications: profile.qualifications ?? '',
  years_experience: String(profile.years_experience ?? ''),
  base_district: profile.base_district ?? '',
  base_town: profile.base_town ?? '',
  service_districts: profile.service_districts ?? [],
  availability_note: profile.availability_note ?? '',
  ...({ [pricingNoteOf(profile.partner_id)]: profile.pricing_note ?? '' } satisfies Record<PricingNote, string>),
});

/** The form of somebody who has just begun: what is saved by now, and nothing that was never touched. */
export const savedForm = (profiles: ProfessionalApplication[]): ApplicationForm =>
  Object.fromEntries(
    profiles.flatMap((profile) => Object.entries(formOf(profile)).filter(([, saved]) => saved?.length)),
  );

/** The step to go on with. An approved profile is edited from the start: the last step asks for a new review. */
export const stepOf = ({ state, draft_step }: ProfessionalApplication): number =>
  state === 'APPROVED' || state === 'SUSPENDED'
    ? FIRST_SAVED_STEP
    : Math.min(Math.max(draft_step ?? FIRST_SAVED_STEP, FIRST_SAVED_STEP), LAST_STEP);

type Changes = Parameters<typeof changeProfile>[1];

/** What a step saves in one of the profiles. */
export function stepChanges(step: number, form: ApplicationForm, profileId: string): Changes {
  const { business_name, contact_phone, contact_email, bio, qualifications } = form;
  const { years_experience: years = '', service_districts, base_district, base_town, availability_note } = form;
  switch (step) {
    case 4:
      return { business_name, contact_phone, contact_email };
    case 5:
      return {
        business_registration_no: form.business_registration_no || undefined,
        years_experience: (typedCount(years) ?? years) || undefined,
        bio,
        qualifications,
      };
    case 6:
      return { pricing_note: form[pricingNoteOf(profileId)] };
    case 7:
      return { service_districts, base_district, base_town, availability_note };
    default:
      return {};
  }
}

/** The form's fields for what a step saves. */
export const stepFields = (step: number, profileIds: string[]) =>
  (step === 6 ? profileIds.map(pricingNoteOf) : Object.keys(stepChanges(step, {}, ''))) as (keyof ApplicationForm)[];
