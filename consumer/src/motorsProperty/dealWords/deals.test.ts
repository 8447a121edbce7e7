/*
 * Checks the texts and next steps that vehicle and property deals show, mostly through tables of
 * inputs and expected results. A case gives only the fields it is about, so it also covers what
 * happens when the others are missing. `steps` builds check lists from short strings. `payout`
 * builds a money move that matches the agreed sum, so that a row of the last table can spoil one
 * detail and show that the seller is then no longer told of money sent.
 */
import type { AssetDealDetail, AssetDealMoney, AssetDealStep, AssetMoneyMove } from '../../records/assets/AssetDeal';
import { motorPaymentLabel, motorRefundLabel, motorSaleSummary, motorSettlementLabel } from './dealPayment';
import { motorProblems, propertyProblems } from './dealProblems';
import {
  motorCanSubmitStep,
  motorEvidenceCategory,
  motorNextCheck,
  motorStepLabel,
  motorStepTitle,
  openChecks,
  propertyEvidenceCategory,
  propertyNextCheck,
  propertyStepTitle,
} from './dealSteps';
import { vehicleMoneyAmount, vehicleSellerMoney } from './vehicleMoney';

// Rows with two signals fix which one wins. A dispute outranks a refund, a withdrawn sale reads as
// stopped even if its payout failed, and a reversed payment outranks a completed payout. Changing
// the order of the checks in `motorSaleSummary` makes such rows fail.
it.each<[AssetDealMoney, string]>([
  [{ dispute_open: true, payment_state: 'REFUNDED' }, 'Marevo is checking a problem'],
  [{ settlement_state: 'SUSPENDED' }, 'Marevo is checking a problem'],
  [{ payment_state: 'REFUNDED', withdrawn_at: '2026' }, 'Buyer refunded'],
  [{ withdrawn_at: '2026', settlement_state: 'PAYOUT_FAILED' }, 'Sale stopped'],
  [{ payment_state: 'REVERSED', settlement_state: 'PAYOUT_COMPLETED' }, 'Payment needs checking'],
  [{ payment_state: 'CAPTURED', settlement_state: 'PAYOUT_FAILED' }, 'Seller payment needs checking'],
  [{ settlement_state: 'PAYOUT_PENDING', closed_at: '2026' }, 'Seller payment being processed'],
  [{ settlement_state: 'PAYOUT_COMPLETED', closed_at: '2026' }, 'Seller payment confirmed'],
  [{ completion_approved_at: '2026', closed_at: '2026' }, 'Sale approved — seller payment not yet confirmed'],
  [{ closed_at: '2026', payment_state: 'CAPTURED' }, 'Sale closed'],
  [{ payment_state: 'CAPTURED' }, 'Buyer has paid Marevo'],
  [{ payment_state: 'FAILED' }, 'Payment unsuccessful'],
  [{}, 'Check payment status'],
])('sums the sale %j up as "%s"', (deal, text) => expect(motorSaleSummary(deal)).toBe(text));

// Only SUCCEEDED may read as sent. PROVIDER_SENT sounds final but gets the same cautious text as a
// missing state.
it('never calls a refund sent before it is', () => {
  expect(['SUCCEEDED', 'FAILED', 'PROVIDER_SENT', null].map(motorRefundLabel)).toEqual([
    'Refund sent',
    'Refund attempt failed',
    'Refund not yet confirmed',
    'Refund not yet confirmed',
  ]);
  // LOST stands for a state without a label of its own: it gets the general text, not the raw
  // code.
  expect([motorPaymentLabel('CAPTURED'), motorSettlementLabel('DISPUTED'), motorSettlementLabel('LOST')]).toEqual([
    'Payment confirmed',
    'Problem under review',
    'Check settlement status',
  ]);
});

/** "CODE STATE"; one in brackets is optional. */
const steps = (...texts: string[]): AssetDealStep[] =>
  texts.map((text) => {
    // The brackets go before the split, while `required` looks at the untouched text.
    // "(DOCUMENT_CHECK PENDING)" thus gives the code DOCUMENT_CHECK, the state PENDING and
    // `required: false`.
    const [code = '', state = ''] = text.replace(/[()]/g, '').split(' ');
    return { code, state, required: !text.startsWith('(') };
  });

// A rejected step comes before a pending one that is listed earlier. Among pending steps the list
// order does not decide alone: INSPECTION_REPORT wins from second place, and so does
// OWNERSHIP_TRANSFER_EVIDENCE over the unfamiliar NEWER. Two unfamiliar codes keep their given
// order. Optional steps, submitted evidence and the buyer's acknowledgement leave nothing to do
// next.
it.each([
  [['DOCUMENT_CHECK PENDING', 'HANDOVER REJECTED'], 'HANDOVER'],
  [['TEST_DRIVE PENDING', 'INSPECTION_REPORT PENDING'], 'INSPECTION_REPORT'],
  [['NEWER PENDING', 'OWNERSHIP_TRANSFER_EVIDENCE PENDING'], 'OWNERSHIP_TRANSFER_EVIDENCE'],
  [['NEWER PENDING', 'NEWEST PENDING'], 'NEWER'],
  [['(DOCUMENT_CHECK PENDING)', 'HANDOVER EVIDENCE_SUBMITTED', 'BUYER_ACKNOWLEDGEMENT PENDING'], undefined],
  [['HANDOVER WAIVED', 'TEST_DRIVE ACCEPTED'], undefined],
])('of a vehicle’s checks %j, %s comes next', (texts, next) =>
  expect(motorNextCheck(steps(...texts))?.code).toBe(next),
);

it('counts a check that Marevo waived as done', () => {
  const checks = steps(
    'DUE_DILIGENCE WAIVED',
    'OFFICIAL_SEARCH ACCEPTED',
    'TRANSFER EVIDENCE_SUBMITTED',
    'REGISTRATION PENDING',
    'BUYER_ACKNOWLEDGEMENT PENDING',
  );
  // Three of the five steps are neither waived nor accepted, yet two count as open, so the count
  // is more than a test for those two states.
  expect(openChecks(checks)).toHaveLength(2);
  // For a property, a step whose evidence is already submitted still comes next, ahead of the
  // pending REGISTRATION. The vehicle table above expects the opposite for a submitted HANDOVER.
  expect(propertyNextCheck(checks)?.code).toBe('TRANSFER');
  // The first two steps are the waived and the accepted one, so nothing is left to do.
  expect(propertyNextCheck(checks.slice(0, 2))).toBeUndefined();
  expect(motorStepLabel('WAIVED')).toBe('Not required');
  // This fixes how many of the six states allow a submission, not which ones.
  expect(
    ['PENDING', 'REJECTED', 'EVIDENCE_SUBMITTED', 'WAIVED', 'ACCEPTED', ''].filter(motorCanSubmitStep),
  ).toHaveLength(3);
});

it('names each step and files its evidence', () => {
  // The first code has a title only for vehicles, the second only for properties, so each falls
  // back on the other side. 'constructor' is a name that plain objects inherit: a bare index into
  // a table of titles would find a function there instead of nothing.
  const codes = ['INSPECTION_REPORT', 'TRANSFER', 'constructor'];
  expect(codes.map((code) => `${motorStepTitle(code)}: ${motorEvidenceCategory(code)}`)).toEqual([
    'Independent inspection: INSPECTION_REPORT',
    'Additional check: OTHER',
    'Additional check: OTHER',
  ]);
  expect(codes.map((code) => `${propertyStepTitle(code)}: ${propertyEvidenceCategory(code)}`)).toEqual([
    'Additional check: OTHER',
    'Transfer documents lodged: TRANSFER_EVIDENCE',
    'Additional check: OTHER',
  ]);
  // The place in each list matters here: moving or inserting a problem before the third entry
  // breaks this line.
  expect([motorProblems[2][0], propertyProblems[2][0]]).toEqual(['VEHICLE_CONDITION', 'PROPERTY_DOCUMENTATION']);
});

// Leading zeros go, a single decimal is filled up to two, and ".00" is left out. The refused
// amounts include '1e6', ' 1' and '', which `Number` would accept, so a plain conversion could not
// replace the strict reading.
it.each([
  ['0012500', 'UGX 12,500'],
  ['12500.5', 'UGX 12,500.50'],
  ['1234567.05', 'UGX 1,234,567.05'],
  ['12500.00', 'UGX 12,500'],
  ['000', 'UGX 0'],
  ...['12500.123', '-1', '1e6', ' 1', '1,000', '', null].map((amount) => [amount, 'Amount unavailable']),
])('writes the sum %p as %s', (amount, text) => expect(vehicleMoneyAmount('UGX', amount)).toBe(text));

// The amount '1' is valid, so only the currency can cause the refusal: small letters, four letters
// or none at all.
it('writes no sum without a currency', () =>
  expect(['Ugx', 'UGXX', null].map((currency) => vehicleMoneyAmount(currency, '1'))).toEqual(
    Array(3).fill('Amount unavailable'),
  ));

/**
 * The defaults meet every condition on a payout for an agreed 2,500,000 UGX. `changes` is spread
 * last so that a row can override one of them.
 */
const payout = (changes: Partial<AssetMoneyMove> = {}): AssetMoneyMove => ({
  purpose: 'SELLER_PAYOUT',
  state: 'SUCCEEDED',
  amount: '2500000',
  currency: 'UGX',
  completed_at: '2026-03-05T09:00:00Z',
  ...changes,
});
/**
 * Both states are needed before money counts as sent, and they prove nothing without a matching
 * move.
 */
const PAID_OUT = { payment_state: 'CAPTURED', settlement_state: 'PAYOUT_COMPLETED' };
const CHECKING = 'Marevo is checking your payment';
const STOPPED = 'Marevo is checking this sale or it has stopped';
/**
 * UNKNOWN is among the refund states that count as a problem, since such a refund may still go
 * through.
 */
const refund = payout({ purpose: 'BUYER_REFUND', state: 'UNKNOWN' });

// The payout of '2499999.99' is one hundredth short of the agreed sum, which is enough to withhold
// the amount. Without any successful payout the text speaks of the sale; with one that does not
// fit, it speaks of the payment.
it.each<[string, Partial<AssetDealDetail['deal']>, string, string | undefined]>([
  ['a running sale', {}, 'You will receive if the sale is completed', 'UGX 2,500,000'],
  ['one exact payout', { ...PAID_OUT, moneyMoves: [payout()] }, 'Money sent to you', 'UGX 2,500,000'],
  ['two payouts', { ...PAID_OUT, moneyMoves: [payout(), payout()] }, CHECKING, undefined],
  ['another sum', { ...PAID_OUT, moneyMoves: [payout({ amount: '2499999.99' })] }, CHECKING, undefined],
  ['another currency', { ...PAID_OUT, moneyMoves: [payout({ currency: 'USD' })] }, CHECKING, undefined],
  ['a payout without its time', { ...PAID_OUT, moneyMoves: [payout({ completed_at: null })] }, CHECKING, undefined],
  ['a refund on its way', { ...PAID_OUT, moneyMoves: [payout(), refund] }, CHECKING, undefined],
  ['a refund before any payout', { moneyMoves: [refund] }, STOPPED, undefined],
  ['a payout that is nowhere', PAID_OUT, STOPPED, undefined],
  ['a sale that stopped', { withdrawn_at: '2026' }, STOPPED, undefined],
])('tells the seller of %s', (_, changes, label, amount) => {
  const deal = { vertical: 'MOTORS', version: 1, ...changes } as const;
  // The agreed '2500000.00' and the paid '2500000' are written differently but must count as
  // equal. `toEqual` treats an undefined `amount` like a missing one, so the results without an
  // amount match too.
  expect(vehicleSellerMoney(deal, 'UGX', '2500000.00')).toEqual({ label, amount, showFee: amount !== undefined });
});
