import type { ReturnPreview } from '../../records/orders/returnRecords';
import { canSendPartReturn, PART_RETURN_REASONS, returnMoneyLabel, selectedReason } from './partReturns';
import { returnQuantity, returnReason, reviewedReturnFee } from './returnRules';

it.each([
  [' 3 ', 10, 3],
  ['007', 10, 7],
  ['11', 10, null],
  ['0', 10, null],
  ['2.5', 10, null],
  ['', 10, null],
  ['anything', 1, 1],
  ['1', 2.5, null],
  ['9'.repeat(20), 10, null],
])('reads "%s" of %s bought pieces as %s', (typed, bought, quantity) =>
  expect(returnQuantity(typed, bought)).toBe(quantity),
);

it('needs an explanation only for "other"', () => {
  expect([
    returnReason('OTHER', 'Another problem', ' ab '),
    returnReason('OTHER', 'Another problem', ' abc '),
    returnReason('DEFECTIVE', 'It does not work', 'ab'),
    returnReason('', 'It does not work', 'abc'),
  ]).toEqual([null, 'abc', 'It does not work', null]);
  expect([
    selectedReason(PART_RETURN_REASONS, 'OTHER', 'ab'),
    selectedReason(PART_RETURN_REASONS, 'OTHER', ' abc '),
    selectedReason(PART_RETURN_REASONS, 'DEFECTIVE', ' ab '),
    selectedReason(PART_RETURN_REASONS, 'NEWER', 'abc'),
  ]).toEqual(['', 'Another problem: abc', 'Part does not work: ab', '']);
});

it('accepts only a fee that a complete preview showed', () => {
  const preview = (customer_part: unknown, estimated_refund: unknown = '45000.50', can_request = true) =>
    ({ can_request, decision: { cost: { customer_part } }, refund: { estimated_refund } }) as unknown as ReturnPreview;
  expect(reviewedReturnFee(preview('0'))).toBe('0');
  for (const fee of ['1,000', ' 5', '-1', '1e3', '5.', 5]) expect(reviewedReturnFee(preview(fee))).toBeNull();
  expect([preview('5', undefined, false), preview('5', null), null].map(reviewedReturnFee)).toEqual([null, null, null]);
});

it('calls a refund paid only when the payout is confirmed', () => {
  const label = (one: Partial<Parameters<typeof returnMoneyLabel>[0]>) => returnMoneyLabel({ state: '', ...one });
  const underWay = 'Refund being processed — payment not yet confirmed';
  expect([
    label({ refund_payout_status: 'PAID' }),
    label({ refund_payout_status: 'PROVIDER_SENT' }),
    label({ state: 'REFUND_COMPLETED' }),
    label({ state: 'HANDOVER_EXPIRED', money_state: 'REFUNDABLE' }),
    label({ state: 'HANDOVER_EXPIRED' }),
  ]).toEqual([
    'Refund paid',
    underWay,
    underWay,
    'Refund approved — waiting for payment',
    'No refund for this closed request',
  ]);
});

it('lets a part go back once all is answered and its price is known', () => {
  const answers = { reason: 'Wrong part', condition: 'USED_GOOD', packaging: 'no', destination: 'p1' };
  const whole = { ...answers, fresh: true, canRequest: true, feeKnown: true, pending: false };
  expect(canSendPartReturn(whole)).toBe(true);
  for (const change of [
    { reason: '' },
    { condition: 'NOT_DECLARED' },
    { packaging: '' },
    { destination: '' },
    { fresh: false },
    { canRequest: false },
    { feeKnown: false },
    { pending: true },
  ]) {
    expect([change, canSendPartReturn({ ...whole, ...change })]).toEqual([change, false]);
  }
});
