import { stateOf } from '../server/World';
import { newId } from './newId';

export interface Referral {
  id: string;
  channel: 'CUSTOMER' | 'MERCHANT' | 'DELIVERY_PARTNER' | 'PUDO_PARTNER';
  status: 'INVITED' | 'SIGNED_UP' | 'ACTIVE' | 'EXPIRED' | 'REJECTED';
  underReview: boolean;
  earned: number;
  /** Earned as well, but the waiting period of the order isn't over. */
  waiting: number;
  registeredAt?: string;
  earnsUntil?: string;
}

export function referral(fields: Partial<Referral> = {}): Referral {
  return {
    id: newId('referral'),
    channel: 'CUSTOMER',
    status: 'ACTIVE',
    underReview: false,
    earned: 0,
    waiting: 0,
    ...fields,
  };
}

/** Somebody who invites people to the platform and earns from what they do there. */
export interface InvitationPartner {
  status: 'PENDING_REVIEW' | 'ACTIVE' | 'SUSPENDED' | 'REJECTED';
  reviewNote?: string;
  code: string;
  referrals: Referral[];
  notices: { notice_id: string; title: string; body: string }[];
}

/** By account. */
export const invitationPartnersIn = stateOf(() => new Map<string, InvitationPartner>());

export function invitationPartner(fields: Partial<InvitationPartner> = {}): InvitationPartner {
  return { status: 'ACTIVE', code: 'NAKATO24', referrals: [], notices: [], ...fields };
}
