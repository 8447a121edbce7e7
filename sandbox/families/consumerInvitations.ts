import { EARNED_BY_FRIENDS, FRIENDS } from '../samples/invitedFriends';
import type { Family, SignedInRoutes } from '../server/Family';
import type { World } from '../server/World';
import { accountRoutes } from '../services/money/accountRoutes';
import { payoutRoutes } from '../services/money/payoutRoutes';
import { available, payoutTotals } from '../services/money/wallet';
import { sellerWallet, walletOwner } from '../services/selling/earnings';
import { ownRoutes, ownRoutesBelow } from '../services/shopping/customerRoutes';

const DAY_S = 24 * 3600;

/** The money from friends lies in the same wallet as the money for sold things, and is withdrawn last. */
function rewards(world: World, customerId: string) {
  const wallet = sellerWallet(world, customerId);
  const pending = Math.min(EARNED_BY_FRIENDS, available(wallet));
  return {
    earned: EARNED_BY_FRIENDS,
    paid: Math.min(EARNED_BY_FRIENDS - pending, payoutTotals(world, wallet).paid),
    pending,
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
        window_ends_at: world.timeIn((365 - days) * DAY_S),
      }),
    ),
  };
}

const MONEY: SignedInRoutes = { ...accountRoutes(walletOwner), ...payoutRoutes(walletOwner) };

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
      'GET /invite-earn/consumer': ({ world }, { customerId }) => ({
        earnings: rewards(world, customerId),
        notices: [
          {
            notice_id: 'notice-1',
            title: 'A friend ordered for the first time',
            body: 'You earned UGX 10,000.',
            created_at: world.timeIn(-2 * DAY_S),
          },
        ],
      }),
    }),
    ...ownRoutesBelow('/invite-earn/consumer', MONEY),
  },
};
