/*
 * Opens the product search inside the app's navigation through `openScreen`, with replies given
 * under a method and path, and checks what the user reads, which requests go out and which route
 * is current. Small builders make offers, products and replies, and `type` drives the search field
 * as a user would. Much of it follows Back and route changes, because the page keeps its search
 * and its open listings in its own state beside the route's parameters. Connection state is shared
 * between the tests and is put back after each one.
 */
import { setOnline } from '@marevo/ui';
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { FoundOffer, ProductSearchReply } from '../../api/calls/search';
import { openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';

/**
 * The listing's id is derived from the product's, so `offer('one')` gives `one--owino`, the id
 * that the opened product page is checked for. Fields in `more` replace the defaults.
 */
const offer = (id: string, more: Partial<FoundOffer> = {}): FoundOffer => ({
  merchant_product_id: `${id}--owino`,
  merchant_id: 'owino',
  business_name: 'Owino Traders',
  price: '26000',
  availability_status: 'AVAILABLE',
  ...more,
});

/**
 * The id serves as the name too, so a tile can be found by it. Without further arguments
 * `merchants` is an empty list: a product that nobody sells.
 */
const product = (id: string, ...merchants: FoundOffer[]) => ({ product_id: id, name: id, merchants });

/**
 * `more` is spread last, so a test can turn the reply into one for `BUILD` or add a clarification.
 */
const reply = (results: ProductSearchReply['results'], more = {}): ProductSearchReply => ({
  presentation: 'SHOP',
  results,
  ...more,
});

const SEARCH = 'GET /consumer/search';
const field = () => screen.getByLabelText('Search products');

/**
 * Submits through the keyboard event, not the search button, which is disabled while the field is
 * blank. That is how `type('')` can clear a search.
 */
async function type(text: string) {
  fireEvent.changeText(field(), text);
  fireEvent(field(), 'submitEditing');
  await settle();
}

// The connection state outlives a rendered screen, so a test that goes offline would otherwise
// leave the next one offline. `act` lets mounted components take the change in.
afterEach(() => act(() => setOnline(true)));

it('shows the products that somebody sells, at the price of one piece', async () => {
  // From one piece on, the price is 24000 instead of 26000. With `min_quantity` 3, one piece still
  // costs 26000, and the tile must show neither the lower price nor the campaign.
  const campaign_label = { name: 'Harvest', campaign_price: '24000', reference_price: '26000', min_quantity: 1 };
  const { container, calls } = await openScreen(
    'Browse',
    { q: 'rice' },
    {
      [SEARCH]: reply([
        product('one', offer('one', { campaign_label, sponsored: true, paid_placement_id: 'place' }), offer('one')),
        product('three', offer('three', { campaign_label: { ...campaign_label, min_quantity: 3 } })),
        product('gone', offer('gone', { availability_status: 'UNAVAILABLE' })),
        product('nobody'),
      ]),
      'POST /consumer/paid-placements/place/click': null,
    },
  );
  // Four products are in the reply, but `nobody` has no offer and is left out. `gone` still
  // counts: it has an offer, though an unavailable one.
  await screen.findByText('3 products');
  screen.getByRole('link', { name: 'three, UGX 26,000, 1 merchant' });
  expect(screen.getAllByText('Campaign: Harvest')).toHaveLength(1);
  screen.getByText('Unavailable');
  screen.getByTestId('sponsored-disclosure');

  // The label says 2 merchants although both offers come from `owino`, because the tile counts the
  // entries in `merchants`.
  await press('one, UGX 24,000, Sponsored, 2 merchants', 'link');
  await settle();
  // Opening a sponsored product reports the click on its placement, once.
  expect(calls('POST /consumer/paid-placements/place/click')).toHaveLength(1);
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'ProductDetail',
    params: { productId: 'one', merchantProductId: 'one--owino' },
  });
});

it('searches again, and clears the search, from the field', async () => {
  const { calls, container } = await openScreen(
    'Browse',
    { q: 'rice', cityId: 'gulu' },
    { [SEARCH]: reply([product('rice', offer('rice'))]) },
  );
  // The spaces fall away, so the words equal those already searched. Submitting them must still
  // send a second request, with the same query.
  await type(' rice ');
  expect(calls(SEARCH).map(({ query }) => query)).toEqual(Array(2).fill('q=rice&city_id=gulu&presentation=SHOP'));
  await type('brake pads');
  screen.getByRole('button', { name: 'Find spare parts in Motors' });
  expect(container.getCurrentRoute()?.params).toEqual({ q: 'brake pads', cityId: 'gulu' });
  await type('');
  screen.getByRole('button', { name: 'All products' });
  // The three requests are the opening search, its repetition and `brake pads`. Clearing adds
  // none, since the query is disabled without words.
  expect(calls(SEARCH)).toHaveLength(3);
});

it('goes back from a search that was made here before it leaves the shop', async () => {
  const listings = { presentation: 'SHOP', listings: [], filters: [], sorts: [], total: 0 };
  const { container } = await openScreen('Home', undefined, {
    [SEARCH]: reply([product('rice', offer('rice'))]),
    'GET /consumer/listings': listings,
  });
  act(() => container.navigate('Browse'));
  await settle();
  await type('rice');
  // Listings now cover the results within the same route. The first Back closes them and the
  // second clears the search, both without leaving Browse.
  await press('More choices');
  await pressBack();
  screen.getByText('Results for "rice"');
  await pressBack();
  await press('All products');
  // This search is made inside the listings. Its words must reach the page's own state, so that
  // closing the listings shows results for `beans` and not the cleared page.
  await type('beans');
  await pressBack();
  screen.getByText('Results for "beans"');
  await pressBack();
  screen.getByRole('button', { name: 'All products' });
  expect(container.getCurrentRoute()?.name).toBe('Browse');
  // Listings and search are both gone by now, so Back is free to leave the route.
  await pressBack();
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('holds up no page above it that goes back over several', async () => {
  const listings = { presentation: 'SHOP', listings: [], filters: [], sorts: [], total: 0 };
  const { container } = await openScreen('Browse', undefined, { 'GET /consumer/listings': listings });
  await press('All products');
  act(() => container.navigate('Cart'));
  // Removes Cart and Browse in one step while Browse still has its listings open. Their hold on
  // Back must not stop a navigation that passes over the whole page.
  act(() => container.dispatch(StackActions.pop(2)));
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('goes back from a search for building materials to where the first one was made', async () => {
  const { container } = await openScreen('Home', undefined, { [SEARCH]: reply([], { presentation: 'BUILD' }) });
  act(() => container.navigate('Browse', { q: 'cement', presentation: 'BUILD' }));
  await settle();
  // Later searches change the parameters of the same route and add no step to the history, so a
  // single Back leads Home, past both `nails` and `cement`.
  await type('nails');
  await pressBack();
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('says that nothing was found only when that is sure', async () => {
  // The object is kept in a variable so that its answer can be exchanged before the retry. `as
  // unknown` widens the type to let a reply replace the refusal.
  const answers = { [SEARCH]: refusal(500, 'The shelves are being counted.') as unknown };
  await openScreen('Browse', { q: 'zzxq' }, answers);
  screen.getByText('Could not load products');
  screen.getByText('The shelves are being counted.');
  expect(screen.queryByText(/No products matched/)).toBeNull();

  // The reply holds a product, but one without offers, which counts as nothing found.
  answers[SEARCH] = reply([product('nobody')]);
  await press('Try again');
  screen.getByText('No products matched "zzxq"');
  // The empty reply is still held, yet offline the page must take back its claim that nothing
  // matched.
  act(() => setOnline(false));
  expect(screen.queryByText(/No products matched/)).toBeNull();
  screen.getByText('Waiting for a connection.');
});

it('leads from a search without a hit to all marketplaces, and Back to it', async () => {
  const { container } = await openScreen(
    'Browse',
    { q: 'panadol', cityId: 'gulu' },
    { [SEARCH]: reply([]), 'GET /consumer/listings': { presentation: 'SHOP', total: 0 } },
  );
  await press('Search all of Marevo');
  const all = { name: 'Explore', params: { q: 'panadol', cityId: 'gulu' } };
  expect(container.getCurrentRoute()).toMatchObject(all);
  await pressBack();
  // Clearing removes the words but keeps `gulu`. The second way to Explore, from the listings,
  // therefore carries the same town as the first.
  await press('Clear search: panadol');
  await press('All products');
  await type('panadol');
  await press('Search all of Marevo');
  expect(container.getCurrentRoute()).toMatchObject(all);
});

it('keeps the town that was chosen among all products', async () => {
  const { calls } = await openScreen(
    'Browse',
    { q: 'rice' },
    {
      [SEARCH]: reply([product('rice', offer('rice'))]),
      'GET /consumer/search-areas': { cities: [{ city_id: 'gulu', name: 'Gulu' }] },
      'GET /consumer/listings': { presentation: 'SHOP', listings: [], filters: [], sorts: [], total: 0 },
    },
  );
  // The town is picked inside the listings, which share `cityId` with the results. After Back, the
  // area shown and the newest request must both have it.
  await press('More choices');
  await press('Near me');
  await press('Gulu');
  await pressBack();
  expect(screen.getByTestId('shopping-area')).toHaveTextContent('Gulu');
  expect(calls(SEARCH).at(-1)?.query).toBe('q=rice&city_id=gulu&presentation=SHOP');
});

it('asks what an unclear search means, and searches for the choice', async () => {
  const clarification = { reason: 'AMBIGUOUS_PRODUCT', choices: ['cooking oil'] };
  const { calls } = await openScreen(
    'Browse',
    { q: 'oil' },
    { [SEARCH]: () => reply([], { match: { clarification } }), 'GET /catalogue/tree': refusal(500, 'No') },
  );
  await press('cooking oil');
  // Index 0 is the unclear search for `oil`; index 1 is the one that the choice started.
  expect(calls(SEARCH)[1]?.query).toContain('q=cooking%20oil');
  expect(field()).toHaveProp('value', 'cooking oil');
});

it.each([
  ['BUILD', 'Building categories', 'Build'],
  ['MOTORS', 'Marevo Motors', 'AssetMarket'],
] as const)('leads from %s to its own categories', async (presentation, label, route) => {
  // Without `q` no search is sent, so no answers are needed.
  const { container } = await openScreen('Browse', { presentation }, {});
  await press(label);
  await settle();
  expect(container.getCurrentRoute()?.name).toBe(route);
});

it('follows a link that opens it again, also with a search that was cleared here', async () => {
  const { container } = await openScreen(
    'Browse',
    { q: 'cement', presentation: 'BUILD' },
    { [SEARCH]: reply([], { presentation: 'BUILD' }) },
  );
  // For building materials, clearing also opens Build above this page, which stays in the stack
  // with its search emptied.
  fireEvent.press(screen.getByTestId('browse-clear-search'));
  await settle();
  expect(container.getCurrentRoute()?.name).toBe('Build');
  // `pop` returns to the Browse already in the stack instead of adding another. The page is thus
  // not mounted anew and has to take the words from its changed parameters.
  act(() => container.navigate('Browse', { q: 'cement ', presentation: 'BUILD' }, { pop: true }));
  await settle();
  // The field keeps the space as it was given, while the heading shows the words actually
  // searched.
  expect(field()).toHaveProp('value', 'cement ');
  screen.getByText('Results for "cement"');
});

it('names the category that narrows every further search among all products', async () => {
  const rice = { id: 'rice', name: 'Rice & grains', children: [] };
  await openScreen('Browse', undefined, {
    'GET /catalogue/tree': { channel: 'B2C', vertical: 'SHOP', categories: [rice] },
    'GET /consumer/listings': { presentation: 'SHOP', listings: [], filters: [], sorts: [], total: 0 },
  });
  await press('All products');
  await press('Change category');
  await press('Rice & grains');
  screen.getByRole('header', { name: 'Rice & grains' });
  await press('Change category');
  // Without a category the title falls back to the marketplace's own.
  await press('All products');
  screen.getByRole('header', { name: 'Marevo Shop' });
});
