import { BRAND_NAMES } from '../../../brand/brandNames';
import { formatDate } from '../../../format/formatDate';
import { formatNumber } from '../../../format/formatUgx';
import { hundredths } from '../../../format/hundredths';
import type { Referral, Reward } from './ReferralEarnings';

const REFERRAL_STATUS_LABEL: Record<string, string> = {
  INVITED: 'Invited',
  SIGNED_UP: 'Registered',
  ACTIVE: 'Live',
  EXPIRED: 'Period ended',
  REJECTED: 'Not eligible',
};

const REFERRED_TYPE_LABEL: Record<string, string> = {
  CUSTOMER: 'Customer',
  MERCHANT: 'Merchant Partner',
  RIDER: 'Delivery Partner',
  PUDO_PARTNER: BRAND_NAMES.pickupPartner,
};

export const rewardText = (reward?: Reward) => `UGX ${formatNumber(reward ?? 0, 3)}`;

export const isSome = (reward?: Reward) => hundredths(reward ?? 0) > 0;

/** Who came, and how far they are. */
export function referralTitle({ referred_type, review_status, status }: Referral): string {
  const state = review_status === 'UNDER_REVIEW' ? 'Under review' : (REFERRAL_STATUS_LABEL[status] ?? status);
  return `${REFERRED_TYPE_LABEL[referred_type] ?? 'Invitee'} · ${state}`;
}

export function referralReward({ earned, pendingQualification, window_ends_at }: Referral): string {
  const parts = [
    `Earned ${rewardText(earned)}`,
    isSome(pendingQualification) && `pending ${rewardText(pendingQualification)}`,
    window_ends_at && `earns until ${formatDate(window_ends_at)}`,
  ];
  return parts.filter(Boolean).join(' · ');
}

/** The kind of person whom an invitation channel brings. */
export function channelTitle(channel: string): string {
  return REFERRED_TYPE_LABEL[channel === 'DELIVERY_PARTNER' ? 'RIDER' : channel] ?? 'Referral';
}
