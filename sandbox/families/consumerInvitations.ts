import type { Family } from '../server/Family';
import { accountRoutes } from '../services/money/accountRoutes';
import { payoutRoutes } from '../services/money/payoutRoutes';
import { ownRoutes } from '../services/shopping/customerRoutes';

const DAY_S = 24 * 3600;

/** Two friends joined, and one has not answered. */
const FRIENDS = [
  { referral_id: 'friend-1', status: 'ACTIVE', channel: 'WHATSAPP', invitee_phone_masked: '•••• 512', days: 40 },
  { referral_id: 'friend-2', status: 'SIGNED_UP', channel: 'SHARED_LINK', invitee_phone_masked: null, days: 3 },
  { referral_id: 'friend-3', status: 'INVITED', channel: 'SMS', invitee_phone_masked: '•••• 208', days: 1 },
];

/** Whom a customer invited, and the money from it. */
export const family: Family = {
  base: '',
  signedIn: {
    ...ownRoutes({
      'GET /consumer/invitations': ({ world }) =>
        FRIENDS.map(({ days, ...friend }) => ({
          ...friend,
          invited_at: world.timeIn(-days * DAY_S),
          signed_up_at: friend.status === 'INVITED' ? null : world.timeIn(-days * DAY_S),
        })),
      'GET /invite-earn/consumer': ({ world }) => ({
        earnings: { earned: 10_000, paid: 0, pending: 10_000, pendingQualification: 5_000, reversed: 0, referrals: [] },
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
    ...Object.fromEntries(
      Object.entries({
        ...accountRoutes((_, { account }) => account.id),
        ...payoutRoutes((_, { account }) => account.id),
      }).map(([route, work]) => [route.replace(' ', ' /invite-earn/consumer'), work]),
    ),
  },
};
