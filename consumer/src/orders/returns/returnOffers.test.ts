import type { ReturnableItem, ReturnCase } from '../../records/orders/returnRecords';
import { isReturnTimeOver, listedReturns, shownReturn } from './listedReturns';
import { chosenPointId, quickQuantities } from './request/returnForm';

const item = (more: Partial<ReturnableItem>): ReturnableItem => ({
  order_line_item_id: 'a',
  product_name: 'Brake pads',
  quantity: 1,
  can_request: false,
  ...more,
});
const returned = (state: string): ReturnCase => ({ return_case_id: 'r', state, quantity: 1, refund_amount: '1' });
const scope = { personalSale: false, existingOnly: false, partItemIds: [] as string[] };

const late = item({ blocked_reason: 'WINDOW_EXPIRED' });

it.each([
  ['nothing to say', item({}), scope, false],
  ['equipment to accept', item({ can_accept_equipment: true }), scope, true],
  ['terms and a way to report', item({ return_policy: { disclosure: '' }, can_report_issue: true }), scope, true],
  ['terms alone', item({ return_policy: { disclosure: '' } }), scope, false],
  ['too late', late, scope, false],
  ['too late for a part', late, { ...scope, partItemIds: ['a'] }, true],
  ['only existing returns', item({ can_request: true }), { ...scope, existingOnly: true }, false],
])('lists an item: %s', (_, one, within, isListed) => {
  expect(listedReturns([one], within)).toHaveLength(isListed ? 1 : 0);
});

it('speaks of a missed time only where there is no return', () => {
  const within = { ...scope, personalSale: true };
  expect(isReturnTimeOver(late, within)).toBe(true);
  expect(isReturnTimeOver({ ...late, return: returned('IN_RETURN_TRANSPORT') }, within)).toBe(false);
});

it('lets a finished return make room for a new one', () => {
  const more = (state: string) => item({ can_request: true, return: returned(state) });
  expect(shownReturn(more('IN_RETURN_TRANSPORT'), scope)).toBeTruthy();
  expect(shownReturn(more('HANDOVER_EXPIRED'), scope)).toBeNull();
  expect(shownReturn(more('HANDOVER_EXPIRED'), { ...scope, existingOnly: true })).toBeTruthy();
  const refunded = (refund_payout_status: string) =>
    item({ can_request: true, return: { ...returned('REFUND_COMPLETED'), refund_payout_status } });
  expect(shownReturn(refunded('FAILED'), scope)).toBeTruthy();
  expect(shownReturn(refunded('PAID'), scope)).toBeNull();
});

it('suggests the usual return point, and never replaces a picked one by itself', () => {
  const far = { id: 'far', name: 'Jinja' };
  const near = { id: 'near', name: 'Ntinda', nearest: true };
  const usual = { id: 'usual', name: 'Nakasero', original: true };
  expect(chosenPointId([far, near, usual], '')).toBe('usual');
  expect(chosenPointId([far, near], '')).toBe('near');
  expect(chosenPointId([far], '')).toBe('far');
  expect(chosenPointId([far, { ...far, id: 'other' }], '')).toBe('');
  expect(chosenPointId([far], 'near')).toBe('');
});

it.each([
  [30, [1, 5, 10, 25, 30]],
  [100, [1, 5, 10, 25, 50, 100]],
  [5, [1, 5]],
])('offers quick numbers up to %s bought pieces', (bought, quantities) =>
  expect(quickQuantities(bought)).toEqual(quantities),
);
