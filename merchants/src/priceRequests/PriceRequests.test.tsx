/*
 * Checks the price request screens and the helpers behind them. The first tables call
 * requestLabel, requestSteps, requestGroups and goodsTotal directly with built records. The later
 * tests open PriceRequests against answers keyed by method and path, tap through it by visible
 * text, and look at what is shown or posted. Answers given as functions read the variable `rfqs`
 * when they run, so a test that reassigns it changes what the next read of the list returns.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { MerchantPriceRequest, PriceQuote } from '../records/PriceRequest';
import { capabilities } from '../testing/capabilities';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../testing/openScreen';
import { PriceRequests } from './PriceRequests';
import { goodsTotal } from './requestPrices';
import { requestGroups, requestLabel, requestSteps } from './requestState';

/**
 * Carries no unit_price, as in a request that nobody has priced yet; quote() adds 100.00, and 3 ×
 * 100.00 gives its goods_total of 300.00.
 */
const line = { merchant_product_id: 'rice', product_name: 'Rice 25 kg', photo_url: null, quantity: 3 };

/**
 * Valid until far in the future, so isExpired is false unless a test spreads OVER into it.
 */
const quote = (fields: Partial<PriceQuote> = {}): PriceQuote => ({
  quote_id: 'q1',
  by: 'SUPPLIER',
  status: 'OPEN',
  valid_until: '2099-01-01T00:00:00Z',
  goods_total: '300.00',
  lines: [{ ...line, unit_price: '100.00' }],
  ...fields,
});

/**
 * By default a new request without quotes. Its latest quote is then undefined, which isExpired
 * counts as not expired, and seenQuote in useRequestWrites is null.
 */
const request = (fields: Partial<MerchantPriceRequest> = {}): MerchantPriceRequest => ({
  rfq_id: 'r1',
  status: 'OPEN',
  other_party: 'Okot Traders',
  lines: [line],
  quotes: [],
  can_accept: false,
  purchase_order_id: null,
  ...fields,
});

/**
 * Changes the date alone. requestSteps judges by this date, while the label 'Price expired' needs
 * the quote's status to be EXPIRED, so a row that wants both has to set both.
 */
const OVER = { valid_until: '2020-01-01T00:00:00Z' };
const byShop = { status: 'QUOTED', quotes: [quote()], can_accept: true };

// Each row gives a name, the changed fields, then label and open steps for the buyer, then label
// and open steps for the shop. Both sides read the same record, so can_accept: true in byShop
// opens 'agree' for the shop as well. An unknown status such as ARCHIVED has no entry in LABELS
// and is in neither list of requestState, so it reads 'Closed' and opens nothing.
it.each([
  ['a new one', {}, 'Waiting for shop', 'close', 'New request', 'price close'],
  ['a price of the shop', byShop, 'Shop sent a price', 'agree price close', 'Waiting for buyer', 'agree price close'],
  [
    'one that is over',
    { ...byShop, quotes: [quote({ ...OVER, status: 'EXPIRED' })] },
    'Price expired',
    'close',
    'Price expired',
    'price close',
  ],
  [
    'a price of the buyer',
    { status: 'COUNTERED', quotes: [quote({ by: 'BUYER' })] },
    'Waiting for shop',
    'close',
    'Buyer sent a price',
    'price close',
  ],
  [
    'an agreed one',
    { ...byShop, status: 'ACCEPTED', can_accept: false },
    'Price agreed',
    'prepareOrder',
    'Price agreed',
    '',
  ],
  [
    'an agreed one that is over',
    { status: 'ACCEPTED', quotes: [quote(OVER)] },
    'Agreed price expired',
    '',
    'Agreed price expired',
    '',
  ],
  ['an order', { status: 'ACCEPTED', purchase_order_id: 'po1' }, 'Order prepared', 'seeOrder', 'Order prepared', ''],
  ['a word of tomorrow', { status: 'ARCHIVED' }, 'Closed', '', 'Closed', ''],
])('says of %s where it stands and what each side may do', (_, fields, forBuyer, buyerMay, forShop, shopMay) => {
  const one = request(fields);
  // Joins the open steps in the order in which requestSteps returns its keys, so the expected
  // strings depend on that order.
  const may = (side: 'BUYER' | 'SELLER') =>
    Object.entries(requestSteps(one, side))
      .filter(([, isOpen]) => isOpen)
      .map(([step]) => step)
      .join(' ');
  expect([requestLabel(one, 'BUYER'), may('BUYER'), requestLabel(one, 'SELLER'), may('SELLER')]).toEqual([
    forBuyer,
    buyerMay,
    forShop,
    shopMay,
  ]);
});

// For the shop, 'new' waits because it is OPEN and 'agreeable' because of can_accept, so both rank
// 0 and keep their given order before 'theirs'. For the buyer only 'agreeable' ranks 0, and
// 'theirs' and 'new' follow as given. 'done' has an order and so belongs to the past ones.
it('puts what waits for this side first', () => {
  const all = [
    request({ rfq_id: 'theirs', status: 'QUOTED' }),
    request({ rfq_id: 'new' }),
    request({ rfq_id: 'done', status: 'ACCEPTED', purchase_order_id: 'po1' }),
    request({ rfq_id: 'agreeable', status: 'COUNTERED', can_accept: true }),
  ];
  const order = (side: 'BUYER' | 'SELLER') => requestGroups(all, side).current.map(({ rfq_id }) => rfq_id);
  expect([order('SELLER'), order('BUYER')]).toEqual([
    ['new', 'agreeable', 'theirs'],
    ['agreeable', 'theirs', 'new'],
  ]);
});

// Each line has quantity 3, so 0.10 and 0.2 give 10 × 3 + 20 × 3 = 90 cents. A price that cannot
// be read becomes NaN, which makes the whole sum NaN and the result undefined, even though the
// other line is fine. The row with 0 shows that a line priced at nothing also holds back the
// total, which would otherwise be 300.
it.each([
  [['0.10', '0.2'], 90],
  [['999999999999.99', '1'], undefined],
  [['1.005', '1'], undefined],
  [['1,00', '1'], undefined],
  [['0', '1'], undefined],
  [['', '1'], undefined],
])('adds up prices such as %j', (prices, cents) => {
  // Typed prices are looked up by product id, so each line needs its own; with the shared id
  // 'rice' one price would replace the other.
  const lines = prices.map((_, place) => ({ ...line, merchant_product_id: `p${place}` }));
  const typed = Object.fromEntries(prices.map((price, place) => [`p${place}`, price]));
  expect(goodsTotal(lines, typed)).toBe(cents);
});

/**
 * Opens the shop's side with a single permission. The answers are spread last, so a test can also
 * replace 'GET /me'.
 */
const open = (answers: Answers, permission = 'wholesale.orders') =>
  openPart(
    <PriceRequests side="SELLER" />,
    { 'GET /me': { merchantId: 'm1', permissions: [permission], capabilities: capabilities() }, ...answers },
    { assisted: false },
  );

/**
 * Looked up anew at each use, so that a test reads the props of the latest render. It fails when
 * there is more than one such field, so it suits requests with one product.
 */
const field = () => screen.getByLabelText('Your price for one (UGX)');

// The typed text has to outlive two things: going offline and back, and a refusal because the
// buyer sent a price first. After the refusal the form stays open and nothing is posted until the
// user taps again.
it('keeps typed prices through a lost connection and a newer price, and sends them on a new tap alone', async () => {
  let rfqs = [request()];
  const { calls } = await open({
    'GET /seller/rfqs': () => ({ rfqs }),
    'POST /seller/rfqs/r1/quote': () => {
      // On the second post the buyer's quote is already in the list, so the price is taken.
      if (rfqs[0]?.quotes.length) return {};
      // The list changes before the refusal goes out, so the read that follows finds quote q1,
      // which the user had not seen when sending.
      rfqs = [request({ status: 'COUNTERED', quotes: [quote({ by: 'BUYER' })] })];
      return refusal(409, 'There is a newer price.');
    },
  });
  await press(/Okot Traders/);
  await press('Send your price');
  // The leading space stays in the field as typed, but the price is sent as 95.5.
  fireEvent.changeText(field(), ' 95.5');
  act(() => setOnline(false));
  await settle();
  screen.getByText('Connect to see current prices and requests.');
  act(() => setOnline(true));
  await settle();
  await press('Send price');
  screen.getByText('This has changed meanwhile. Check it before you go on.');
  expect(field().props.value).toBe(' 95.5');
  // Still one post after the refusal: the newer price does not make the form send again by itself.
  expect(calls('POST /seller/rfqs/r1/quote')).toHaveLength(1);
  fireEvent.changeText(screen.getByLabelText('Message (optional)'), ' With delivery. ');
  await press('Send price');
  const [first, second] = calls('POST /seller/rfqs/r1/quote').map(({ body }) => body);
  // The first answer was made when there was no quote, the second after q1 had been shown.
  expect([first.expected_quote_id, second.expected_quote_id]).toEqual([null, 'q1']);
  // A blank message is sent as undefined, so the field is absent from the body.
  expect(first).not.toHaveProperty('terms');
  expect(second).toMatchObject({
    lines: [{ merchant_product_id: 'rice', quantity: 3, unit_price: '95.5' }],
    terms: 'With delivery.',
  });
});

// The shop's price is stored but its answer never arrives, so the list has to tell whether it went
// through. With the same terms the new quote counts as the user's own and the form closes. With
// other terms it is taken for a colleague's, so an alert appears and the form stays open with its
// button, which is why one number serves both checks.
it.each([
  ['With delivery', 'without a word of failure', 0],
  ['You pay the transport', 'but no colleague’s price for it', 1],
])('finds a price whose answer was lost (%s), %s', async (terms, _, alerts) => {
  let rfqs = [request()];
  await open({
    'GET /seller/rfqs': () => ({ rfqs }),
    'POST /seller/rfqs/r1/quote': () => {
      // A new quote by the shop, 100.00 for the same goods. The typed 100 matches it, so the terms
      // alone decide between the two rows.
      rfqs = [request({ status: 'QUOTED', quotes: [quote({ terms })] })];
      return noAnswer();
    },
  });
  await press(/Okot Traders/);
  await press('Send your price');
  fireEvent.changeText(field(), '100');
  fireEvent.changeText(screen.getByLabelText('Message (optional)'), 'With delivery');
  await press('Send price');
  expect(screen.queryAllByRole('alert')).toHaveLength(alerts);
  expect(screen.queryAllByText('Send price')).toHaveLength(alerts);
});

// Cancelling the form takes its alert away, so the message after declining can only come from the
// second failure.
it('says what to do about a failed price, until its user cancels', async () => {
  const answers: Answers = { 'GET /seller/rfqs': { rfqs: [request()] } };
  answers['POST /seller/rfqs/r1/quote'] = refusal(422, 'This price is too low.');
  answers['POST /seller/rfqs/r1/decline'] = refusal(503, '');
  await open(answers);
  await press(/Okot Traders/);
  await press('Send your price');
  fireEvent.changeText(field(), '100');
  await press('Send price');
  screen.getByText('This price is too low. Refresh before trying again.');
  await press('Cancel');
  expect(screen.queryByRole('alert')).toBeNull();

  await press('Decline request');
  await press('Yes, close request');
  screen.getByText('Marevo could not answer. Try again.');
});

// Both lists have the status COUNTERED, so only the change from q1 to q2 in requestVersion tells
// that the open question is out of date. The button to agree remains, since the newer price can be
// accepted, too.
it('drops a question about an older price, and asks nobody who may not answer', async () => {
  let rfqs = [request({ status: 'COUNTERED', quotes: [quote({ by: 'BUYER' })], can_accept: true })];
  const answers = { 'GET /seller/rfqs': () => ({ rfqs }) };
  await open(answers);
  await press(/Okot Traders/);
  await press('Agree to this price');
  screen.getByText('Agree to UGX 300 for these goods?');
  rfqs = [request({ status: 'COUNTERED', quotes: [quote({ by: 'BUYER', quote_id: 'q2' })], can_accept: true })];
  await press('Refresh');
  expect(screen.queryByText('Yes, agree')).toBeNull();
  screen.getByText('Agree to this price');

  // This permission lets a member act as a buyer. On the shop's side SIDES asks for
  // 'wholesale.orders', so the same request now offers no answer.
  await open(answers, 'purchasing.place');
  await press(/Okot Traders/);
  expect(screen.queryByText('Agree to this price')).toBeNull();
});

/**
 * Serves the same request under both list paths and grants both permissions, so that either side
 * can open it. It ends with the price form open, after tapping the given button.
 */
async function openPrice(side: 'BUYER' | 'SELLER', fields: object, button: string) {
  const rfqs = [request(fields)];
  const permissions = ['wholesale.orders', 'purchasing.place'];
  const me = { merchantId: 'm1', permissions, capabilities: capabilities() };
  const answers = {
    'GET /me': me,
    'GET /seller/rfqs': { rfqs },
    'GET /rfqs': { rfqs },
    'GET /products/rice/commission-rate': { status: 'SET', rate: '0.125', rate_percent: '12.5' },
  };
  await openPart(<PriceRequests side={side} />, answers, { assisted: false });
  await press(/Okot Traders/);
  await press(button);
}

// A price of the other side is selected in full on focus, characters 0 to 3 of 100, so typing
// replaces it. The shop's own latest price gets no selection, because its user is likely to change
// only a part of it.
it.each([
  ['BUYER', byShop, 'Offer another price', { start: 0, end: 3 }],
  ['SELLER', { status: 'COUNTERED', quotes: [quote({ by: 'BUYER' })] }, 'Send another price', { start: 0, end: 3 }],
  ['SELLER', byShop, 'Send another price', undefined],
] as const)(
  "puts a price of the %s in place of the other side's, and corrects their own",
  async (side, fields, button, selection) => {
    await openPrice(side, fields, button);
    fireEvent(field(), 'focus');
    expect(field().props.selection).toEqual(selection);
  },
);

// With 10 items in a box, 1,900 for the box makes 190 per item. The shop's estimate takes off the
// rate of 0.125: 1,900 × 0.875 = 1,662.5. Without a readable price the sentence ends after the
// number of items.
it.each([
  ['SELLER', 'Send another price', 1],
  ['BUYER', 'Offer another price', 0],
] as const)(
  'tells the %s the price of one item in a box, and the shop alone what it receives',
  async (side, button, estimates) => {
    const box = { ...line, trade_unit: 'BOX', stock_factor: 10, unit_price: '100.00' } as const;
    await openPrice(side, { ...byShop, quotes: [quote({ lines: [box] })] }, button);
    fireEvent.changeText(field(), '');
    screen.getByText('For one box of 10 items.');
    fireEvent.changeText(field(), '1,900');
    screen.getByText('For one box of 10 items, so UGX 190 per item.');
    expect(screen.queryAllByText('You receive (estimate): UGX 1,662.5')).toHaveLength(estimates);
  },
);

// 30 × 2,150.5 = 64,515. For a quantity of 1 the second amount would repeat the first, so it is
// left out. The buyer gets no such line at all.
it.each([
  ['SELLER', 30, 'BOX', 'The buyer pays UGX 2,150.5 for one box, UGX 64,515 for 30 boxes.'],
  ['SELLER', 1, 'SACK', 'The buyer pays UGX 2,150.5 for one sack.'],
  ['SELLER', 30, 'KG', 'The buyer pays UGX 2,150.5 for one kg, UGX 64,515 for 30 kg.'],
  ['BUYER', 30, 'BOX', undefined],
] as const)('tells the %s under the typed price what %d × %s cost the buyer', async (side, quantity, unit, text) => {
  const quotes = [quote({ lines: [{ ...line, quantity, trade_unit: unit, unit_price: '100.00' }] })];
  await openPrice(side, { ...byShop, quotes }, side === 'SELLER' ? 'Send another price' : 'Offer another price');
  fireEvent.changeText(field(), '2,150.5');
  // formatUgx may put a special space between currency and number, so every kind of space is made
  // a plain one before comparing. A missing line gives undefined, as the buyer's row expects.
  expect(screen.queryByText(/^The buyer pays/)?.props.children.replace(/\s/g, ' ')).toBe(text);
});

/**
 * The mirror image of byShop: the buyer made the latest price and the shop can accept it.
 */
const byBuyer = { status: 'COUNTERED', quotes: [quote({ by: 'BUYER' })], can_accept: true };

// The warning needs a price of the other side that can still be agreed to. It is absent when
// can_accept is false, when the price is over by its date, and when the latest price is the user's
// own, even with can_accept set.
it.each([
  ['BUYER', byShop, 'Offer another price', "shop's"],
  ['BUYER', { ...byShop, can_accept: false }, 'Offer another price', undefined],
  ['SELLER', byBuyer, 'Send another price', "buyer's"],
  ['SELLER', { ...byBuyer, quotes: [quote({ ...OVER, by: 'BUYER' })] }, 'Send another price', undefined],
  ['SELLER', byShop, 'Send another price', undefined],
] as const)('tells the %s which price a new one gives up, if any', async (side, fields, button, whose) => {
  await openPrice(side, fields, button);
  const text = screen.queryByText(/^If you send this/)?.props.children;
  // Without a `whose` the expression gives undefined, which is also what the query gives when no
  // warning is shown.
  expect(text).toBe(whose && `If you send this, you can no longer agree to the ${whose} price.`);
});
