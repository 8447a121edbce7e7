/*
 * Drives the buying screen against scripted server answers and checks what its user reads and what
 * is sent. The helpers build a request, an overview and an opened screen, and each test changes
 * only the fields it is about. Since the answers object stays open to change after the screen is
 * up, a test can let the server reply differently later on. The last test checks the parsing of
 * amounts on its own.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import type { BuyingOverview, BuyingRequest } from '../../records/business/buying';
import { type Answers, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { BusinessBuying } from './BusinessBuying';
import { buyingAmount } from './buyingAmount';

const BUYING = '/consumer/businesses/b1/buying';
/**
 * The plain reply to a change that succeeded; it carries the business id and little else.
 */
const DONE = { businessId: 'b1' };

/**
 * The default is a colleague's written request that waits for approval. The fields come last, so
 * they override any default.
 */
const request = (fields: Partial<BuyingRequest> = {}): BuyingRequest => ({
  id: 'r1',
  version: 1,
  title: 'Chairs',
  amount: 500_000,
  sourceKind: 'MANUAL',
  status: 'REQUESTED',
  own: false,
  canAuthorize: true,
  canReject: true,
  canCancel: false,
  canCheckGoods: false,
  transactionEnabled: false,
  ...fields,
});

/**
 * The list of sources is empty here, so a request that refers to a saved list finds no such list.
 */
const overview = (requests: BuyingRequest[]): BuyingOverview => ({
  businessId: 'b1',
  canRequest: true,
  canSeeBudget: false,
  canSetRules: false,
  selfLimit: null,
  policyVersion: 1,
  month: '2026-12',
  sources: [],
  scopes: [],
  budgets: [],
  requests,
});

/**
 * A test's own answers come after the default overview and replace it where they use the same key.
 * Permissions are empty unless the test grants some.
 */
async function open(requests: BuyingRequest[], more: Answers, permissions: BusinessPermission[] = []) {
  const answers: Answers = { [`GET ${BUYING}`]: overview(requests), ...more };
  const business = { businessId: 'b1', account: {} as BusinessAccount, permissions, isOpen: true };
  const server = await openPart(
    <OpenBusinessContext value={business}>
      <BusinessBuying />
    </OpenBusinessContext>,
    answers,
    { assisted: false },
  );
  // Hands back the same object that the screen's server was given, which is what lets a test swap
  // an answer later.
  return { answers, ...server };
}

// Both changes succeed on the server and only the reading afterwards fails. The user must see
// success, or they might send the same change twice.
it('calls no change a failure because the page could not be read after it', async () => {
  const { answers, calls } = await open([request()], {
    [`POST ${BUYING}/requests/r1`]: DONE,
    [`POST ${BUYING}/requests`]: DONE,
  });
  // Replaced only after the first load, so the page is already showing its request when reading
  // begins to fail.
  answers[`GET ${BUYING}`] = () => refusal(503, 'Busy.');
  await press('Approve spending: Chairs');
  await press('Confirm choice');
  expect(screen.getByText('Buying request updated.')).toBeVisible();
  expect(screen.queryByText('Confirm choice')).toBeNull();

  await press('Ask to buy something');
  fireEvent.changeText(screen.getByLabelText('Things you need'), ' Tables ');
  fireEvent.changeText(screen.getByLabelText(/^Maximum amount/), '300000');
  await press('Save request');
  expect(screen.getByText('Request saved. Nothing has been ordered or paid.')).toBeVisible();
  expect(screen.getByText(/^Couldn't refresh/)).toBeVisible();
  // Comparing the whole list proves that one request was sent. ' Tables ' arrives trimmed and
  // '300000' as a number.
  expect(calls(`POST ${BUYING}/requests`).map(({ body }) => body)).toEqual([
    { title: 'Tables', amount: 300_000, sourceKind: 'MANUAL', sourceId: null, requestKey: expect.any(String) },
  ]);
});

// The hints come one at a time: first the description, then the amount, then none. getByText
// throws when it finds nothing, so the bare calls are checks too.
it('says what a request still lacks', async () => {
  await open([], {});
  await press('Ask to buy something');
  screen.getByText('Type what you need.');
  fireEvent.changeText(screen.getByLabelText('Things you need'), 'Tables');
  screen.getByText('Type the maximum amount.');
  fireEvent.changeText(screen.getByLabelText(/^Maximum amount/), '300000');
  expect(screen.queryByText(/^Type /)).toBeNull();
});

// The limit is typed, refused with 503 and left behind by switching parts; the typed 900000 must
// still stand on return.
it('keeps a limit that could not be saved while its user looks at the requests', async () => {
  const rights = { canSeeBudget: true, canSetRules: true };
  await open([], {
    [`GET ${BUYING}`]: { ...overview([]), ...rights, scopes: [{ key: 'BUSINESS', label: 'The whole business' }] },
    [`POST ${BUYING}/budgets`]: refusal(503, 'Busy.'),
  });
  // Waits after each press, so that the next step finds the chosen part on screen.
  const show = async (part: string) => {
    fireEvent.press(screen.getByLabelText(part));
    await settle();
  };
  await show('Money and buying rules');
  fireEvent.changeText(screen.getByLabelText('Monthly limit (UGX)'), '900000');
  await press('Save limit');
  await show('Buying requests');
  await show('Money and buying rules');
  expect(screen.getByLabelText('Monthly limit (UGX)')).toHaveProp('value', '900000');
});

it('asks no more about a request on which a colleague has decided', async () => {
  const { answers } = await open([request()], {});
  await press('Approve spending: Chairs');
  expect(screen.getByText(/^Set aside up to/)).toBeVisible();
  // Same id, but version 2 and rejected: the open question about setting money aside has lost its
  // ground and must close on refresh.
  answers[`GET ${BUYING}`] = overview([request({ version: 2, status: 'REJECTED', canAuthorize: false })]);
  await press('Refresh');
  expect(screen.queryByText(/^Set aside up to/)).toBeNull();
});

it('asks again without goods that are not saved any more, and believes no check that ordered something', async () => {
  // Refers to list l1, which the overview does not offer, so asking again has to fall back to a
  // description in words.
  const old = request({ status: 'AUTHORIZED', sourceKind: 'LIST', sourceId: 'l1', canCheckGoods: true });
  // A check of goods must not order anything; orderCreated set to true makes the reply
  // unacceptable, although it is otherwise complete.
  const check = { ...DONE, id: 'r1', orderCreated: true, goodsTotal: '1.00', remainingForDelivery: '1.00' };
  await open([old], { [`POST ${BUYING}/requests/r1/check-goods`]: check });
  await press('Check goods and prices now: Chairs');
  expect(screen.getByText('Unexpected buying result.')).toBeVisible();
  await press('Request again: Chairs');
  expect(screen.getByText('Describe what we need')).toBeVisible();
  expect(screen.getByRole('button', { name: 'Save request' })).toBeEnabled();
});

it('tells whoever sets the limit how their own request comes to an order, and a colleague nothing that they can’t do', async () => {
  const mine = { own: true, canAuthorize: false };
  // Three cases: the user's own request still waiting, their own already approved, and a
  // colleague's.
  const requests = [
    request(mine),
    request({ ...mine, id: 'r2', status: 'AUTHORIZED' }),
    request({ id: 'r3', own: false }),
  ];
  // The right to set rules lies in the overview, not in the permissions, so the default overview
  // has to be replaced.
  const answers = { [`GET ${BUYING}`]: { ...overview(requests), canSetRules: true } };
  await open(requests, answers, ['purchasing.place']);
  // The order follows the requests: two lines for the first, one for the second, one for the
  // third. The colleague's request gets neither the hint about raising the limit nor the one about
  // asking again.
  expect(screen.getAllByText(/^(Somebody else must|Request description)/).map(({ props }) => props.children)).toEqual([
    'Somebody else must approve this. To approve it yourself, raise the limit in “Money and buying rules”.',
    'Request description only; goods must be chosen before ordering.',
    'Request description only. To order goods, request it again with a list or price you saved.',
    'Request description only; goods must be chosen before ordering.',
  ]);
});

// The same reply of 900 for goods is worded by the request's own plan: without one the delivery is
// unpriced, with one the rest is said to remain for delivery.
it.each([
  ['without a plan', undefined, /^Goods checked: UGX 900\. .* Delivery is not priced yet\. Nothing ordered or paid\.$/],
  [
    'with its price',
    { destination: { label: 'Wandegeya' }, mode: 'MAREVO_DELIVERY', total: '950.00' },
    /^Goods checked: UGX 900\. .* remains for delivery\. Nothing ordered or paid\.$/,
  ],
])('checks goods of which the delivery stands there %s', async (_, deliveryPlan, result) => {
  const goods = { ...DONE, id: 'r1', orderCreated: false, goodsTotal: '900.00', remainingForDelivery: '100.00' };
  const approved = request({ status: 'AUTHORIZED', canCheckGoods: true, deliveryPlan });
  await open([approved], { [`POST ${BUYING}/requests/r1/check-goods`]: goods });
  await press('Check goods and prices now: Chairs');
  expect(screen.getByText(result)).toBeVisible();
});

// The last column says whether the notice about someone else sending the order appears. The second
// row turns off transactionEnabled; the third grants purchasing.place, and the notice is gone.
it.each<[string, BusinessPermission[], Partial<BuyingRequest>, boolean]>([
  ['by others', ['purchasing.request'], {}, true],
  ['by nobody, while the server takes none', ['purchasing.request'], { transactionEnabled: false }, false],
  ['once its price can be checked', ['purchasing.place'], {}, false],
])('tells of an approved order that is sent %s', async (_, permissions, fields, isTold) => {
  const deliveryPlan = { destination: { label: 'Wandegeya' }, mode: 'MAREVO_DELIVERY', total: '950.00' };
  // The row's fields come last, so that its transactionEnabled wins over the true set here.
  const approved = request({ status: 'AUTHORIZED', transactionEnabled: true, deliveryPlan, ...fields });
  await open([approved], {}, permissions);
  expect(screen.queryAllByText(/^Not ordered yet\. Someone who may send orders/)).toHaveLength(isTold ? 1 : 0);
});

// One end lies in the past, one far ahead and one is absent; the rows count on the test's clock
// standing between the two dates.
it.each([
  ['2026-01-02T09:00:00Z', 1],
  ['2090-01-02T09:00:00Z', 0],
  [null, 0],
])('sends an approved order at a price that ends on %s, and warns once that is over', async (expiresAt, warnings) => {
  const deliveryPlan = { destination: { label: 'Wandegeya' }, mode: 'MAREVO_DELIVERY', total: '950.00' };
  const approved = { status: 'AUTHORIZED', transactionEnabled: true, canCheckGoods: true, deliveryPlan };
  await open([request({ ...approved, sourceKind: 'PRICE_QUOTE', sourceSnapshot: { expiresAt } })], {});
  expect(screen.queryAllByText(/^This price has run out\. “Check goods and prices now” tells/)).toHaveLength(warnings);
  // An expired price brings a warning but does not block sending, so the button stays enabled in
  // all three rows.
  expect(screen.getByRole('button', { name: 'Send approved order: Chairs' })).toBeEnabled();
});

// The upper bound of 1,000,000,000,000 is itself allowed and one more is not. Spaces between
// digits are dropped, so '5 000' gives 5000, while zero, a sign or a decimal part gives undefined.
it.each([
  ['1000000000000', 1_000_000_000_000],
  ['1000000000001', undefined],
  ['0', undefined],
  ['', undefined],
  ['+5', undefined],
  ['5 000', 5000],
  ['5.50', undefined],
])('takes %j as %j shillings', (text, amount) => {
  expect(buyingAmount(text)).toBe(amount);
});
