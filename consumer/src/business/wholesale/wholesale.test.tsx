/*
 * Renders the whole wholesale page inside an open business with fixed answers keyed by method and
 * path, then presses and types as a user would. The tests check both what shows and which bodies
 * were sent. Where an answer is a function, it reads a variable of the test at the time of the
 * call, so changing that variable changes what the next read or post gets. Several tests lose or
 * delay an answer on purpose, as the page must then go by what it reads afterwards.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { BusinessAccount } from '../../records/business/BusinessAccount';
import type { BusinessPermission } from '../../records/business/BusinessPermission';
import type { BusinessPriceRequest } from '../../records/business/wholesale';
import { type Answers, noAnswer, openPart, press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { OpenBusinessContext } from '../page/OpenBusinessContext';
import { BusinessWholesale } from './BusinessWholesale';

const BASE = '/consumer/businesses/b1/wholesale';
const RFQS = `GET ${BASE}/rfqs`;
/**
 * Gives an answer the id of the open business. Answers are matched against that id, as
 * `useAskPrices` does through `ofThisBusiness`.
 */
const of = (answer: object) => ({ businessId: 'b1', ...answer });

/**
 * Answers the two reads for the first tab, which starts with categories. `answers` is spread last,
 * so a test can also replace these two. Without `permissions` the member may both look and buy.
 */
const open = (answers: Answers, permissions: BusinessPermission[] = ['purchasing.view', 'purchasing.place']) =>
  openPart(
    <OpenBusinessContext value={{ businessId: 'b1', account: {} as BusinessAccount, permissions, isOpen: true }}>
      <BusinessWholesale />
    </OpenBusinessContext>,
    {
      'GET /consumer/businesses/b1/marketplace/options': of({ kinds: [], cities: [] }),
      [`GET ${BASE}/categories`]: of({ children: [] }),
      ...answers,
    },
    { assisted: false },
  );

/**
 * Settles after the press, so that what the tab reads is there before the next step looks for it.
 */
const openTab = async (name: string) => {
  fireEvent.press(screen.getByRole('tab', { name }));
  await settle();
};

const line = { merchant_product_id: 'rice', product_name: 'Rice', quantity: 20, trade_unit: 'SACK' };
/**
 * The total fits the line: 20 sacks at 105000.50 make 2100010.00. The far end date leaves it to
 * `status` alone whether the price is over.
 */
const quote = (fields: object = {}) => ({
  quote_id: 'q1',
  status: 'ACTIVE',
  goods_total: '2100010.00',
  valid_until: '2099-01-01T00:00:00Z',
  lines: [{ ...line, unit_price: '105000.50' }],
  ...fields,
});
/**
 * `fields` replaces whole top-level values and merges nothing deeper: a test that passes `quotes`
 * gives the full list.
 */
const request = (fields: object = {}): BusinessPriceRequest => ({
  rfq_id: 'r1',
  other_party: 'Owino Traders',
  status: 'QUOTED',
  can_accept: true,
  lines: [line],
  quotes: [quote()],
  ...fields,
});

/**
 * The expected lists below must keep this sequence, because the check filters this array.
 */
const ANSWERS = ['Agree to this price', 'Ask for a different price', 'Cancel request'];

// Each row holds a title, the changed fields, the buttons expected, a text expected and, in the
// last row only, other permissions. Some rows leave `can_accept` true and still expect no way to
// agree: an expired price, an agreed price that has expired and a status that the page does not
// know. So that flag alone must not bring up the button.
it.each<[string, object, string[], RegExp, BusinessPermission[]?]>([
  ['a price', {}, ANSWERS, /^Rice · 20 sack · UGX 105,000.50 each$/],
  ['a price to which nobody has agreed', {}, ANSWERS, /^Latest price · Price received$/],
  ['a missing price', { quotes: [quote({ lines: [{ ...line, unit_price: null }] })] }, ANSWERS, /Price not given$/],
  ['a price that is over', { quotes: [quote({ status: 'EXPIRED' })] }, ['Cancel request'], /^Latest price · Expired$/],
  ['no price yet', { status: 'OPEN', quotes: [], can_accept: false }, ['Cancel request'], /^Waiting for prices$/],
  [
    'a price that the business has offered',
    { status: 'COUNTERED', can_accept: false },
    ['Cancel request'],
    /^Latest price · Waiting for supplier$/,
  ],
  ['a price that was not accepted', { status: 'DECLINED', can_accept: false }, [], /^Latest price · Not accepted$/],
  ['an agreed price', { status: 'ACCEPTED', can_accept: false }, [], /^Price agreed. To buy at this price/],
  ['an agreed price that is over', { status: 'ACCEPTED', quotes: [quote({ status: 'EXPIRED' })] }, [], /has expired/],
  ['a word of tomorrow', { status: 'ARCHIVED' }, [], /^Check status$/],
  ['who only looks on', {}, [], /^Price received$/, ['purchasing.view']],
])('shows %s, and what can be answered', async (_, fields, actions, text, ...[permissions]) => {
  // In a row of four values `permissions` is undefined and `open` takes its default. The rest
  // pattern keeps the function's length at four; with a plain fifth parameter Jest would pass its
  // `done` callback there.
  await open({ [RFQS]: of({ rfqs: [request(fields)] }) }, permissions);
  await openTab('Prices and suppliers');
  await press(/^Open: Owino Traders/);
  expect(screen.getByText(text)).toBeVisible();
  // `queryByRole` gives null for a missing button where `getByRole` would throw, so what remains
  // is exactly the set of answers on offer.
  expect(ANSWERS.filter((name) => screen.queryByRole('button', { name }))).toEqual(actions);
});

// Two rounds: the first post names q1, but q2 has meanwhile taken its place, so it is refused with
// 409. The second names q2 and is stored, but its answer is lost.
it('sends a price of its own only for the price that its user saw', async () => {
  const COUNTER = `POST ${BASE}/rfqs/r1/counter`;
  let rfqs = [request()];
  const { calls } = await open({
    [RFQS]: () => of({ rfqs }),
    [COUNTER]: ({ body }: SentCall) => {
      const isNewer = rfqs[0]?.quotes[0]?.quote_id === 'q2';
      // Changed before the answer is given, so that a read after the refusal already finds q2, and
      // a read after the lost answer finds the business's own price.
      rfqs = [
        request(
          isNewer
            ? { status: 'COUNTERED', quotes: [quote({ lines: body.lines })] }
            : { quotes: [quote({ quote_id: 'q2' })] },
        ),
      ];
      return isNewer ? noAnswer() : refusal(409, 'There is a newer price.');
    },
  });
  await openTab('Prices and suppliers');
  await press(/^Open: Owino Traders/);
  await press('Ask for a different price');
  // A function, so that each use finds the field as it is now rendered.
  const field = () => screen.getByLabelText(/^Your price per selling unit/);
  expect(field().props.value).toBe('105000.50');
  // Refused are nothing at all, zero, a comma that does not part off three digits, and a missing
  // digit before the point. `99,000` below is accepted.
  for (const wrong of ['', '0', '1,00', '.5']) {
    fireEvent.changeText(field(), wrong);
    expect(screen.getByRole('button', { name: 'Send my price' })).toBeDisabled();
  }
  fireEvent.changeText(field(), '99,000');
  await press('Send my price');
  expect(screen.getByText('Changed meanwhile. Check and save again.')).toBeVisible();
  // The refusal must not cost the user the typed price, nor put the price of q2 in its place.
  expect(field().props.value).toBe('99,000');
  await press('Send my price');
  // The answer was lost, and the request shows that the price has arrived.
  expect(screen.getByText('Waiting for supplier')).toBeVisible();
  // Both posts carry the same price without its comma, and differ only in the quote that the user
  // had before them.
  expect(calls(COUNTER).map(({ body }) => body)).toEqual(
    ['q1', 'q2'].map((expected_quote_id) => ({
      expected_quote_id,
      lines: [{ merchant_product_id: 'rice', quantity: 20, unit_price: '99000' }],
    })),
  );
});

it('keeps a price of its own that is refused after its user has gone', async () => {
  // Will hold the `resolve` of the pending post, so the test decides when the refusal arrives. The
  // empty function only gives it a value until then.
  let answer: (answer: Response) => void = () => undefined;
  await open({
    [RFQS]: of({ rfqs: [request()] }),
    [`POST ${BASE}/rfqs/r1/counter`]: () => new Promise((resolve) => (answer = resolve)),
  });
  const openPrice = async () => {
    await openTab('Prices and suppliers');
    await press(/^Open: Owino Traders/);
    await press('Ask for a different price');
  };
  await openPrice();
  fireEvent.changeText(screen.getByLabelText(/^Your price per selling unit/), '99000');
  await press('Send my price');
  // Leaves while the post is still unanswered; the refusal comes only after that.
  await openTab('Find goods');
  answer(refusal(422, 'Too low.'));
  await openPrice();
  // The form would otherwise begin with the supplier's 105000.50, so 99000 proves that the user's
  // own price outlived the change of tabs.
  expect(screen.getByDisplayValue('99000')).toBeVisible();
});

it('never says that its user has agreed to a price to which a colleague agreed', async () => {
  let now = request();
  await open({
    [RFQS]: () => of({ rfqs: [now] }),
    [`POST ${BASE}/rfqs/r1/accept`]: () => {
      // The request is now accepted but holds a second quote, q2, which this user never saw. With
      // the answer lost, the status alone would look like the user's own success.
      now = request({ status: 'ACCEPTED', can_accept: false, quotes: [quote(), quote({ quote_id: 'q2' })] });
      return noAnswer();
    },
  });
  await openTab('Prices and suppliers');
  await press(/^Open: Owino Traders/);
  await press('Agree to this price');
  await press('Yes, continue');
  expect(screen.getByText(/^This has changed meanwhile/)).toBeVisible();
});

it('asks a wholesaler for regular buying once, and only where that is not under way', async () => {
  // Each status also becomes the id and the name, so `undefined` turns into the text "undefined"
  // and the buttons can be told apart by name.
  const statuses = [undefined, 'REQUESTED', 'ACTIVE', 'SUSPENDED', 'ENDED'];
  const wholesalers = statuses.map((relationship) => ({
    merchant_id: `${relationship}`,
    business_name: `Shop ${relationship}`,
    products: 1,
    relationship,
  }));
  const ASK = `POST ${BASE}/relationships/ENDED`;
  const { calls } = await open({
    [`GET ${BASE}/suppliers`]: of({ wholesalers, next_offset: null }),
    [`GET ${BASE}/relationships`]: of({ relationships: [] }),
    [RFQS]: of({ rfqs: [] }),
    [ASK]: of({}),
  });
  await openTab('Find wholesalers');
  const ask = screen.getAllByRole('button', { name: /^Ask to buy/ });
  // The label ends in the name after a colon. Only a wholesaler with no relationship or an ended
  // one can be asked.
  expect(ask.map((one) => one.props.accessibilityLabel.split(': ')[1])).toEqual(['Shop undefined', 'Shop ENDED']);
  // The first of two presses on one button, with no wait between them. Only one call may come of
  // both, which the last line of the test checks.
  fireEvent.press(ask[1] as (typeof ask)[number]);
  await press('Ask to buy from this wholesaler: Shop ENDED');
  expect(screen.getByText('Supplier request saved.')).toBeVisible();
  expect(calls(ASK).map(({ body }) => body)).toEqual([{}]);
});

/**
 * Goods that can be bought as they stand: 4 wanted, 9 available, no quantity problem. One id
 * serves as item, offer and name.
 */
const item = (id: string, fields: object = {}) => ({
  item_id: id,
  wholesale_offer_id: id,
  name: id,
  quantity: 4,
  trade_unit: null,
  wholesaler: { business_name: 'Owino Traders' },
  available: true,
  available_trade_units: 9,
  line_total: '400.00',
  quantity_problem: null,
  ...fields,
});

// The first try fails with 500, then the list comes back reversed. `useAskPrices` sorts the lines
// before comparing, so rice and beans equal beans and rice, and the key stays.
it('asks again for the same goods under the same key, in any order', async () => {
  const ASK = `POST ${BASE}/rfqs`;
  let items = [item('rice'), item('beans')];
  let answer: unknown = refusal(500, 'Out of order.');
  const { calls } = await open({
    [`GET ${BASE}/lists`]: () => of({ lists: [{ list_id: 'l1', name: 'Mondays', items }] }),
    [RFQS]: of({ rfqs: [] }),
    [ASK]: () => answer,
  });
  await openTab('My lists');
  await press('Ask prices for this list: Mondays');
  // Copied first, because `reverse` changes an array in place.
  items = [...items].reverse();
  await openTab('My lists');
  answer = of({});
  await openTab('Find goods');
  await openTab('My lists');
  await press('Ask prices for this list: Mondays');
  expect(screen.getByText('Price request sent.')).toBeVisible();
  const [first, second] = calls(ASK).map(({ body }) => body);
  expect(second.request_key).toBe(first.request_key);
  // The body follows the list as shown, so beans in front proves that the reversed list was read
  // before the second try.
  expect(second.lines[0]).toEqual({ wholesale_offer_id: 'beans', quantity: 4 });
});

it('asks no prices for a list with something that can’t be bought', async () => {
  // Both goods are available, but one has a quantity problem, and that alone takes the button from
  // the whole list.
  const items = [item('rice'), item('beans', { quantity_problem: 'Buy at least 5.' })];
  await open({ [`GET ${BASE}/lists`]: of({ lists: [{ list_id: 'l1', name: 'Mondays', items }] }) });
  await openTab('My lists');
  expect(screen.getByText('Check availability and quantity again')).toBeVisible();
  expect(screen.queryByRole('button', { name: /^Ask prices/ })).toBeNull();
});

it('keeps the last price while another quantity can’t be priced, and saves what was priced', async () => {
  const DETAIL = `GET ${BASE}/offers/rice`;
  const SAVE = `PUT ${BASE}/lists/l1/items`;
  let isDown = false;
  const { calls } = await open({
    [`GET ${BASE}/lists`]: of({ lists: [{ list_id: 'l1', name: 'Mondays', items: [item('rice')] }] }),
    [DETAIL]: ({ query }: SentCall) => {
      if (isDown) return refusal(503, 'Busy. Try again.');
      // Takes the number behind the first equals sign of the query, so the quantity must come
      // first there. The totals follow from it: 4 gives 400.00 and 6 gives 600.00.
      const quantity = Number(query.split('=')[1]);
      return of({
        offer: { wholesale_offer_id: 'rice', name: 'Rice', minimum_valid_quantity: 2, order_multiple: 2 },
        product: { gallery: [] },
        supplier: { merchant_id: 'owino', business_name: 'Owino Traders', relationship: 'ACTIVE' },
        quote: {
          quantity,
          unit_price: '100.00',
          trade_unit: 'SACK',
          line_total: `${quantity * 100}.00`,
          contained_units: quantity * 25,
        },
        availability: { available_trade_units: 60 },
      });
    },
    [SAVE]: {},
  });
  await openTab('My lists');
  await press('Check goods: rice');
  expect(screen.getByText('Total for goods: UGX 400')).toBeVisible();
  const field = screen.getByLabelText('How many selling units?');
  // Typing makes the total out of date: it disappears, and saving is barred until the new quantity
  // has a price. The leading zero is dropped, so 6 is saved.
  fireEvent.changeText(field, '06');
  expect(screen.queryByText(/^Total for goods/)).toBeNull();
  expect(screen.getByRole('button', { name: 'Save quantity' })).toBeDisabled();
  isDown = true;
  await press('Check price');
  expect(screen.getByText('Busy. Try again.')).toBeVisible();
  // After the failed check the unit price of the last answer still shows. Its 25 comes from 100
  // contained units shared among 4 sacks.
  expect(screen.getByText('UGX 100 per sack of 25')).toBeVisible();
  isDown = false;
  await press('Check price');
  expect(screen.getByText('Total for goods: UGX 600')).toBeVisible();
  await press('Save quantity');
  // `expected_quantity` is the 4 that the list held when it was read, sent beside the new 6.
  expect(calls(SAVE)[0]?.body).toEqual({ wholesale_offer_id: 'rice', quantity: 6, expected_quantity: 4 });
});

it('keeps the new name of a list that was refused after its user had gone, until it is given up', async () => {
  let answer: (answer: Response) => void = () => undefined;
  await open({
    [`GET ${BASE}/lists`]: of({ lists: [{ list_id: 'l1', name: 'Weddings', items: [] }] }),
    [`POST ${BASE}/lists/l1`]: () => new Promise((resolve) => (answer = resolve)),
  });
  await openTab('My lists');
  await press('Change name: Weddings');
  fireEvent.changeText(screen.getByLabelText('List name'), 'Parties');
  await press('Save name');
  await openTab('Find goods');
  // Arrives after the tab was left, yet both the reason and the typed name must be there on
  // return.
  answer(refusal(409, 'There is such a list.'));
  await openTab('My lists');
  expect(screen.getByText('There is such a list.')).toBeVisible();
  expect(screen.getByDisplayValue('Parties')).toBeVisible();
  // Closing gives up the attempt: the message goes, and the form opens next time with the list's
  // present name.
  await press('Close');
  expect(screen.queryByText('There is such a list.')).toBeNull();
  await press('Change name: Weddings');
  expect(screen.getByDisplayValue('Weddings')).toBeVisible();
});
