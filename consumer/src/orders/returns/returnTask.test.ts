import type { ReturnableItem, ReturnCase } from '../../records/orders/returnRecords';
import { returnMoney, returnTask } from './returnTask';

const item = (returned?: Partial<ReturnCase>, more: Partial<ReturnableItem> = {}): ReturnableItem => ({
  order_line_item_id: 'i1',
  product_name: 'Charger',
  quantity: 1,
  can_request: false,
  return: returned && { return_case_id: 'r1', state: '', quantity: 1, refund_amount: '25000', ...returned },
  ...more,
});
const taskOf = (...told: Parameters<typeof item>) => returnTask(item(...told));
const moneyOf = (returned: Partial<ReturnCase>, isPart = false) => returnMoney(item(returned), isPart);
const FAILED = { money_state: 'REFUNDED', refund_payout_status: 'FAILED' };
const ntinda = { name: 'Ntinda', address: '' };

it.each<[string, string | undefined, RegExp | undefined]>([
  [
    'money to ask for',
    taskOf({ state: 'REFUND_COMPLETED', available_choices: ['REFUND'] }),
    /^UGX\s25,000 is approved/,
  ],
  ['an item to hand over', taskOf({ state: 'RETURN_REQUESTED', destination: ntinda }), /over at Ntinda\./],
  [
    'one that comes back',
    taskOf({ state: 'AWAITING_SECOND_HANDOVER', second_point: ntinda }),
    /^This return was not accepted\. Collect the item at Ntinda\./,
  ],
  ['equipment to accept', taskOf(undefined, { can_accept_equipment: true }), /^Check this equipment/],
  ['a return that Marevo checks', taskOf({ state: 'INSPECTION' }), undefined],
  ['an item that stays', taskOf(), undefined],
  ['money on its way', moneyOf({ money_state: 'REFUNDED', refund_payout_status: 'PROVIDER_SENT' }), /UGX\s25,000/],
  ['money that did not get through', moneyOf(FAILED), /^Refund transfer needs checking/],
  ['the same for a vehicle part', moneyOf(FAILED, true), /^Refund payment needs attention/],
  ['money that has arrived', moneyOf({ money_state: 'REFUNDED', refund_payout_status: 'PAID' }), undefined],
  ['a return that the shop looks at', moneyOf({ state: 'AWAITING_MERCHANT_DECISION' }), /^With the merchant/],
  ['money that nobody has approved', moneyOf({ state: 'INSPECTION' }), undefined],
])('%s', (_, text, expected) => (expected ? expect(text).toMatch(expected) : expect(text).toBeUndefined()));
