/*
 * Lets a customer set up a profile as a professional, fill it and submit it. `createProfile` comes
 * first, because its answer carries the `partner_id` that the later writes need; `profilePath`
 * turns that id into the path under which samples, credentials and team members are added. Those
 * later writes have no typed answer, so the changed profile is read through `getOwnProfiles`.
 */
import { path } from '@marevo/ui/client';
import { withRecord } from '@marevo/ui/writes';
import type { AssetVertical } from '../../records/assets/AssetListing';
import type { ProfessionalApplication } from '../../records/assets/ProfessionalApplication';
import type { ServiceEnquirySummary } from '../../records/assets/ServiceEnquiry';
import { getLive, patch, post, remove } from '../call';

// The customer's own profiles as a professional. An agent who shops for them can use none of these calls.

export const getOwnProfiles = () => getLive<{ profiles: ProfessionalApplication[] }>('/consumer/assets/partner');

export const getReceivedEnquiries = () =>
  getLive<{ enquiries?: ServiceEnquirySummary[] | null }>('/consumer/assets/partner/enquiries');

interface NewProfile {
  vertical: AssetVertical;
  /** The code of the profession. */
  kind: string;
  account_type: ProfessionalApplication['account_type'];
}

export const createProfile = (profile: NewProfile) =>
  withRecord(post<{ partner_id: string }>('/consumer/assets/partner', profile));

const profilePath = (partnerId: string) => path`/consumer/assets/partner/${partnerId}`;

/** The fields of a profile that can be changed. Years are sent as digits. */
type ProfileChanges = Partial<Omit<ProfessionalApplication, 'partner_id' | 'years_experience'>> & {
  /**
   * `Omit` takes the record's own `years_experience` out first; otherwise a value would have to
   * satisfy both that type and string at once.
   */
  years_experience?: string;
};

export const changeProfile = async (partnerId: string, changes: ProfileChanges) =>
  patch(profilePath(partnerId), changes);

/**
 * Calling this accepts the terms, since `accept_terms` is fixed at true, so the customer must have
 * agreed beforehand.
 */
export const submitProfile = async (partnerId: string) =>
  post(`${profilePath(partnerId)}/submit`, { accept_terms: true });

/** A picture in base64 with its media type. */
interface Picture {
  data: string;
  mime: string;
}

/**
 * A sample may be text alone, whereas a credential extends `Picture` in full and needs both `data`
 * and `mime`.
 */
interface WorkSample extends Partial<Picture> {
  title: string;
  description: string;
  year?: string;
}

export const addWorkSample = async (partnerId: string, sample: WorkSample) =>
  post(`${profilePath(partnerId)}/portfolio`, sample);

/**
 * `profilePath` returns a finished path, so it is joined with `+`. Inside the `path` template it
 * would be passed as a value, like an id.
 */
export const removeWorkSample = async (partnerId: string, sampleId: string) =>
  remove(profilePath(partnerId) + path`/portfolio/${sampleId}`, {});

interface Credential extends Picture {
  kind: string;
  title?: string;
  issuer?: string;
  number?: string;
}

export const addCredential = async (partnerId: string, credential: Credential) =>
  post(`${profilePath(partnerId)}/credentials`, credential);

export const addTeamMember = async (partnerId: string, member: { email: string; role: 'PROFESSIONAL' | 'ADMIN' }) =>
  post(`${profilePath(partnerId)}/members`, member);

export const removeTeamMember = async (partnerId: string, memberId: string) =>
  remove(profilePath(partnerId) + path`/members/${memberId}`, {});
