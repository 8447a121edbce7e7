import { wallet, walletsIn } from '../records/wallet';
import type { Call, Family, SignedIn } from '../server/Family';
import { accountRoutes } from '../services/money/accountRoutes';
import { payoutRoutes } from '../services/money/payoutRoutes';
import { available, payoutTotals, walletOf } from '../services/money/wallet';
import { ownRoutes } from '../services/shopping/customerRoutes';

const DAY_S = 24 * 3600;

/** One friend has ordered, one has just joined, and one has not answered. */
const FRIENDS = [
  { referral_id: 'friend-1', status: 'ACTIVE', channel: 'WHATSAPP', phone: '•••• 512', days: 40, earned: 10_000 },
  { referral_id: 'friend-2', status: 'SIGNED_UP', channel: 'SHARED_LINK', phone: null, days: 3, waiting: 5_000 },
  { referral_id: 'friend-3', status: 'INVITED', channel: 'SMS', phone: '•••• 208', days: 1 },
];

const EARNED = FRIENDS.reduce((sum, { earned = 0 }) => sum + earned, 0);

/** What the friends have brought lies in the customer's wallet from the start. */
function ownerOf({ world }: Call, { account }: SignedIn): string {
  const wallets = walletsIn(world);
  if (!wallets.has(account.id)) wallets.set(account.id, wallet({ earned: EARNED }));
  return account.id;
}

function rewards(call: Call, who: SignedIn) {
  const held = walletOf(call.world, ownerOf(call, who));
  return {
    earned: held.earned,
    paid: payoutTotals(call.world, held).paid,
    pending: available(held),
    pendingQualification: FRIENDS.reduce((sum, { waiting = 0 }) => sum + waiting, 0),
    reversed: 0,
    referrals: FRIENDS.filter(({ status }) => status !== 'INVITED').map(
      ({ referral_id, status, days, earned = 0, waiting = 0 }) => ({
        referral_id,
        referred_type: 'CUSTOMER',
        review_status: 'CLEARED',
        status,
        earned,
        pendingQualification: waiting,
        window_ends_at: call.world.timeIn((365 - days) * DAY_S),
      }),
    ),
  };
}

/** Whom a customer invited, and the money from it. */
export const family: Family = {
  base: '',
  signedIn: {
    ...ownRoutes({
      'GET /consumer/invitations': ({ world }) =>
        FRIENDS.map(({ referral_id, status, channel, phone, days }) => ({
          ...{ referral_id, status, channel },
          invitee_phone_masked: phone,
          invited_at: world.timeIn(-days * DAY_S),
          signed_up_at: status === 'INVITED' ? null : world.timeIn(-days * DAY_S),
        })),
      'GET /invite-earn/consumer': (call, _, who) => ({
        earnings: rewards(call, who),
        notices: [
          {
            notice_id: 'notice-1',
            title: 'A friend ordered for the first time',
            body: 'You earned UGX 10,000.',
            created_at: call.world.timeIn(-2 * DAY_S),
          },
        ],
      }),
    }),
    ...Object.fromEntries(
      Object.entries({ ...accountRoutes(ownerOf), ...payoutRoutes(ownerOf) }).map(([route, work]) => [
        route.replace(' ', ' /invite-earn/consumer'),
        work,
      ]),
    ),
  },
};
