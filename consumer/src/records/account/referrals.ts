/*
 * Describes the customer's invitations and earnings from them, and gives the known invitation
 * statuses a label and a badge tone.
 */
import type { BadgeTone, ReferralEarningsSummary } from '@marevo/ui';
import type { ComponentProps } from 'react';

/** Somebody whom the customer invited. */
export interface ReferralInvitation {
  referral_id: string;
  status: string;
  invited_at: string;
  signed_up_at?: string | null;
  invitee_phone_masked?: string | null;
  channel?: string | null;
}

/**
 * The value type includes undefined, so code that looks up a status has to handle one that isn't
 * listed.
 */
export const REFERRAL_STATUS_LABEL: Record<string, { label: string; tone: BadgeTone } | undefined> = {
  INVITED: { label: 'Invited', tone: 'neutral' },
  SIGNED_UP: { label: 'Joined', tone: 'success' },
  ACTIVE: { label: 'Active', tone: 'success' },
  EXPIRED: { label: 'Ended', tone: 'neutral' },
  REJECTED: { label: 'Not eligible', tone: 'neutral' },
};

export interface InviteEarnOverview {
  /**
   * Taken from the props of the component, so a change to what it accepts shows up here as a type
   * change.
   */
  earnings: ComponentProps<typeof ReferralEarningsSummary>['earnings'];
  notices?: { notice_id: string; title: string; body: string; created_at: string }[] | null;
}
