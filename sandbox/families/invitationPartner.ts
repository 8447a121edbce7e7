import {
  type InvitationPartner,
  invitationPartner,
  invitationPartnersIn,
  type Referral,
} from '../records/invitationPartner';
import type { Call, Family, SignedIn } from '../server/Family';
import { text } from '../server/fields';
import { Refusal } from '../server/Refusal';
import { accountRoutes } from '../services/money/accountRoutes';
import { payoutRoutes } from '../services/money/payoutRoutes';
import { available, payoutTotals, walletOf } from '../services/money/wallet';
import { phoneNumber } from '../services/phoneNumber';

const CHANNELS: Record<Referral['channel'], { label: string; type: string }> = {
  CUSTOMER: { label: 'Customers', type: 'CUSTOMER' },
  MERCHANT: { label: 'Merchants', type: 'MERCHANT' },
  DELIVERY_PARTNER: { label: 'Delivery partners', type: 'RIDER' },
  PUDO_PARTNER: { label: 'DUVO rodidaru', type: 'PUDO_PARTNER' },
};

const partnerOf = ({ world }: Call, { account }: SignedIn) => invitationPartnersIn(world).get(account.id);

function state(partner: InvitationPartner | undefined) {
  return { bdp: partner ? { status: partner.status, reviewNote: partner.reviewNote } : null };
}

function activePartner(call: Call, who: SignedIn): InvitationPartner {
  const partner = partnerOf(call, who);
  if (partner?.status !== 'ACTIVE') throw new Refusal(403, 'Your invitations are not ready.');
  return partner;
}

const sum = (referrals: Referral[], field: 'earned' | 'waiting') =>
  referrals.reduce((total, one) => total + one[field], 0);

function rewards(call: Call, who: SignedIn) {
  const { referrals } = activePartner(call, who);
  const wallet = walletOf(call.world, who.account.id);
  return {
    earned: wallet.earned,
    paid: payoutTotals(call.world, wallet).paid,
    pending: available(wallet),
    pendingQualification: sum(referrals, 'waiting'),
    reversed: 0,
    referrals: referrals.map((one) => ({
      referral_id: one.id,
      referred_type: CHANNELS[one.channel].type,
      review_status: one.underReview ? 'UNDER_REVIEW' : 'CLEARED',
      status: one.status,
      earned: one.earned,
      pendingQualification: one.waiting,
      window_ends_at: one.earnsUntil,
    })),
  };
}

function dashboard(call: Call, who: SignedIn) {
  const { code, referrals, notices } = activePartner(call, who);
  const channels = Object.entries(CHANNELS);
  return {
    programme: { active: true },
    bdp: {
      universalInvite: { code, link: `https://marevo.example/join/${code}` },
      channels: channels.map(([channel, { label }]) => ({ channel, label })),
    },
    countsByChannel: Object.fromEntries(
      channels.map(([channel]) => [channel, referrals.filter((one) => one.channel === channel).length]),
    ),
    payouts: { availableBalance: String(available(walletOf(call.world, who.account.id))) },
    earnings: rewards(call, who),
    referrals: referrals.map(({ id, channel, status, registeredAt }) => ({
      referral_id: id,
      invite_channel: channel,
      status,
      registered_at: registeredAt,
    })),
    notices,
  };
}

/** Inviting people to the platform, and the money from it. */
export const family: Family = {
  base: '/invite-earn/bdp',
  signedIn: {
    'GET /': (call, who) => state(partnerOf(call, who)),
    'GET /dashboard': dashboard,
    'POST /apply': (call, who) => {
      const known = partnerOf(call, who);
      if (known && known.status !== 'REJECTED') return state(known);
      if (!text(call.body.fullName)) throw new Refusal(400, 'Enter your full name.', { field: 'fullName' });
      phoneNumber(text(call.body.phoneNumber), 'phoneNumber');
      const applied = invitationPartner({ status: 'PENDING_REVIEW', code: '' });
      invitationPartnersIn(call.world).set(who.account.id, applied);
      return state(applied);
    },
    ...accountRoutes((_, { account }) => account.id),
    ...payoutRoutes((_, { account }) => account.id),
  },
};
