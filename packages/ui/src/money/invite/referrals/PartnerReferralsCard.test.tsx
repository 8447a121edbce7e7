import { act, render, screen } from '@testing-library/react-native';
import { PartnerReferralsCard } from './PartnerReferralsCard';

const invite = {
  code: 'LAKEVIEW7',
  rewardsEnabled: { customers: false, merchants: false, riders: false },
  windowMonths: 12,
  applicationHint: '',
  shareText: '',
};
const earnings = { referrals: [1, 2], earned: '0', pending: '0', carried_forward: null, minimum_payout: '5000' };
const NOT_THERE = new Error('No connection');

it.each([
  ['rewards that pause, and none earned', invite, earnings, false],
  ['rewards that pause, some earned', invite, { ...earnings, earned: '4500' }, true],
  ['rewards', { ...invite, rewardsEnabled: { ...invite.rewardsEnabled, riders: true } }, earnings, true],
  ['figures that can not be read', invite, NOT_THERE, false],
  ['a code that can not be read', NOT_THERE, earnings, undefined],
])('shows the code, and figures where there are some: %s', async (_, code, figures, figuresShown) => {
  const fetchJson = async (path: string) => {
    const answer = { '/partner/referrals': code, '/partner/referrals/earnings': figures }[path];
    if (answer instanceof Error) throw answer;
    return answer;
  };
  render(<PartnerReferralsCard fetchJson={fetchJson} base="/partner" />);
  await act(async () => undefined);
  expect(Boolean(screen.queryByText('Your code: LAKEVIEW7'))).toBe(figuresShown !== undefined);
  expect(Boolean(screen.queryByText('Could not load your invite code.'))).toBe(figuresShown === undefined);
  expect(Boolean(screen.queryByText(/^Invited: 2 · Earned: UGX/))).toBe(figuresShown === true);
});
