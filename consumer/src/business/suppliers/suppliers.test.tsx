/*
 * Tests the sourcing hints as a plain function, and the suppliers page through what a member
 * presses and reads. `openSuppliers` draws the page against a table of server answers that a test
 * may change midway, which is how lost answers and changes by colleagues are played. Checks on
 * `calls` then show how often something was really sent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessMarketKind } from '../../records/business/marketplace';
import type { BusinessSupplier, BusinessSupplierList } from '../../records/business/suppliers';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { BusinessSuppliers } from './BusinessSuppliers';
import { sourcingHints } from './sourcingHints';

/**
 * EATS and HEALTH are left out. Hints come only from the kinds passed in here.
 */
const ALL: BusinessMarketKind[] = ['SHOP', 'FARM', 'BUILD', 'MOTORS', 'MOTOR_GOODS', 'MARKET', 'PROPERTY', 'WHOLESALE'];

// The third row also matches FARM and SHOP through "rice", but only the first three in the order
// of the hints are kept. In the fifth, neither "warehouse" nor "plots" counts as the whole word
// "house" or "plot". The last has 405 letters, over the limit of 400.
it.each<[string, BusinessMarketKind[]]>([
  ['20 cartons of soap\na Printer', ['WHOLESALE', 'SHOP']],
  ['motorcycle parts, car battery', ['MOTOR_GOODS', 'MOTORS']],
  ['rice, tyres, cement, land', ['PROPERTY', 'MOTOR_GOODS', 'BUILD']],
  ['used', ['MARKET']],
  ['a warehouse with plots', []],
  [`rice ${'x'.repeat(400)}`, []],
])('knows where else to look for %j', (needs, hints) => {
  expect(sourcingHints(needs, ALL)).toEqual(hints);
});

/**
 * A verified, active shop without marks or agreements; a test names only the fields that matter to
 * it.
 */
const supplier = (id: string, fields: Partial<BusinessSupplier> = {}): BusinessSupplier => ({
  id,
  version: 3,
  name: `Shop ${id}`,
  kind: 'SHOP',
  preferred: false,
  approved: false,
  verification: 'VERIFIED',
  availability: 'ACTIVE',
  agreements: [],
  acceptedPrices: [],
  ...fields,
});

/** What a phone does about a supplier is remembered, so each test has suppliers of its own. */
async function openSuppliers(items: BusinessSupplier[], more: Answers) {
  const list: BusinessSupplierList = { businessId: 'b1', canManage: true, approvedOnly: false, items };
  // This same object is returned to the test, so an answer replaced later holds for the requests
  // that follow.
  const answers: Answers = {
    'GET /consumer/businesses/b1/suppliers': list,
    'GET /consumer/businesses/b1/marketplace/options': { businessId: 'b1', kinds: [], cities: [] },
    ...more,
  };
  const business = { businessId: 'b1', account: {} as BusinessAccount, permissions: [], isOpen: true };
  const page = { startFind: false, mayOpen: () => true, onOpen: () => undefined };
  const server = await openPart(
    <OpenBusinessContext value={business}>
      <BusinessSuppliers {...page} />
    </OpenBusinessContext>,
    answers,
    { assisted: false },
  );
  // Changes only what the server will say next. The page shows it once the list is read again.
  const showNow = (now: BusinessSupplier[]) => {
    answers['GET /consumer/businesses/b1/suppliers'] = { ...list, items: now };
  };
  return { ...server, answers, showNow };
}

it('keeps the words of an agreement until it is saved, and saves it once although the answer is lost', async () => {
  // The path holds the supplier's id, which must match the one given to `openSuppliers`.
  const path = 'POST /consumer/businesses/b1/suppliers/a1/agreements';
  const { calls, answers, showNow } = await openSuppliers([supplier('a1')], {
    [path]: refusal(400, 'Write dates as 2026-12-04.'),
  });
  await press('Save an agreement record: Shop a1, Shop');
  fireEvent.changeText(screen.getByLabelText('Agreement name'), 'Weekly rice');
  await press('Save record');
  // A refusal must leave the form open with its words, so that they can be corrected and sent
  // again.
  expect(screen.getByText('Write dates as 2026-12-04.')).toBeVisible();
  expect(screen.getByLabelText('Agreement name').props.value).toBe('Weekly rice');

  const details = { terms: '', startsOn: null, endsOn: null, acceptedQuoteId: null };
  // The server stores the agreement, but its answer is lost. The list then holds a like record
  // with the new id g1, from which the page can tell that the save went through.
  answers[path] = () => {
    showNow([supplier('a1', { agreements: [{ id: 'g1', version: 1, title: 'Weekly rice', ...details }] })]);
    return noAnswer();
  };
  await press('Save record');
  // The form closes as after a normal save, with no third press.
  expect(screen.queryByLabelText('Agreement name')).toBeNull();
  expect(screen.getByText('Agreement record saved.')).toBeVisible();
  const sent = { title: 'Weekly rice', terms: '', startsOn: '', endsOn: '' };
  // Two requests in all: the refused one and the one whose answer was lost. A third would have
  // stored the agreement twice.
  expect(calls(path).map(({ body }) => body)).toEqual([sent, sent]);
});

it('says that the corrected terms of an agreement were not sent, and keeps them', async () => {
  const path = 'POST /consumer/businesses/b1/suppliers/a2/agreements';
  const list = 'GET /consumer/businesses/b1/suppliers';
  const { calls, answers, showNow } = await openSuppliers([supplier('a2')], {});
  await press('Save an agreement record: Shop a2, Shop');
  fireEvent.changeText(screen.getByLabelText('Agreement name'), 'Weekly rice');
  await press('Add dates and details');
  const terms = () => screen.getByLabelText('What was agreed?');
  fireEvent.changeText(terms(), '10 sacks');
  // Neither the save nor the reading of the list succeeds, so the page cannot tell whether the
  // agreement arrived.
  answers[path] = refusal(504, 'Late.');
  answers[list] = refusal(503, 'Busy.');
  await press('Save record');
  // The member corrects the terms while the first try is still in doubt.
  fireEvent.changeText(terms(), '100 sacks');
  const agreement = { id: 'g1', version: 1, title: 'Weekly rice', terms: '10 sacks' };
  // The list now answers, and shows that the first try arrived with the old terms of 10 sacks.
  showNow([supplier('a2', { agreements: [{ ...agreement, startsOn: null, endsOn: null, acceptedQuoteId: null }] })]);
  await press('Save record');
  expect(screen.getByText(/^Your first try went through/)).toBeVisible();
  expect(terms().props.value).toBe('100 sacks');
  // Still one request: the second press found the earlier record and sent nothing. The 100 sacks
  // stay in the field, and the message says what happened.
  expect(calls(path)).toHaveLength(1);
});

it('closes a record for good only after a question', async () => {
  const path = 'POST /consumer/businesses/b1/suppliers/a3/agreements/g2/close';
  const details = { version: 1, terms: '', startsOn: null, endsOn: null, acceptedQuoteId: null };
  // Gives Rice the id g1 and Sugar g2. With two records, the path for g2 proves that the chosen
  // one is closed.
  const agreements = ['Rice', 'Sugar'].map((title, index) => ({ id: `g${index + 1}`, title, ...details }));
  const { calls } = await openSuppliers([supplier('a3', { agreements })], { [path]: { businessId: 'b1' } });
  await press('Close record: Sugar');
  // The first press only opens the question.
  expect(calls(path)).toEqual([]);
  await press('Yes, close it');
  expect(calls(path)).toHaveLength(1);
});

it('shows what a supplier sells, and refuses the goods of another one', async () => {
  // Answers for the supplier's own id unless another record id is given.
  const source = (id: string, recordId = id) => ({
    [`GET /consumer/businesses/b1/suppliers/${id}/source`]: { businessId: 'b1', recordId, items: [], more: false },
  });
  const closed = supplier('c3', { availability: 'RESTRICTED' });
  // The answer for c2 speaks of c1, which SupplierGoods must refuse.
  await openSuppliers([supplier('c1'), supplier('c2'), closed], { ...source('c1'), ...source('c2', 'c1') });
  await press('Check goods now: Shop c1, Shop');
  expect(screen.getByText(/^The saved listing was not found/)).toBeVisible();
  await press('Check goods now: Shop c2, Shop');
  expect(screen.getByText('Supplier changed.')).toBeVisible();
  // Only one supplier's goods are open at a time, so the empty answer of c1 has gone, and c2 must
  // not show one of its own.
  expect(screen.queryByText(/^The saved listing was not found/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Check goods now: Shop c3, Shop' })).toBeDisabled();
});

it('compares three suppliers, of whom a colleague may remove one', async () => {
  const { queries, showNow } = await openSuppliers(
    ['d1', 'd2', 'd3', 'd4'].map((id) => supplier(id)),
    {},
  );
  for (const id of ['d1', 'd2', 'd3']) await press(`Compare supplier: Shop ${id}, Shop`);
  // Three are chosen, so the fourth cannot be added.
  expect(screen.getByRole('button', { name: 'Compare supplier: Shop d4, Shop' })).toBeDisabled();
  showNow(['d1', 'd3', 'd4'].map((id) => supplier(id)));
  // Reads the list again as the page would in time; `act` lets React finish the updates that
  // follow.
  await act(() => queries.refetchQueries());
  await settle();
  // The choice of d2 is still in the state but no longer counts, so d4 finds room.
  await press('Compare supplier: Shop d4, Shop');
  for (const id of ['d1', 'd3', 'd4']) {
    expect(screen.getByRole('button', { name: `Remove from comparison: Shop ${id}, Shop` })).toBeVisible();
  }
});
