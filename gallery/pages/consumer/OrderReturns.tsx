/*
 * Shows returns in three settings: the list of an order's items, the preview before a request and
 * the record of a running return. Small builders make the data: returned makes a return case, item
 * wraps it in an order line, and personal does both for a sale between people. The lists go
 * through Returns, which passes them on as the answer for order o, while the preview and record
 * blocks get their data directly as props.
 */
import { OrderReturnsSection, ReturnPreviewBlock, ReturnRecordBlock } from '@marevo/consumer/parts';
import { Card } from '@marevo/ui';
import type { ComponentProps } from 'react';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';
import { Sample } from '../../frame/Sample';

const LONG_NAME = 'Front Brake Pads for Saloon Cars with Clips, Grease and a Wear Indicator';

/**
 * The numbers belong together and are written by hand: 75000 for the item less 3000 for the return
 * delivery gives the refund of 72000. The delivery fee of 5000 is kept and makes up
 * non_refundable_total. The tax is for information and takes no part in the sum.
 */
const REFUND = {
  components: [
    { component: 'ITEM', label: 'Item', original: '75000', refund: '75000', treatment: 'REFUNDABLE' },
    { component: 'DELIVERY', label: 'Delivery', original: '5000', refund: '0', treatment: 'KEPT' },
  ],
  deductions: [{ label: 'Return delivery', amount: '3000' }],
  non_refundable_total: '5000',
  for_information: [{ label: 'Tax in the price', amount: '11441' }],
  estimated_refund: '72000',
  note: 'The refund goes to the account that paid.',
};
const PACKAGING = {
  instructions: ['Wrap the item so that it cannot move.', 'Close the box with tape.'],
  required_components: ['all accessories', 'the receipt'],
};
const COST = {
  fee: '3000',
  responsibility: 'CUSTOMER',
  text: 'The fee is taken off your refund.',
  customer_part: '3000',
};
/**
 * Only the latest completion date varies, so two estimates can differ by just that date, as the
 * record below needs.
 */
const estimate = (latest: string) => ({
  status: 'OPEN',
  completion_earliest: '2026-07-06T09:00:00Z',
  completion_latest: latest,
  stages: [
    { label: 'Handed over', done: true },
    { label: 'On its way', done: false },
    { label: 'Inspection', done: false },
  ],
  refund_timing: 'The money follows within two days after the approval.',
});
const PREVIEW = {
  can_request: true,
  decision: { conditions: ['Bring all parts.'], packaging: PACKAGING, cost: COST, evidence_required: true },
  refund: REFUND,
  estimate: estimate('2026-07-09T09:00:00Z'),
};

/**
 * The fields in more are spread last and replace the defaults, such as available_choices. The
 * state also serves as the case id, so two returns in the same state share an id.
 */
const returned = (state: string, more: object = {}) => ({
  return_case_id: state,
  state,
  quantity: 1,
  refund_amount: '72000',
  destination: { name: 'Wandegeya Pickup Point', address: 'Bombo Road' },
  handover_deadline_at: '2026-07-05T09:00:00Z',
  evidence: [{ kind: 'PHOTO' }],
  available_choices: [],
  ...more,
});
/**
 * The current estimate ends on 12 July and the original on 9 July, which is why
 * later_than_first_estimated is true. The flag isn't calculated, so change it together with the
 * dates. This record appears both in the list of shop returns and alone at the end of the page.
 */
const RECORD = returned('RECEIVED_AT_RETURN_POINT', {
  return_tracking_number: 'RET-000012',
  declared_condition: 'OPENED_UNUSED',
  inspected_condition: 'USED_GOOD',
  return_cost: COST,
  estimate: {
    current: estimate('2026-07-12T09:00:00Z'),
    original: estimate('2026-07-09T09:00:00Z'),
    later_than_first_estimated: true,
  },
  refund_calculation: REFUND,
});

/**
 * The id is the JSON text of the given fields, so items with different fields get different ids
 * without naming one. Two items with equal fields would share an id. An order_line_item_id in more
 * wins, because more is spread last.
 */
const item = (more: object) => ({
  order_line_item_id: JSON.stringify(more),
  product_name: 'Steam iron',
  quantity: 1,
  can_request: false,
  ...more,
});

/**
 * One item per situation: the first three have no return yet, the others each carry one in a
 * different state. The first also tests a long name with a quantity above one.
 */
const TO_SHOP = [
  item({ product_name: LONG_NAME, quantity: 3, can_request: true, return_deadline_at: '2026-07-12T09:00:00Z' }),
  item({ can_accept_equipment: true, product_name: 'Water pump' }),
  item({ return_policy: { disclosure: 'Fresh food cannot be returned.' }, can_report_issue: true }),
  item({ return: returned('RETURN_REQUESTED', { packaging: PACKAGING }) }),
  item({ return: RECORD }),
  item({ return: returned('MERCHANT_APPROVED_PAYBACK', { money_state: 'REFUNDABLE', available_choices: ['REFUND'] }) }),
  item({
    return: returned('AWAITING_SECOND_HANDOVER', {
      second_point: { name: 'Wandegeya Pickup Point' },
      merchant_decision_reason: 'The item has been used.',
    }),
  }),
  item({ return: returned('REFUND_COMPLETED', { money_state: 'REFUNDED', refund_payout_status: 'PAID' }) }),
];

/**
 * This item and the next have fixed ids, because the page must name them in partItemIds. A
 * generated id would be a long JSON text.
 */
const PART = item({ order_line_item_id: 'part', product_name: LONG_NAME, return: returned('RETURN_REQUESTED') });
const LATE_PART = item({ order_line_item_id: 'late', blocked_reason: 'WINDOW_EXPIRED' });

/**
 * Builds a return marked as a personal sale and wraps it in an item. The state goes into the
 * return, so the ids of these items differ as long as their states or extra fields do.
 */
const personal = (state: string, more: object = {}) =>
  item({ return: returned(state, { personal_sale: true, return_tracking_number: 'RET-000014', ...more }) });
const FROM_PEOPLE = [
  item({
    can_request: true,
    reason_optional: true,
    return_point: { name: 'Ntinda Pickup Point', address: 'Ntinda Road' },
    handover_hours: 72,
    estimated_refund_amount: '45000',
  }),
  personal('RETURN_REQUESTED'),
  personal('AT_ORIGIN_PUDO', { money_state: 'REFUNDABLE', auto_refund_at: '2026-07-12T09:00:00Z' }),
  personal('HANDOVER_EXPIRED'),
];

/**
 * The remaining props go to OrderReturnsSection after orderId, so an orderId among them would
 * replace o and no longer match the key of the answer.
 */
function Returns({ name, items, ...props }: { name: string; items: object[] } & Partial<Section>) {
  return (
    <OrderPaymentSample name={name} orderId="o" summary={null} answers={{ 'order-returns o': items }}>
      <OrderReturnsSection orderId="o" {...props} />
    </OrderPaymentSample>
  );
}

type Section = ComponentProps<typeof OrderReturnsSection>;

/**
 * The refused preview is the same PREVIEW with can_request turned off. Its refund, costs and
 * estimate are still passed.
 */
export function Page() {
  return (
    <>
      <Returns name="To shops" items={TO_SHOP} />
      <Returns name="A vehicle part" items={[PART, LATE_PART]} partItemIds={['part', 'late']} />
      <Returns name="To people" items={FROM_PEOPLE} personalSale />
      <Sample name="Before a request">
        <Card>
          <ReturnPreviewBlock p={PREVIEW} />
        </Card>
      </Sample>
      <Sample name="Not possible">
        <ReturnPreviewBlock p={{ ...PREVIEW, can_request: false }} />
      </Sample>
      <Sample name="On record">
        <Card>
          <ReturnRecordBlock r={RECORD} />
        </Card>
      </Sample>
    </>
  );
}
