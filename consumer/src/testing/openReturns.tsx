/*
 * Builds records of items, returns and previews, and opens the returns of order "o1" with them.
 * The builders give a plain case that works, and a test overrides the fields it is about.
 * `answersFor` turns items into answers, which `openReturns` or `openFolding` then takes; the
 * latter can unmount the section and mount it again.
 */
import { OrderReturnsSection } from '../orders/returns/OrderReturnsSection';
import type { ReturnableItem, ReturnCase, ReturnPreview } from '../records/orders/returnRecords';
import { Folding } from './Folding';
import { type Answers, openPart } from './openScreen';

export const RETURNS = 'GET /consumer/orders/o1/returns';
export const AT = '/consumer/orders/o1/items';

export const item = (id: string, more: Partial<ReturnableItem> = {}): ReturnableItem => ({
  order_line_item_id: id,
  product_name: `Thing ${id}`,
  quantity: 1,
  can_request: true,
  ...more,
});
export const returned = (more: Partial<ReturnCase> = {}): ReturnCase => ({
  return_case_id: 'r1',
  state: 'RETURN_REQUESTED',
  quantity: 1,
  refund_amount: '45000',
  destination: { name: 'Ntinda Pickup Point', address: 'Ntinda Road' },
  evidence: [],
  available_choices: [],
  ...more,
});
/**
 * The fee of 3000 is the merchant's here; pass `customer_part` to let the customer bear some of
 * it.
 */
export const preview = (customer_part = '0'): ReturnPreview => ({
  can_request: true,
  decision: {
    conditions: [],
    packaging: {},
    cost: { fee: '3000', responsibility: 'MERCHANT', text: '', customer_part },
    evidence_required: false,
  },
  refund: {
    components: [],
    deductions: [],
    non_refundable_total: '0',
    for_information: [],
    estimated_refund: '45000',
    note: '',
  },
});
/**
 * The calls after the list are answered for the item with id "a", so a test that goes through a
 * return needs `item('a')` or its own answers in `more`.
 */
export const answersFor = (items: ReturnableItem[], more: Answers = {}): Answers => ({
  [RETURNS]: { items },
  [`GET ${AT}/a/return-destinations`]: { options: [{ id: 'p1', name: 'Ntinda Pickup Point' }] },
  [`POST ${AT}/a/return-preview`]: preview(),
  [`POST ${AT}/a/returns`]: { return_case_id: 'r1' },
  ...more,
});

/**
 * `props` can replace the order's id, but the paths above hold "o1" and would no longer match.
 */
export const openReturns = (answers: Answers, props: Partial<Parameters<typeof OrderReturnsSection>[0]> = {}) =>
  openPart(<OrderReturnsSection orderId="o1" {...props} />, answers);

/** Opens the returns with a button "Fold", by which the user leaves them and comes back. */
export const openFolding = (answers: Answers) =>
  openPart(
    <Folding>
      <OrderReturnsSection orderId="o1" />
    </Folding>,
    answers,
  );
