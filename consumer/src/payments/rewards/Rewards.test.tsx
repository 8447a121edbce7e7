/*
 * Opens the rewards screen on a prepared summary and checks what is shown, and what is left out
 * when points have no value and the program has no rules.
 */
import { screen } from '@testing-library/react-native';
import { openScreen, press } from '../../testing/openScreen';

/**
 * The numbers agree with each other: 500 earned less 100 redeemed and 80 expired leaves 320.
 * Pending points are not part of that.
 */
const REWARDS = {
  points_name: 'Marevo Points',
  available_points: 320,
  pending_points: 40,
  earned_points: 500,
  redeemed_points: 100,
  reversed_points: 0,
  expired_points: 80,
  redeem_value_per_point: '10',
  program: { points_per_UGX: 0.02, tiers: [] },
  activity: [
    { id: '1', type: 'EARNED', points: 20, created_at: '2026-07-01T09:00:00Z', expires_at: '2027-07-01T09:00:00Z' },
    { id: '2', type: 'USED', description: 'Used at checkout', points: -100, created_at: '2026-07-02T09:00:00Z' },
  ],
};

/**
 * Fields replace whole top-level entries, so a given program loses the default rate too.
 */
async function openRewards(fields: object = {}) {
  await openScreen('Rewards', undefined, { 'GET /consumer/rewards': { ...REWARDS, ...fields } }, { assisted: false });
  await screen.findByText('Marevo Points');
}

it('shows what points are worth, the rules and where the points came from', async () => {
  await openRewards();
  for (const text of ['Marevo Points', '1 point = UGX 10 off', 'Used 100 · Reversed 0 · Expired 80', '+20', '-100'])
    expect(screen.getByText(text)).toBeVisible();
  // Only the first activity has an expiry date.
  expect(screen.getAllByText(/ · expires /)).toHaveLength(1);
  // The section starts closed, so its rules are looked for after this tap.
  await press(/^How points work/);
  expect(screen.getByText('Points per UGX')).toBeVisible();
  expect(screen.queryByText('Tiers')).toBeNull();
});

it('speaks of no money where points have no value, and of no rules where there are none', async () => {
  await openRewards({ redeem_value_per_point: 0, program: { tiers: [] }, activity: [] });
  expect(screen.getByText('No points activity yet.')).toBeVisible();
  for (const text of [/^1 point =/, /exchanged for cash/, 'How points work'])
    expect(screen.queryByText(text)).toBeNull();
});
