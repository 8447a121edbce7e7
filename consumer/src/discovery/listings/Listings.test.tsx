/*
 * Drives the list of goods as a whole screen against prepared answers, keyed by method and path.
 * Tests replace an entry between steps to lose the connection or change the reply, then look at
 * the screen and at the query of the latest request. Together they cover choices, paging,
 * failures, empty results and the ways out of a search or category.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ListingSearchPage, ListingSearchRow } from '../../api/calls/listings';
import { type Answers, noAnswer, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const LIST = 'GET /consumer/listings';

/**
 * Holds the fields that the tests' cards need; "more" is spread last, so a test can replace any of
 * them.
 */
const row = (id: string, more: Partial<ListingSearchRow> = {}): ListingSearchRow => ({
  merchant_product_id: id,
  product_id: `p-${id}`,
  name: `Rice ${id}`,
  price: '24500',
  merchant_name: 'Owino Traders',
  availability: 'IN_STOCK',
  ...more,
});

/**
 * The total follows the rows given unless a test sets its own, as it does for a first page with 2
 * of 3 goods.
 */
const page = (listings: ListingSearchRow[], more: Partial<ListingSearchPage> = {}): ListingSearchPage => ({
  presentation: 'SHOP',
  listings,
  total: listings.length,
  filters: [
    {
      key: 'price',
      label: 'Price',
      type: 'RANGE',
      param_min: 'price_min',
      param_max: 'price_max',
      min: 0,
      max: 250_000,
    },
    { key: 'brand', label: 'Brand', type: 'OPTIONS', param: 'attr.brand', options: [{ value: 'a,b', label: 'A' }] },
  ],
  sorts: [
    { value: 'RELEVANCE', label: '' },
    { value: 'PRICE_ASC', label: '' },
  ],
  ...more,
});

/**
 * Searches for rice unless a test gives its own start.
 */
const open = (answers: Answers, params: Parameters<typeof openScreen<'Listings'>>[1] = { q: 'rice' }) =>
  openScreen('Listings', params, answers, { assisted: false });

/**
 * Reads the latest request alone. A parameter that wasn't sent is missing from the object, so
 * toEqual also proves that a cleared choice is gone.
 */
const lastQuery = (calls: { query: string }[]) => Object.fromEntries(new URLSearchParams(calls.at(-1)?.query));

it('narrows the list by a budget and counts the choice; "Clear choices" takes it back', async () => {
  const { calls } = await open({ [LIST]: page([row('1')]) });
  await screen.findByText('1 result');
  await press('UGX 5,000 or less');
  // The budget goes out as plain digits, 5000 for "UGX 5,000", and at once, without "Show
  // products".
  expect(lastQuery(calls(LIST))).toEqual({ q: 'rice', price_max: '5000', sort: 'RELEVANCE', presentation: 'SHOP' });
  screen.getByRole('button', { name: 'More choices (1)' });
  await press('Clear choices');
  expect(lastQuery(calls(LIST))).toEqual({ q: 'rice', sort: 'RELEVANCE', presentation: 'SHOP' });
});

it('applies filters with "Show products", also where the server offers no orders', async () => {
  const { calls } = await open({ [LIST]: page([row('1')], { sorts: [] }) });
  await press('More choices');
  // One digit after the comma makes no valid number, while "1,000" below passes and is sent as
  // 1000.
  fireEvent.changeText(screen.getByLabelText('Price: From (lowest UGX 0)'), '1,0');
  screen.getByText('Enter a valid number for Price.');
  expect(screen.getByRole('button', { name: 'Show products' })).toBeDisabled();
  fireEvent.changeText(screen.getByLabelText('Price: From (lowest UGX 0)'), '1,000');
  // This is still the request from the opening: editing the pending choices reads nothing.
  expect(calls(LIST)).toHaveLength(1);
  await press('Show products');
  expect(lastQuery(calls(LIST))).toMatchObject({ price_min: '1000' });
  screen.getByText('From UGX 1,000');
});

it('keeps what it has when the next page gets lost, and reads again when the connection returns', async () => {
  const first = page([row('1'), row('2')], { next_cursor: 'c1', total: 3 });
  const answers: Answers = { [LIST]: first };
  const { calls } = await open(answers);
  // fetch rejects with a TypeError when the network fails, so this plays a lost connection and not
  // a refusal by the server.
  answers[LIST] = () => {
    throw new TypeError('Network request failed');
  };
  await press('Show more');
  screen.getByText("Couldn't load more products");
  expect(screen.queryByText('Try again')).toBeNull(); // without a connection, it could do nothing
  screen.getByTestId('listing-1');
  expect(screen.queryByText('Show more')).toBeNull();
  // The next page repeats row 2 and its own cursor. Row 2 must be drawn once, which leaves 3
  // cards, and "Show more" must go although a cursor came back.
  answers[LIST] = ({ query }: { query: string }) =>
    query.includes('cursor=c1') ? page([row('2'), row('3')], { next_cursor: 'c1' }) : first;
  // The message must go without a tap once the connection is back.
  act(() => setOnline(true));
  await settle();
  expect(screen.queryByText("Couldn't load more products")).toBeNull();
  await press('Show more');
  await screen.findByTestId('listing-3');
  expect(lastQuery(calls(LIST))).toMatchObject({ cursor: 'c1' });
  expect(screen.getAllByTestId(/^listing-\d/)).toHaveLength(3);
  expect(screen.queryByText('Show more')).toBeNull();
});

it('keeps the goods and the choices above them when another order is chosen without a connection', async () => {
  const answers: Answers = { [LIST]: page([row('1')]) };
  await open(answers);
  answers[LIST] = noAnswer;
  // Another order concerns the same goods, so the earlier cards may stay while its answer is
  // missing. The cleared search further down asks for different goods and may not keep them.
  await press('Cheapest first');
  screen.getByTestId('listing-1');
  screen.getByRole('button', { name: 'More choices' });
  screen.getByText("Couldn't load products");
  // Other goods were never read: the earlier ones must not stand in for them.
  await press('Clear search: rice');
  expect(screen.queryByTestId('listing-1')).toBeNull();

  answers[LIST] = page([row('2')]);
  // Nothing is pressed here: the return of the connection alone must bring the new goods.
  await act(async () => setOnline(true));
  await screen.findByTestId('listing-2');
});

it('says that it could not load, not that there is nothing; an empty answer offers a way on', async () => {
  const answers: Answers = { [LIST]: refusal(500, 'The shelves are being counted.') };
  await open(answers, { q: 'Paracetmol', presentation: 'HEALTH' });
  screen.getByText('The shelves are being counted.');
  // As long as no list has come, saying that nothing matches would be a false claim; the server's
  // own message stands instead.
  expect(screen.queryByText('No matching health products')).toBeNull();
  answers[LIST] = page([], { presentation: 'HEALTH' });
  await press('Try again');
  screen.getByText('No matching health products');
  await press('Search for paracetamol instead');
  // The suggestion must replace the misspelt word in the field too, so that field and goods belong
  // to the same search.
  expect(screen.getByTestId('listings-search')).toHaveProp('value', 'paracetamol');
});

it('shows what a customer saves only where one piece is enough', async () => {
  const campaign = { name: 'Harvest', campaign_price: '24000', reference_price: '27000', savings: '3000' };
  // Each row takes another way through the offer: a campaign from one piece, a campaign from
  // three, and a reduced price without a campaign. Row 2 must show neither its campaign nor its
  // regular price.
  const rows = [
    row('1', { on_offer: true, campaign: { ...campaign, min_quantity: 1 } }),
    row('2', { on_offer: true, regular_price: '30000', campaign: { ...campaign, min_quantity: 3 } }),
    row('3', { on_offer: true, regular_price: '26000', merchant_city: 'Kampala', availability: 'SOON' }),
  ];
  const { container } = await open({ [LIST]: page(rows) });
  expect(screen.getAllByText('Campaign: Harvest')).toHaveLength(1);
  expect(screen.queryByText('UGX 30,000')).toBeNull();
  screen.getByText('UGX 26,000');
  // Comes from row 3, whose availability is SOON.
  screen.getByText('Out of stock');
  await press('Rice 3, UGX 24,500, from Owino Traders, Kampala');
  // The product is p-3 and this shop's offer of it is 3; mixing up the two ids would fail here.
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'ProductDetail',
    params: { productId: 'p-3', merchantProductId: '3' },
  });
});

it('leads through the categories to the goods of one', async () => {
  // Phones has a category below it, so pressing it leads one level down. Smartphones has none, so
  // pressing it makes the choice that the query then carries as "smart".
  const phones = { id: 'phones', name: 'Phones', children: [{ id: 'smart', name: 'Smartphones', children: [] }] };
  const { calls } = await open({
    [LIST]: page([row('1')]),
    'GET /catalogue/tree': { channel: 'B2C', vertical: 'SHOP', categories: [phones] },
  });
  await press('Change category');
  await press('Phones');
  await press('Smartphones');
  await settle();
  expect(lastQuery(calls(LIST))).toMatchObject({ q: 'rice', category: 'smart' });
  screen.getByRole('header', { name: 'Smartphones' });
  screen.getByRole('button', { name: 'Change category' });
});

it('leads out of the category in which a search finds nothing', async () => {
  // The answer is empty only while the query names a category, so the card appears only if the
  // button really drops it.
  const answer = ({ query }: SentCall) => page(query.includes('category=') ? [] : [row('1')]);
  await open({ [LIST]: answer }, { q: 'rice', categoryId: 'phones', title: 'Phones' });
  await press('Search all categories');
  screen.getByTestId('listing-1');
  expect(screen.queryByRole('header', { name: 'Phones' })).toBeNull();
});

it('takes an answer without a list for an empty one', async () => {
  // Listings, filters and sorts are all absent here, and the screen must still come to a count of
  // 0.
  await open({ [LIST]: { presentation: 'SHOP', total: 0 } });
  await screen.findByText('0 results');
});
