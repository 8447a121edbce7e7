/*
 * Holds the professionals of a world and decides who may see which profile and what it shows.
 * Lookups start from the shared list in `professionalsIn`, and approval or a role in the business
 * opens a profile to a reader. Ratings, verification and labels are worked out from the stored
 * record at each call, so they follow changes to reviews and credentials without a separate
 * update. The directory row is the base that the public page extends.
 */
import type { Professional } from '../../records/professional';
import { sampleProfessionals } from '../../samples/professionals';
import { professionOf } from '../../samples/professions';
import { Refusal } from '../../server/Refusal';
import { stateOf, type World } from '../../server/World';

/** The same in every world at its start. */
export const professionalsIn = stateOf(sampleProfessionals);

export type Role = 'OWNER' | 'ADMIN' | 'PROFESSIONAL';

/** What somebody is in a professional's business; nothing for a stranger. */
export function roleIn({ ownerId, members }: Professional, personId: string): Role | undefined {
  // The owner is tested first and so stays OWNER even if the member list gives the same person
  // another role.
  return ownerId === personId ? 'OWNER' : members.find(({ account_id }) => account_id === personId)?.role;
}

/**
 * Any state but APPROVED keeps a profile from strangers and from new enquiries.
 */
export const isListed = ({ state }: Professional): boolean => state === 'APPROVED';

/** Whether a professional works in this district. Without a district, everybody fits. */
export const serves = ({ service_districts }: Professional, district: string | undefined): boolean =>
  !district || service_districts.includes(district);

/** A profile that everybody may read once it is approved, and its own people before that. */
export function profileFor(world: World, personId: string, id: unknown): Professional {
  // An unapproved profile and an unknown id end in the same 404, so a stranger can't learn that a
  // profile is waiting for approval.
  const found = professionalsIn(world).find((one) => one.id === id);
  if (found && (isListed(found) || roleIn(found, personId))) return found;
  throw new Refusal(404, 'This professional is not on Marevo.');
}

/**
 * Without reviews the rating is null, since 0 / 0 would give NaN. The mean is not rounded: ratings
 * of 5, 4 and 4 give 13 / 3, about 4.33.
 */
export const ratingOf = ({ reviews }: Professional) => ({
  rating: reviews.length > 0 ? reviews.reduce((sum, { rating }) => sum + rating, 0) / reviews.length : null,
  ratings: reviews.length,
});

export function verificationOf({ state, credentials }: Professional) {
  // Identity and business registration are left out because they have flags of their own below.
  // The two counts don't overlap: with a verified IDENTITY, one verified diploma and one
  // unverified, both are 1, so "submitted" means still unverified and not the total.
  const count = (isVerified: boolean) =>
    credentials.filter(
      (one) => one.isVerified === isVerified && !['IDENTITY', 'BUSINESS_REGISTRATION'].includes(one.kind),
    ).length;
  // One verified paper of a kind is enough, even beside unverified ones of the same kind.
  const isVerified = (kind: string) => credentials.some((one) => one.kind === kind && one.isVerified);
  return {
    profileStatus: state,
    identityVerified: isVerified('IDENTITY'),
    businessVerified: isVerified('BUSINESS_REGISTRATION'),
    qualificationsVerified: count(true),
    qualificationsSubmitted: count(false),
  };
}

/**
 * A profession without a label shows its bare `kind`, so there is some text to display.
 */
export const professionLabel = ({ vertical, kind }: Professional): string =>
  professionOf(vertical, kind)?.label ?? kind;

/** A row of the directory. */
export const profileSummary = (one: Professional, matchReasons: string[] = []) => ({
  partnerId: one.id,
  business_name: one.business_name,
  professionLabel: professionLabel(one),
  service_districts: one.service_districts,
  verification: verificationOf(one),
  availabilityStatus: one.availability_status,
  matchReasons,
  ...ratingOf(one),
});

export const statusLabel = ({ isVerified }: { isVerified: boolean }): string =>
  isVerified ? 'Verified' : 'Submitted, not yet verified';

/** The public page of a professional. */
export const profilePage = (one: Professional, personId: string, completedServices: number) => ({
  ...profileSummary(one),
  vertical: one.vertical,
  accountType: one.account_type,
  listed: isListed(one),
  own: one.ownerId === personId,
  availability_note: one.availability_note,
  bio: one.bio,
  specialisations: one.specialisations,
  baseTown: one.base_town,
  baseDistrict: one.base_district,
  yearsExperience: one.years_experience,
  qualifications: one.qualifications,
  pricing_note: one.pricing_note,
  completedServices,
  contactPhone: null,
  contactEmail: null,
  services: one.services,
  portfolio: one.portfolio,
  credentials: one.credentials.map((credential) => ({ ...credential, statusLabel: statusLabel(credential) })),
  reviews: one.reviews,
  disclaimer: 'Professionals work on their own account. Marevo checks their papers, not their work.',
});
