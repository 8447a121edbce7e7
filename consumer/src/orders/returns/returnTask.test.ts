import type { ReturnableItem, ReturnCase } from '../../records/orders/returnRecords';
import { returnTask } from './returnTask';

const taskOf = (returned?: Partial<ReturnCase>, more: Partial<ReturnableItem> = {}) =>
  returnTask({
    order_line_item_id: 'i1',
    product_name: 'Charger',
    quantity: 1,
    can_request: false,
    return: returned && { return_case_id: 'r1', state: '', quantity: 1, refund_amount: '25000', ...returned },
    ...more,
  });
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
])('%s', (_, text, expected) => (expected ? expect(text).toMatch(expected) : expect(text).toBeUndefined()));
