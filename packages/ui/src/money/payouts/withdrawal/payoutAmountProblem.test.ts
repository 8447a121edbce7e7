import { MOBILE_MONEY_LIMIT_TEXT, payoutAmountProblem } from './payoutAmountProblem';
import { withdrawalBreakdown } from './withdrawalBreakdown';

const policy = { minimumWithdrawalAmount: '200', processingFee: '50', feeFreeFrom: '500' };
const summary = {
  availableBalance: '600',
  minimumPayout: '200',
  withdrawalPolicy: policy,
  mobileMoneyDailyLimit: '550',
};
const NO_SHILLINGS = 'Enter the amount as a whole number of shillings.';

it.each<[string, Partial<typeof summary>, string | null]>([
  ['', {}, null],
  [' 480 ', {}, null],
  ['0480', {}, null],
  ['0', {}, NO_SHILLINGS],
  ['12.5', {}, NO_SHILLINGS],
  ['1,0', {}, NO_SHILLINGS],
  ['1,000', {}, 'You can request up to UGX 600.'],
  // What it names can be had: the fee comes out of the same balance.
  ['1,000', { availableBalance: '450' }, 'You can request up to UGX 400.'],
  ['150', {}, 'The minimum withdrawal is UGX 200.'],
  ['200', {}, null],
  [
    '480',
    { availableBalance: '520' },
    'Your balance must cover the amount plus the UGX 50 Transaction Fee (UGX 530 in all).',
  ],
  ['480', { availableBalance: '530.00' }, null],
  ['480', { availableBalance: '529.99' }, expect.stringContaining('UGX 530 in all')],
  ['550', {}, null],
  ['560', {}, MOBILE_MONEY_LIMIT_TEXT],
  ['601', {}, 'You can request up to UGX 600.'],
])('judges the amount "%s" with %p', (typed, change, problem) => {
  expect(payoutAmountProblem(typed, { ...summary, ...change })).toEqual(problem);
});

it('takes the fee from the balance, and only below the free amount', () => {
  const fractional = { processingFee: '0.10', feeFreeFrom: '500' };
  expect(withdrawalBreakdown(480, policy)).toEqual({
    requestedAmount: 480,
    processingFee: 50,
    totalDeduction: 530,
    netPayoutAmount: 480,
  });
  expect(withdrawalBreakdown(0.2, fractional).totalDeduction).toBe(0.3);
  expect(withdrawalBreakdown(500, policy).totalDeduction).toBe(500);
  expect(withdrawalBreakdown(480, null).processingFee).toBe(0);
});
