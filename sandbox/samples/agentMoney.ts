/*
 * Gives one account sample referrals and a wallet whose earnings are added up from them, so that
 * the two agree.
 */
import { invitationPartnersIn, referral } from '../records/invitationPartner';
import { financialAccount, payout } from '../records/wallet';
import type { World } from '../server/World';
import { walletOf } from '../services/money/wallet';

const DAY = 24 * 60 * 60;

/** People who came by the agent's invitation, and the money that they brought. */
export function addInvitationMoney(world: World, accountId: string): void {
  // A negative number of days lies ahead: ago(-290) is 290 days from now.
  const ago = (days: number) => world.timeIn(-days * DAY);
  const referrals = [
    referral({ channel: 'MERCHANT', earned: 41_500, waiting: 6_500, registeredAt: ago(71), earnsUntil: ago(-290) }),
    referral({ earned: 18_500, registeredAt: ago(64), earnsUntil: ago(-300) }),
    referral({ earned: 9_000, waiting: 1_500, registeredAt: ago(33), earnsUntil: ago(-330) }),
    referral({ channel: 'DELIVERY_PARTNER', earned: 27_000, registeredAt: ago(58), earnsUntil: ago(-305) }),
    referral({ channel: 'PUDO_PARTNER', status: 'SIGNED_UP', underReview: true, registeredAt: ago(4) }),
    referral({ status: 'INVITED' }),
  ];
  const partner = invitationPartnersIn(world).get(accountId);
  // If the account has no partner record, the fields go to a throwaway object and only the wallet
  // below is filled.
  Object.assign(partner ?? {}, {
    referrals,
    notices: [
      {
        notice_id: 'rewards-2026',
        title: 'More for merchants',
        body: 'You now earn for twelve months from each merchant.',
      },
    ],
  });
  // Sums only what is earned, not what is waiting: the four amounts given above make 96,000. The
  // payout is listed separately and not subtracted here.
  Object.assign(walletOf(world, accountId), {
    earned: referrals.reduce((total, { earned }) => total + earned, 0),
    accounts: [financialAccount()],
    payouts: [payout({ amount: 30_000, requestedAt: ago(21) })],
  });
}
