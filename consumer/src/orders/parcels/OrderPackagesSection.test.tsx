import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { OrderPackage, OrderPackageList } from '../../records/orders/orderPackages';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OrderPackagesSection } from './OrderPackagesSection';
import { hasNews } from './parcelNews';

const LIST = 'GET /consumer/orders/o1/packages';
const INSPECT = 'POST /consumer/packages/p1/inspection';
const ISSUES = 'GET /consumer/orders/o1/tracking-issues';
const REPORT = 'POST /consumer/packages/p1/tracking-issues';

const AT = '2026-07-01T09:00:00Z';
const kasozi = { merchant_id: 'm1', merchant: 'Kasozi General Store', text: 'One parcel.' };
const bukoto = { merchant_id: 'm2', merchant: 'Bukoto Hardware', text: 'Being packed.' };

const issue = { issue_id: 'i1', package_id: 'p1', issue_type: 'SMELL', status_text: 'Being checked.' };

const parcel = (fields: Partial<OrderPackage> = {}): OrderPackage => ({
  package_id: 'p1',
  label: 'Rice and eggs',
  merchant: kasozi.merchant,
  tracking_number: 'T-1',
  status: 'IN_TRANSIT',
  estimate: {},
  events: [{ sequence: 1, at: AT, label: 'Packed', reason: 'By the shop' }],
  ...fields,
});

const list = (fields: Partial<OrderPackageList> = {}): OrderPackageList => ({
  several_packages: false,
  merchant_parts: [kasozi],
  without_tracking_number: [],
  packages: [parcel()],
  ...fields,
});

const UNFOLD = 'Parcels, expand';

async function openParcels(answers: Answers) {
  const opened = await openPart(<OrderPackagesSection orderId="o1" />, answers);
  if (screen.queryByRole('button', { name: UNFOLD })) await press(UNFOLD);
  return opened;
}

const inspectable = (state: string) =>
  parcel({
    status: 'READY_FOR_COLLECTION',
    inspection: { text: 'You may look first.', eligible: true, state, can_request: state === 'NONE' },
  });

it.each<[string, Partial<OrderPackageList>, string[], string[]]>([
  ['one shop with a parcel', {}, ['Rice and eggs'], ['One parcel.']],
  ['one shop without one yet', { packages: [] }, ['One parcel.'], []],
  [
    'two shops with two parcels',
    {
      several_packages: true,
      merchant_parts: [kasozi, bukoto],
      without_tracking_number: [{ merchant: 'Bukoto Hardware', text: 'Sand comes by lorry.' }],
      packages: [parcel(), parcel({ package_id: 'p2', merchant: null, label: 'Nails' })],
    },
    [
      'Kasozi General Store: One parcel.',
      'Bukoto Hardware: Sand comes by lorry.',
      'Parcel 1 (Kasozi General Store): Rice and eggs',
      'Parcel 2: Nails',
    ],
    [],
  ],
  ['nothing that travels', { merchant_parts: [], packages: [] }, [], ['Parcels']],
])('names the parcels of %s', async (_, fields, shown, hidden) => {
  await openParcels({ [LIST]: list(fields) });
  for (const text of shown) expect(screen.getByText(text)).toBeVisible();
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});

it('asks for an inspection, and sees that it was asked for although the answer was lost', async () => {
  const answers: Answers = {
    [LIST]: list({ packages: [inspectable('NONE')] }),
    [INSPECT]: () => refusal(409, 'Closed'),
  };
  const { calls } = await openPart(<OrderPackagesSection orderId="o1" />, answers);
  await press('Ask to inspect before collecting');
  expect(screen.getByRole('alert')).toHaveTextContent('Closed');
  answers[INSPECT] = () => {
    answers[LIST] = list({ packages: [inspectable('REQUESTED')] });
    return refusal(502, 'Lost');
  };
  await press('Ask to inspect before collecting');
  expect(screen.getByText('Inspection requested. Ask at the counter when you collect.')).toBeVisible();
  expect(screen.queryByRole('alert')).toBeNull();
  expect(calls(INSPECT)).toHaveLength(2);
});

it('says that the parcels could not be loaded, and loads them again', async () => {
  const answers: Answers = { [LIST]: () => refusal(503, 'Busy') };
  await openPart(<OrderPackagesSection orderId="o1" />, answers);
  expect(screen.getByText('Could not load your parcels')).toBeVisible();
  answers[LIST] = list();
  await press('Try again');
  await press(UNFOLD);
  expect(screen.getByText('Rice and eggs')).toBeVisible();
});

it('reports a problem with the tracking of one parcel, a repeat of it under the same key', async () => {
  const answers: Answers = {
    [LIST]: list({ packages: [parcel(), parcel({ package_id: 'p2', label: 'Nails' })] }),
    [ISSUES]: { issues: [issue, { ...issue, issue_id: 'i2', package_id: 'p2', status_text: 'Done.' }] },
    [REPORT]: noAnswer,
  };
  const { calls } = await openParcels(answers);
  fireEvent.press(screen.getAllByRole('button', { name: 'Parcel history' })[0]);
  await press('Report a tracking problem');
  expect(screen.getByText(/· Packed\. By the shop$/)).toBeVisible();
  expect(screen.getByText('Your report (SMELL): Being checked.')).toBeVisible();
  expect(screen.queryByText(/Done\./)).toBeNull();

  await press(/What looks wrong/);
  fireEvent.press(screen.getByText('The location is wrong'));
  fireEvent.changeText(screen.getByLabelText('Describe it'), 'abcd  ');
  expect(screen.getByRole('button', { name: 'Send report' })).toBeDisabled();
  const description = 'It never went to Gulu, it is in the shop, as I see: 1';
  fireEvent.changeText(screen.getByLabelText('Describe it'), description);
  const place = screen.getByLabelText('Where do you think the parcel is? (optional)');
  fireEvent.changeText(place, 'Wandegeya');
  await press('Send report');
  expect(screen.getByRole('alert')).toHaveTextContent(/^No answer from Marevo in time/);

  act(() => setOnline(true));
  await press('Send report');
  act(() => setOnline(true));
  fireEvent.changeText(screen.getByLabelText('Describe it'), description.replace('1', '2'));
  answers[REPORT] = null;
  await press('Send report');
  const [first, second, third] = calls(REPORT).map(({ body }) => body);
  expect(first).toMatchObject({ issueType: 'WRONG_LOCATION', description, reportedLocation: 'Wandegeya' });
  expect(second.clientRequestId).toBe(first.clientRequestId);
  expect(third.clientRequestId).not.toBe(first.clientRequestId);
  expect(screen.queryByLabelText('Describe it')).toBeNull();
});

it('finds a report whose answer was lost before it sends another', async () => {
  const answers: Answers = { [LIST]: list({ packages: [parcel()] }), [ISSUES]: { issues: [] } };
  answers[REPORT] = () => {
    answers[ISSUES] = () => refusal(503, 'Busy');
    return refusal(502, 'Lost');
  };
  const { calls } = await openParcels(answers);
  await press('Parcel history');
  await press('Report a tracking problem');
  await press(/What looks wrong/);
  fireEvent.press(screen.getByText('The status is wrong'));
  fireEvent.changeText(screen.getByLabelText('Describe it'), 'It has arrived');
  await press('Send report');
  answers[ISSUES] = { issues: [{ ...issue, issue_type: 'WRONG_STATUS' }] };
  fireEvent.changeText(screen.getByLabelText('Describe it'), 'It has arrived!');
  await press('Send report');
  screen.getByText('Your report (The status is wrong): Being checked.');
  expect(calls(REPORT)).toHaveLength(1);
});

const ON_TIME = { freshness: { state: 'ON_TRACK' } };
const JOURNEY = {
  last_recorded_location: { text: 'On the road.' },
  recorded_at: AT,
  destination_text: 'To Gulu.',
  transport_delays: [],
  missed_dispatches: [],
  estimate: { unavailable: false },
  route_changes: { count: 0 },
};

/** How a parcel will be collected is no news while the parcel is on its way. */
const QUIET = parcel({ tracking: ON_TIME, journey: JOURNEY, collection: { how: 'Bring your delivery PIN.' } });

it.each<[string, Partial<OrderPackage>]>([
  ['can be collected', { status: 'READY_FOR_COLLECTION' }],
  ['is late', { tracking: { ...ON_TIME, delay: { reason: 'Rain.' } } }],
  ['was not heard of in time', { tracking: { freshness: { state: 'OVERDUE' } } }],
  ['is kept back', { hold: { reason: 'No address.' } }],
  ['missed its truck', { journey: { ...JOURNEY, missed_dispatches: [{ text: 'At 6.' }] } }],
  ['waits on the road', { journey: { ...JOURNEY, transport_delays: [{ status: 'OPEN', text: 'A ferry.' }] } }],
  ['has no time yet', { journey: { ...JOURNEY, estimate: { unavailable: true } } }],
])('has news of a parcel that %s', (_, news) => {
  expect([QUIET, { ...QUIET, ...news }].map(hasNews)).toEqual([false, true]);
});

it('shows the parcels by itself once one has news, and disturbs nobody who writes about them then', async () => {
  const answers: Answers = { [LIST]: list({ packages: [QUIET] }), [ISSUES]: { issues: [] } };
  const { queries } = await openPart(<OrderPackagesSection orderId="o1" />, answers);
  const read = async (news: Partial<OrderPackage>) => {
    answers[LIST] = list({ packages: [{ ...QUIET, ...news }] });
    await act(() => queries.refetchQueries({ queryKey: ['order-packages'] }));
    await settle();
  };
  expect(screen.queryByText('Rice and eggs')).toBeNull();
  await press(UNFOLD);
  await press('Parcel history');
  await press('Report a tracking problem');
  const field = screen.getByLabelText('Describe it');
  await read({ hold: { reason: 'No address.' } });
  expect(screen.queryByRole('button', { name: /^Parcels, / })).toBeNull();
  await read({});
  expect(screen.getByLabelText('Describe it')).toBe(field);
});
