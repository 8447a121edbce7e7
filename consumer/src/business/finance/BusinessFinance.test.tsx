/*
 * Checks the finance page from the outside: the tests open it with prepared server answers, type
 * and tap as a user would, then look at the texts shown and the files handed to share.file. Two
 * builders give full answers in which a test can replace single fields. The clock is set before
 * the page is rendered, because the page asks for the current month as soon as it opens.
 */
import { share } from '@marevo/device';
import { fireEvent, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessFinanceDocument, BusinessFinanceReport } from '../../records/business/finance';
import { type Answers, openPart, press, refusal, type SentCall } from '../../testing/openScreen';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { BusinessFinance } from './BusinessFinance';

const FINANCE = '/consumer/businesses/b1/finance';

/**
 * The remaining amount of -20000.00 is not the limit minus what is reserved, so the expected "Left
 * to authorize: UGX -20,000" shows that the page prints the recorded figure and does not work it
 * out. The missing audit is what keeps "Activity history" away.
 */
const report = (fields: Partial<BusinessFinanceReport> = {}): BusinessFinanceReport => ({
  businessId: 'b1',
  month: '2026-12',
  totals: {
    recordedCollections: '1460000.00',
    completedPayouts: '17500.50',
    net: '1442499.50',
    reserved: null,
    needsCheck: 1,
  },
  budgets: [{ scope: 'ALL', label: 'Kitchen', limit: '3000000.00', reserved: '500000', remaining: '-20000.00' }],
  suppliers: [{ label: 'Owino Traders', paid: '350000.00', returned: '0.00' }],
  departments: [],
  projects: [],
  orders: [
    { id: 'o1', number: 'WPO/20 41', supplier: 'Owino', match: { status: 'NEEDS_CHECK' }, invoiceTotal: '350000.00' },
  ],
  requests: [
    { id: 'r1', title: 'Gas', status: 'ORDER_SUBMITTED', maximum: '90000.00', department: 'Kitchen', project: 'None' },
  ],
  quotes: [
    { rfq_number: 'RFQ-1', status: 'QUOTED', quotes: [{ version: 2, goods_total: '40000.00', status: 'ACTIVE' }] },
  ],
  ...fields,
});

/**
 * GOODS_PROBLEMS has a label of its own and LATE_BILL has none, so both ways of putting an issue
 * into words are used. The null unit and the null refund stand for facts that were not recorded.
 */
const records = (fields: Partial<BusinessFinanceDocument> = {}): BusinessFinanceDocument => ({
  businessId: 'b1',
  id: 'o1',
  month: '2026-12',
  number: 'WPO/20 41',
  supplier: 'Owino',
  match: {
    status: 'NEEDS_CHECK',
    issues: ['GOODS_PROBLEMS', 'LATE_BILL'],
    lines: [{ id: 'l1', ordered: 100, billed: 100, accepted: 92, problems: 8 }],
  },
  invoiceTotal: '350000.00',
  cash: { paid: '350000.00', returned: null },
  documents: {
    purchaseOrder: { lines: [{ id: 'l1', name: 'Plates', quantity: 100, unit: null, total: '350000.00' }] },
    commercialInvoice: null,
    goodsReceipts: [{ number: 'GR-1' }],
    creditNotes: [{ number: 'CN-1', amount: '28000.00' }],
  },
  ...fields,
});

/** Opens the page late on 30 November by UTC, when it is December in Uganda already. */
async function openFinance(answers: Answers) {
  // Uganda is three hours ahead of UTC, so 22:30 on 30 November is 01:30 on 1 December there. A
  // month taken from the UTC date would be 2026-11 and miss the prepared answer.
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2026-11-30T22:30:00Z'));
  const business = { businessId: 'b1', account: {} as BusinessAccount, permissions: [], isOpen: true };
  return openPart(
    <OpenBusinessContext value={business}>
      <BusinessFinance />
    </OpenBusinessContext>,
    answers,
    { assisted: false },
  );
}
// Gives Date.now back after each test, so the fixed time does not leak into the next one.
afterEach(() => jest.restoreAllMocks());

const typeMonth = (month: string) => fireEvent.changeText(screen.getByLabelText('Month (YYYY-MM)'), month);
const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;

it('shows the money of the month as it was recorded', async () => {
  await openFinance({ [`GET ${FINANCE}`]: report() });
  for (const text of [
    '2026-12 · Recorded amounts',
    'Payments: UGX 1,460,000',
    'Refunds completed: UGX 17,500.50',
    'Net: UGX 1,442,499.50',
    'Money set aside: Not issued',
    'Set aside: UGX 500,000',
    'Left to authorize: UGX -20,000',
    'Payments UGX 350,000 · Returned UGX 0',
    'Needs checking · UGX 350,000',
    'order submitted · UGX 90,000',
    'Price 2 · UGX 40,000 · active',
  ]) {
    expect(screen.getByText(text)).toBeVisible();
  }
  expect(isShown('Activity history')).toBe(false);
});

it('shows only the month that was asked for', async () => {
  const { calls } = await openFinance({
    // Any month but 2026-12 is answered with records of 2026-02, so asking for 2026-01 brings a
    // month that ofMonth must refuse.
    [`GET ${FINANCE}`]: ({ query }: SentCall) => report(query === 'month=2026-12' ? {} : { month: '2026-02' }),
  });
  // Each text breaks the month pattern in its own way: a one-digit month, month 13, a year before
  // 2000 and a three-digit month. Typing alone already hides the report, and the tap must not send
  // anything.
  for (const month of ['2026-1', '2026-13', '1999-12', '2026-012']) {
    typeMonth(month);
    expect(isShown(/Recorded amounts/)).toBe(false);
    await press('Get records');
  }
  // The one call is the read made on opening, so none of the four wrong months reached the server.
  expect(calls(`GET ${FINANCE}`)).toHaveLength(1);
  typeMonth('2026-01');
  await press('Get records');
  expect(screen.getByText('Business or month changed.')).toBeVisible();
  expect(isShown(/Recorded amounts/)).toBe(false);
});

it('opens the records of an order, and shares them as files with a clean name', async () => {
  // Kept in a variable because the answer for the order is replaced between taps, while the page
  // stays open.
  const answers: Answers = {
    [`GET ${FINANCE}`]: report(),
    [`GET ${FINANCE}/orders/o1`]: refusal(503, 'The records are closed for a moment.'),
    [`GET ${FINANCE}/export`]: { businessId: 'b1', month: '2026-12', csv: 'Order,Bill' },
  };
  await openFinance(answers);
  await press('Export spending table');
  expect(share.file).toHaveBeenLastCalledWith({
    name: 'marevo-development-2026-12.csv',
    mimeType: 'text/csv',
    text: 'Order,Bill',
  });
  await press('Export all report records');
  // The file holds what the server sent. An added empty list would say that this order has no issues.
  expect(jest.mocked(share.file).mock.lastCall?.[0].text).toContain(
    '"match": {\n        "status": "NEEDS_CHECK"\n      }',
  );
  await press('See records: WPO/20 41');
  expect(screen.getByText('The records are closed for a moment.')).toBeVisible();
  answers[`GET ${FINANCE}/orders/o1`] = records();
  // The order that failed still counts as open, so a second tap on it reads it again.
  await press('See records: WPO/20 41');
  for (const text of [
    'Problems with goods',
    'late bill',
    'Refunds recorded as completed: Not issued',
    'Plates — 100 · UGX 350,000',
    'Ordered 100 · Billed 100 · Good 92 · Problems 8',
    'Credit note CN-1 · UGX 28,000',
  ]) {
    expect(screen.getByText(text)).toBeVisible();
  }
  // The user must see the button's own failure text, not the message of the error thrown here.
  jest.mocked(share.file).mockRejectedValueOnce(new Error('No app can take it.'));
  await press('Export document records');
  expect(screen.getByText('Could not export the document.')).toBeVisible();
  // The order number is put in lower case, and its slash and its space each become a hyphen:
  // "WPO/20 41" gives "wpo-20-41".
  expect(jest.mocked(share.file).mock.lastCall?.[0].name).toBe('marevo-development-wpo-20-41.json');
  await press('Back to records', 'link');
  expect(screen.getByText('2026-12 · Recorded amounts')).toBeVisible();
  // An unknown list of issues must stay null in the file, since an empty list would claim that
  // there are none.
  answers[`GET ${FINANCE}/orders/o1`] = { ...records(), match: { status: 'NEEDS_CHECK', issues: null } };
  await press('See records: WPO/20 41');
  await press('Export document records');
  expect(jest.mocked(share.file).mock.lastCall?.[0].text).toContain('"issues": null');
});
