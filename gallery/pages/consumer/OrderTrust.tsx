/*
 * Shows OrderTrust0154 twice for the same order id: once with data for notices, refunds, warranty,
 * disputes and ratings, and once without any answers. The data refers to the lines of LINES by
 * their ids, a and b, so these ids must stay in step. The builders dispute and review hold the
 * common fields and let each case replace what sets it apart.
 */
import { OrderTrust0154 } from '@marevo/consumer/parts';
import { OrderPaymentSample } from '../../frame/OrderPaymentSample';

const LONG_NAME = 'Namugongo Road Household Goods and General Merchandise';
const LINES = [
  { order_line_id: 'a', merchant_name: 'Kasozi General Store' },
  { order_line_id: 'b', merchant_name: LONG_NAME },
];

/**
 * One refund of each outcome. Only the rejected one has can_dispute; the approved one leaves the
 * field out instead of setting it to false.
 */
const REFUNDS = [
  {
    refund_id: 'a',
    amount: '85000',
    refund_status: 'REJECTED',
    refund_status_text: 'Not approved',
    can_dispute: true,
    decision: { decision: 'REJECTED', reason: 'The shop had sent the item already.' },
  },
  {
    refund_id: 'b',
    amount: '12000',
    refund_status: 'APPROVED',
    refund_status_text: 'Approved, not yet sent',
    decision: { decision: 'APPROVED', reason: 'Two eggs were broken.' },
  },
];

/**
 * The second item has neither a product name nor a warranty object, only an answer, so the
 * component meets the optional fields both present and missing.
 */
const WARRANTY = {
  items: [
    {
      order_line_item_id: 'a',
      product_name: 'Steam iron',
      merchant_name: 'Kasozi General Store',
      answer: 'The shop repairs or replaces it for 12 months.',
      warranty: { exclusions: 'damage by water or a fall' },
    },
    { order_line_item_id: 'b', merchant_name: LONG_NAME, answer: 'It has no warranty.' },
  ],
  note: 'Keep the receipt: the shop may ask for it.',
};

/**
 * The id also ends the case number: id 1 gives MRV-C3101. Fields in more come last and can replace
 * a default or clear it, as the decided dispute does with estimate: null.
 */
const dispute = (id: string, more: object) => ({
  dispute_id: id,
  case_number: `MRV-C310${id}`,
  dispute_type: 'DAMAGED_ITEM',
  type_label: 'Damaged item',
  order_line_id: 'a',
  headline: 'Being checked',
  stage: 'Marevo is checking your report.',
  estimate: { to: '2026-07-03T09:00:00Z' },
  ...more,
});
/**
 * Three stages of a report: waiting for a photo, late with an answer from the shop, and decided.
 * The first has an empty evidence list together with evidence_needed, and the late one keeps the
 * default stage and estimate.
 */
const DISPUTES = [
  dispute('1', {
    headline: 'Photo needed',
    stage: 'Marevo needs a photo to check your report.',
    evidence_requirement: {
      requirement: 'PHOTO_OR_VIDEO',
      items: ['The damage', 'The package'],
      included_items: ['iron', 'measuring cup'],
      note: 'Take the photo in good light.',
    },
    evidence: [],
    evidence_needed: true,
    can_add_evidence: true,
  }),
  dispute('2', {
    headline: 'Late',
    overdue_text: 'This takes longer than we said. We are sorry.',
    latest_update: 'The shop has answered.',
    can_reply: true,
  }),
  dispute('3', {
    headline: 'Decided',
    stage: 'Marevo has decided on your report.',
    estimate: null,
    resolution: { text: 'You get your money back.' },
    refund_note: 'The money arrives within two days.',
  }),
];

/**
 * By default a visible review that its writer may edit and delete. The hidden one below turns both
 * rights off but keeps the rating, the text and delete_until.
 */
const review = (more: object) => ({
  review_id: 'a',
  status: 'ACTIVE',
  rating: 4,
  text: 'Well packed.',
  status_text: 'Everybody can see this rating.',
  can_edit: true,
  can_delete: true,
  delete_until: '2026-07-09T09:00:00Z',
  version: 1,
  ...more,
});
/**
 * Between them the two parts cover the cases of a rating: already given and visible, given but
 * hidden, open until a date, and not yet possible with a reason. A part that has a review is no
 * longer eligible for a new one.
 */
const PARTS = [
  {
    order_line_id: 'a',
    merchant_name: 'Kasozi General Store',
    merchant: { eligible: false, review: review({}) },
    delivery: { eligible: true, window_ends_at: '2026-08-01T09:00:00Z' },
  },
  {
    order_line_id: 'b',
    merchant_name: LONG_NAME,
    merchant: {
      eligible: false,
      review: review({
        status: 'HIDDEN',
        status_text: 'Hidden while Marevo checks it.',
        can_edit: false,
        can_delete: false,
      }),
    },
    delivery: { eligible: false, reason: 'You can rate this once you have your order.' },
  },
];

export function Page() {
  // Each key is a name, a space and the order id. A different orderId below needs the same change
  // in all five keys.
  const answers = {
    'merchant-notices o': {
      notices: [{ order_line_id: 'b', text: `${LONG_NAME} sends its part of your order later.` }],
    },
    'refund-decisions o': { refunds: REFUNDS },
    'order-warranty o': WARRANTY,
    'disputes o': { disputes: DISPUTES },
    'rating-eligibility o': { parts: PARTS },
  };
  // The second sample leaves answers out and keeps only the first line, since slice(0, 1) returns
  // a list with line a alone.
  return (
    <>
      <OrderPaymentSample name="Of everything something" orderId="o" summary={null} answers={answers}>
        <OrderTrust0154 orderId="o" lines={LINES} />
      </OrderPaymentSample>
      <OrderPaymentSample name="Nothing yet, or nothing read" orderId="o" summary={null}>
        <OrderTrust0154 orderId="o" lines={LINES.slice(0, 1)} />
      </OrderPaymentSample>
    </>
  );
}
