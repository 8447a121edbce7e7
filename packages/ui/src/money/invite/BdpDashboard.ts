import type { ReferralEarnings, Reward } from './referrals/ReferralEarnings';

/** One code for everybody whom the partner invites. */
export interface UniversalInvite {
  code: string;
  link: string;
}

/** An invitation for one kind of people, such as "MERCHANT". */
export interface InviteChannel {
  channel: string;
  label: string;
  code?: string | null;
  link?: string | null;
}

export interface RegisteredReferral {
  referral_id: string;
  invite_channel: string;
  status: string;
  registered_at?: string | null;
}

/** The invitations of an active partner, and what came of them. */
export interface BdpDashboard {
  /** Not active while the programme is paused. */
  programme?: { active: boolean } | null;
  bdp: { universalInvite?: UniversalInvite | null; channels: InviteChannel[] };
  /** How many people were invited, by channel. */
  countsByChannel?: Record<string, number> | null;
  payouts?: { availableBalance: Reward } | null;
  earnings: ReferralEarnings;
  referrals?: RegisteredReferral[] | null;
  notices: { notice_id: string; title: string; body: string }[];
}

export const isPaused = ({ programme }: BdpDashboard) => Boolean(programme && !programme.active);
