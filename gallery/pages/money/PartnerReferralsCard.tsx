/*
 * Shows the referrals card with rewards, without them, and when reading fails. `answers` builds
 * the `fetchJson` of the first two from a pair of fixed objects.
 */
import { PartnerReferralsCard } from '@marevo/ui';
import { Sample } from '../../frame/Sample';

const CODE = {
  code: 'LAKEVIEW7',
  rewardsEnabled: { customers: true, merchants: false, riders: false },
  windowMonths: 12,
  applicationHint: 'People type the code when they register.',
  shareText: 'Join Marevo with my code LAKEVIEW7: https://marevo.example/join/LAKEVIEW7',
};
const EARNINGS = {
  referrals: [1, 2, 3],
  earned: '48500',
  pending: '3500',
  carried_forward: '3500',
  minimum_payout: '5000',
};

/**
 * `/partner/earnings` gets the earnings; a path with any other ending gets the code object.
 */
const answers = (code: object, earnings: object) => async (path: string) =>
  path.endsWith('/earnings') ? earnings : code;

const withRewards = answers(CODE, EARNINGS);
/**
 * Only the rewards and `earned` differ from the first sample; `pending` is still 3500.
 */
const withoutRewards = answers(
  { ...CODE, rewardsEnabled: { customers: false, merchants: false, riders: false } },
  { ...EARNINGS, earned: '0' },
);
/**
 * Ignores the path, so the earnings fail together with the code.
 */
const fail = () => Promise.reject(new Error('Network request failed'));

export function Page() {
  return (
    <>
      <Sample name="With rewards">
        <PartnerReferralsCard fetchJson={withRewards} base="/partner" />
      </Sample>
      <Sample name="Without rewards">
        <PartnerReferralsCard fetchJson={withoutRewards} base="/partner" />
      </Sample>
      <Sample name="The code can't be read">
        <PartnerReferralsCard fetchJson={fail} base="/partner" />
      </Sample>
    </>
  );
}
