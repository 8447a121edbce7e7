/*
 * Runs the pure instalment rules against tables of inputs and results: typed terms, extended
 * deadlines, paid percentages, written amounts and state labels. Nothing is rendered, and the time
 * is handed in, so no case depends on the clock.
 */
import { extraDaysDeadline } from './extraDaysDeadline';
import { exactUgx, progress } from './instalmentMoney';
import { paymentLabel } from './paymentLabel';
import { paymentTerms } from './paymentTerms';

const terms = (initialBps: number, completionDays: number | null) => ({ initialBps, completionDays });

// '12.5' becomes 1250 hundredths of a percent. '100.5' would be 10,050, above the limit of 10,000,
// so the terms are null.
it.each([
  ['12.5', '30', terms(1250, 30)],
  ['100.00', '365', terms(10_000, 365)],
  ['0.01', ' 1 ', terms(1, 1)],
  ['0', '7', terms(0, 7)],
  ['7', '', null],
  ['7', '0', null],
  ['7', '366', null],
  ['100.5', '30', null],
  ['12.345', '30', null],
  ['12,5', '30', null],
  ['', '30', null],
])('takes %j %% and %j days as terms', (percent, days, expected) =>
  expect(paymentTerms({ percent, days, enabled: true }, terms(2000, 90))).toEqual(expected),
);

// A valid hidden value still wins over the saved one: '7' gives 700, not 2000. Only '1000' and '0'
// fall back. Saved days of null stay null, which is not the undefined that voids the terms.
it.each([
  [' 7 ', '', 90, terms(700, 90)],
  ['7', '', null, terms(700, null)],
  ['1000', '0', 90, terms(2000, 90)],
])('lets hidden terms of %j %% and %j days stop nobody', (percent, days, savedDays, expected) =>
  expect(paymentTerms({ percent, days, enabled: false }, terms(2000, savedDays))).toEqual(expected),
);

// The run may end 365 days after 1 June 2025: 92 days from 1 March reach 1 June 2026, 93 pass it.
// On 5 March, 3 days would end on the 4th, already over. On 8 March the seven late days are used
// up.
it.each([
  ['2026-02-20', '10', '2026-03-11'],
  ['2026-02-20', '92', '2026-06-01'],
  ['2026-02-20', '93', null],
  ['2026-02-20', '0', null],
  ['2026-02-20', '5.5', null],
  ['2026-02-20', '1000', null],
  ['2026-03-05', '3', null],
  ['2026-03-05', '5', '2026-03-06'],
  ['2026-03-08', '30', null],
])('on %s gives a buyer %s days more, until %s', (now, typed, expected) => {
  const agreement = { deadline: '2026-03-01T00:00:00Z', activatedAt: '2025-06-01T00:00:00Z' };
  expect(extraDaysDeadline(agreement, typed, Date.parse(now))).toBe(expected && Date.parse(expected));
  // Without a start the latest end is NaN, and a comparison with NaN is false, so no date is
  // given.
  expect(extraDaysDeadline({ ...agreement, activatedAt: null }, typed, Date.parse(now))).toBeNull();
});

// Whole hundredths keep 0.57 of 1 at 57, where 0.57 * 100 in floating point would be floored to
// 56.
it.each([
  ['290', '1000', 29],
  ['0.57', '1', 57],
  ['999.99', '1000', 99],
  ['1500', '1000', 100],
  ['10', '0', 0],
  ['-1', '100', 0],
  ['much', '100', 0],
])('%s paid of %s are %i %%', (paid, total, percent) => expect(progress(paid, total)).toBe(percent));

it.each([
  ['1500.5', 'UGX 1,500.5'],
  ['1234567.50', 'UGX 1,234,567.50'],
  ['1500.00', 'UGX 1,500'],
  ['0.05', 'UGX 0.05'],
  ['1,500', 'Not available'],
  ['-5', 'Not available'],
  ['1.005', 'Not available'],
  ['', 'Not available'],
])('writes %j as %s', (amount, text) => expect(exactUgx(amount)).toBe(text));

it('speaks of missing goods only while the buyer is owed them, and stands on newer states', () => {
  expect(paymentLabel('FULLY_PAID', true)).toBe('Item unavailable — needs help');
  expect(paymentLabel('COMPLETED', true)).toBe('Completed');
  // An inherited property name must not pass for a known state.
  expect(paymentLabel('toString')).toBe('Check with Marevo');
});
