/*
 * Renders the business categories screen against canned server answers, then checks what it
 * offers, what it sends, and what it says after a refusal or a lost answer. The tests pass `open`
 * just the answers and route parameters that differ from its defaults. Where the server's state
 * has to move during a test, a local `now` or `tries` holds it and the answer functions read it at
 * the time of the call, so a later read sees what an earlier write did.
 */
import { screen, within } from '@testing-library/react-native';
import type { BusinessCategoriesView } from '../records/BusinessCategories';
import { capabilities } from '../testing/capabilities';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../testing/openScreen';
import { BusinessCategories } from './BusinessCategories';

const AT = '/me/business-categories';

/**
 * A category outside "SHOP" gets `b2b: false`, which keeps it out of the grid for wholesale
 * buying.
 */
const category = (id: string, vertical = 'SHOP') => ({ id, name: `All ${id}`, vertical, b2b: vertical === 'SHOP' });
const entry = (id: string, status: string, fields: object = {}) => ({
  category: category(id, fields && 'vertical' in fields ? String(fields.vertical) : 'SHOP'),
  status,
  hidden: false,
  reason: null,
  ...fields,
});

/**
 * The default mix reaches the different cases at once: "food" may be sold, "irons" waits but may
 * be asked for again, "toys" has no selling entry, and "cars" is approved but belongs to vehicles.
 */
const view = (change: Partial<BusinessCategoriesView> = {}): BusinessCategoriesView => ({
  selling: [
    entry('food', 'APPROVED'),
    entry('irons', 'PENDING_REVIEW'),
    entry('cars', 'APPROVED', { vertical: 'MOTORS' }),
  ],
  categories: [category('food'), category('irons'), category('toys'), category('cars', 'MOTORS')],
  motors: { status: 'NEEDS_REVIEW', roles: ['BROKER'] },
  property: { status: 'NEEDS_REVIEW', roles: ['AGENT', 'DEVELOPER'] },
  sellingUnrestricted: false,
  buyingIsDefault: true,
  buyingCategoryIds: ['food'],
  ...change,
});

/**
 * `answers` is spread last, so a test can replace the default read as well as add writes.
 */
const open = (answers: Answers, { params = {}, features = ['procurement.view'] } = {}) =>
  openPart(
    <BusinessCategories route={{ params }} />,
    {
      'GET /me': { merchantId: 'm1', permissions: [], capabilities: capabilities({ features }) },
      [`GET ${AT}`]: view(),
      ...answers,
    },
    { assisted: false },
  );

it('offers for each category and activity what its state allows', async () => {
  // The route asks for the buying tab and for "food", and neither may take effect: the features
  // are empty, and "food" is already approved.
  await open({}, { params: { tab: 'buying', request: 'food' }, features: [] });
  expect(screen.queryByTestId('bc-tab-buying')).toBeNull();
  const buttons = (id: string) =>
    within(screen.getByTestId(id))
      .queryAllByRole('button')
      .map((button) => button.props.testID ?? button.props.accessibilityLabel);
  // "cars" is approved, but its vertical is "MOTORS", so it is neither goods on sale nor open to a
  // request and gets no buttons.
  expect(['food', 'irons', 'cars'].map((id) => buttons(`bc-row-${id}`))).toEqual([
    ['bc-hide-food', 'bc-stop-food'],
    ['bc-withdraw-irons', 'bc-rerequest-irons'],
    [],
  ]);
  // "irons" is offered again because "PENDING_REVIEW" may be asked for repeatedly. "food" is
  // approved and "cars" is not for goods, so both are left out.
  expect(buttons('bc-add-grid')).toEqual(['bc-add-grid-irons', 'bc-add-grid-toys']);
  expect(screen.queryByTestId('bc-request-send')).toBeNull();
  within(screen.getByTestId('bc-motors-activity')).getByText('Sell vehicles');
  screen.getByText('Property Agent · Property Developer');
  // Both activities stand at "NEEDS_REVIEW", a state in which motors may choose its roles anew and
  // property may not.
  expect(screen.queryByText('Sell property')).toBeNull();
});

it.each([
  ['PENDING', 'Waiting for Marevo'],
  ['PENDING_REVIEW', 'Not yet available'],
])('asks for a category once, although the answer is lost, and shows it as %s', async (status, label) => {
  let now = view();
  const { calls } = await open(
    {
      [`GET ${AT}`]: () => now,
      [`POST ${AT}/requests`]: () => {
        // The request takes effect although its answer is lost, so the next read is what proves
        // that it arrived. Both states count as proof, because "toys" was "NOT_REQUESTED" before.
        now = view({ selling: [entry('toys', status)] });
        return noAnswer();
      },
    },
    { params: { request: 'toys' } },
  );
  await press('Add All toys');
  screen.getByText(label);
  expect(screen.queryByText('Not saved')).toBeNull();
  expect(calls(`POST ${AT}/requests`).map(({ body }) => body)).toEqual([{ categoryId: 'toys' }]);
});

it('keeps the chosen roles after a refusal, and shows what the next try answers', async () => {
  const allowed = view({ motors: { status: 'ACTIVE', roles: ['DEALER', 'BROKER'] } });
  const tries = [refusal(422, 'Send your licence first.'), { view: allowed }];
  const { calls } = await open({
    // The read keeps giving the old view until both tries are used up: after the refusal one is
    // left, after the second request none.
    [`GET ${AT}`]: () => (tries.length > 0 ? view() : allowed),
    [`POST ${AT}/requests`]: () => tries.shift(),
  });
  await press('Sell vehicles');
  await press(/^Vehicle Dealer — /);
  await press('Send to Marevo');
  screen.getByText('Send your licence first.');
  await press('Send to Marevo');
  screen.getByText('You can sell vehicles');
  // "BROKER" comes from the roles already in the view and "DEALER" from the tap. The answer lists
  // them the other way round, which still counts as done because roles are compared in sorted
  // order.
  expect(calls(`POST ${AT}/requests`).at(-1)?.body).toEqual({ motorsRoles: ['BROKER', 'DEALER'] });
});

it('takes several buying categories in a row, and sends them one after another', async () => {
  let now = view();
  const { calls } = await open(
    {
      [`GET ${AT}`]: () => now,
      [`PUT ${AT}/preferences`]: ({ body }: { body: { categoryId: string; on: boolean } }) => {
        // Takes the category out before it is perhaps put back, so switching on one that is
        // already there makes no duplicate.
        const others = now.buyingCategoryIds.filter((id) => id !== body.categoryId);
        now = { ...now, buyingCategoryIds: body.on ? [...others, body.categoryId] : others };
        return now;
      },
    },
    { params: { tab: 'buying' } },
  );
  await press('All toys');
  await press('All food, selected');
  await settle();
  // "toys" was not a buying category and "food" was, so the taps send on and then off, in the
  // order in which they were made.
  expect(calls(`PUT ${AT}/preferences`).map(({ body }) => [body.categoryId, body.on])).toEqual([
    ['toys', true],
    ['food', false],
  ]);
  screen.getByRole('button', { name: 'All toys, selected' });
});

it('still says that a buying category was not saved when the next one is', async () => {
  // One answer for each tap: "toys" is refused, "food" is saved, and the second try for "toys" is
  // saved.
  const tries = [refusal(403, 'Ask the owner.'), view(), view()];
  await open({ [`PUT ${AT}/preferences`]: () => tries.shift() }, { params: { tab: 'buying' } });
  await press('All toys');
  screen.getByText('Ask the owner.');
  await press('All food, selected');
  // The reason goes with the next write, but "toys" stays among the missed categories, so the card
  // goes on saying "Not saved" until a later tap on it succeeds.
  expect(screen.queryByText('Ask the owner.')).toBeNull();
  screen.getByText('Not saved');
  await press('All toys');
  expect(screen.queryByText('Not saved')).toBeNull();
});
