/*
 * Drives the market's screens through real navigation with prepared answers, and checks both what
 * is shown and which requests were sent. `open` starts a market, waits until it is settled and
 * adds `searches`, the list of queries so far, which also proves that something did not search.
 * Some tests replace entries of `answers` midway, and later requests get the new ones. The
 * connection is shared state, so it is restored after each test.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { AssetListingSummary } from '../../records/assets/AssetListing';
import { type Answers, noAnswer, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';

const SEARCH = 'GET /consumer/assets/search';
const SAVED = 'GET /consumer/assets/searches';
const SAVE = 'POST /consumer/assets/searches';

/**
 * The id is the title as well, so `listing('Premio')` is the card `asset-card-Premio`.
 */
const listing = (id: string, more: Partial<AssetListingSummary> = {}): AssetListingSummary => ({
  listingId: id,
  vertical: 'MOTORS',
  title: id,
  kind: 'CAR',
  state: 'ACTIVE',
  askingPrice: 5_000_000,
  ...more,
});

/**
 * `total` is independent of the results given: `found(45, one)` makes three pages with a single
 * card.
 */
const found = (total: number, ...results: AssetListingSummary[]) => ({ results, total });

const open = async (params: object, answers: Answers) => {
  // `params` comes last, so a test can replace the vertical or the section.
  const shop = await openScreen('AssetMarket', { vertical: 'MOTORS', motorSection: 'vehicles', ...params }, answers);
  // The pattern fits the vehicle and property markets and the entry for parts, whichever the
  // parameters lead to.
  await screen.findByTestId(/^assets-|^motors-parts-entry$/);
  await settle();
  /** The searches so far, each without what all have. */
  const searches = () =>
    shop.calls(SEARCH).map(({ query }) => query.replace(/vertical=\w+&|view=cards&limit=20&/g, ''));
  // With the parts common to all searches cut out, a query reads like `q=premio&offset=0`.
  return { ...shop, searches };
};
const openProperty = (params: object, answers: Answers) =>
  open({ vertical: 'PROPERTY', motorSection: undefined, ...params }, answers);

/**
 * Replaces the whole text of a field; it doesn't add to it.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
const PRICE = 'Or enter maximum price (UGX)';

// Wrapped in `act` because a screen that is still mounted may be drawn again by the change.
afterEach(() => act(() => setOnline(true)));

it('searches by the edited filters only when they are applied, and reads again when nothing has changed', async () => {
  const { searches } = await open({}, { [SEARCH]: found(45, listing('Premio')) });
  screen.getByText('Vehicles for sale · 45 found');
  // The spaces here and the comma and decimals of the price must be gone from the request:
  // `q=Toyota&max_price=150000`.
  type('Find a vehicle', ' Toyota ');
  await press('Price & location');
  type(PRICE, '150,000.00');
  screen.getByText('UGX 150,000');
  screen.getByText('Tap Search to apply your changes.');
  // Only the search made on opening: typing has sent nothing.
  expect(searches()).toEqual(['offset=0']);

  await press('Search');
  expect(screen.queryByText('Tap Search to apply your changes.')).toBeNull();
  screen.getByText('Up to UGX 150,000');
  // Nothing has changed since the last press, yet the same request must go out again.
  await press('Search');
  await press('Next vehicles');
  await press('Next vehicles');
  screen.getByText('Page 3');
  // Page 3 starts at 40, and the next start, 60, lies beyond the 45 results.
  expect(screen.getByRole('button', { name: 'Next vehicles' })).toBeDisabled();
  await press('Search');
  const toyota = 'q=Toyota&max_price=150000';
  // One offset for each press: Search, Search again, Next, Next, and a last Search that returns to
  // the first page. The slice leaves out the search made on opening.
  expect(searches().slice(1)).toEqual([0, 0, 20, 40, 0].map((offset) => `${toyota}&offset=${offset}`));
});

it("searches by the keyboard's own key, and closes the filters by the phone's way back", async () => {
  const { searches } = await open({}, { [SEARCH]: found(1, listing('Premio')) });
  type('Find a vehicle', 'premio');
  fireEvent(screen.getByLabelText('Find a vehicle'), 'submitEditing');
  await settle();
  expect(searches()).toEqual(['offset=0', 'q=premio&offset=0']);
  await press('Price & location');
  type(PRICE, '4000');
  // Folds the panel only; the price that was typed but not searched by must still be there
  // afterwards.
  await pressBack();
  await press('Price & location');
  expect(screen.getByLabelText(PRICE)).toHaveProp('value', '4000');
});

it.each([
  ['Find a vehicle', {}],
  ['What part do you need?', { motorSection: 'parts' }],
])('lets the next words take the place of the last ones in "%s"', async (label, params) => {
  await open({ q: 'toyota', ...params }, { [SEARCH]: found(0) });
  const field = screen.getByLabelText(label);
  fireEvent(field, 'focus');
  // `toyota` has six letters, so 0 to 6 selects all of it.
  expect(field).toHaveProp('selection', { start: 0, end: 6 });
});

it('tells at once that a search for vehicles was opened with a price that makes no sense', async () => {
  const { searches } = await open({ q: 'Premio', maxPrice: 'abc' }, { [SEARCH]: found(1, listing('Premio')) });
  // Vehicles are searched without the bad price, whereas property in the next test isn't searched
  // at all.
  expect(searches()).toEqual(['q=Premio&offset=0']);
  screen.getByText('Enter a positive price in shillings.');
  expect(screen.queryByText(/^Up to/)).toBeNull();
  // The dropped price must not count as a change that waits to be applied.
  expect(screen.queryByText('Tap Search to apply your changes.')).toBeNull();
  type(PRICE, '');
  await press('Show vehicles');
  expect(screen.queryByText('Enter a positive price in shillings.')).toBeNull();
  // The search made on opening and the one just pressed.
  expect(searches()).toHaveLength(2);
});

it('searches no property before the budget makes sense', async () => {
  const { searches } = await openProperty({ maxPrice: 'abc' }, { [SEARCH]: found(0) });
  screen.getByText('Enter a price above zero or clear the price.');
  screen.getByText('Correct or clear the budget and tap Search before showing property.');
  screen.getByText('Choose a valid budget first.');
  // Covers the three kinds of button that start a search: the words field, a group tile and the
  // filter panel.
  for (const name of ['Search', 'Houses', 'Show property']) expect(screen.getByRole('button', { name })).toBeDisabled();
  expect(searches()).toEqual([]);
  // Nothing was searched, so nothing may be said to be missing.
  expect(screen.queryByText('No matching property')).toBeNull();
  // An abbreviated amount isn't turned into 250,000,000; it gets a message of its own.
  type(PRICE, '250m');
  screen.getByText('Enter your price in full, such as 13,500,000.');
  // Clearing the filters removes the bad budget and searches at once, without a press on Search.
  await press('Clear filters');
  expect(searches()).toEqual(['offset=0']);
  screen.getByText('No matching property');
});

it('drops other changes with a group of vehicles, and applies them with one of property', async () => {
  const answers = { [SEARCH]: found(1, listing('one')) };
  const vehicles = await open({}, answers);
  await press('Price & location');
  await press('5m UGX');
  await press('Cars');
  // The 5m UGX picked just before is missing from the request. `%2C` is the encoded comma between
  // CAR and SUV.
  expect(vehicles.searches().at(-1)).toBe('kind=CAR%2CSUV&offset=0');
  await press('Change vehicle type: Cars');
  // Choosing the type that is already applied must keep it.
  await press('Cars ✓');
  expect(vehicles.searches().at(-1)).toBe('kind=CAR%2CSUV&offset=0');
  await press('All vehicles');
  expect(vehicles.searches().at(-1)).toBe('offset=0');

  const property = await openProperty({}, answers);
  await press('Budget & location');
  await press('10m UGX');
  await press('Houses');
  // Unlike with vehicles, the budget picked before the group goes along with it.
  expect(property.searches().at(-1)).toBe('kind=HOUSE&max_price=10000000&offset=0');
  await press('Houses ✓');
  // The second tap drops the kind and leaves the budget in place.
  expect(property.searches().at(-1)).toBe('max_price=10000000&offset=0');
});

it('leads out of a group in which nothing has the words of an earlier search', async () => {
  const { searches } = await openProperty({ q: 'plot near Mukono' }, { [SEARCH]: found(0) });
  await press('Houses');
  // Choosing the group has kept the words, so the empty result offers to drop them.
  await press('Search without “plot near Mukono”');
  expect(searches().at(-1)).toBe('kind=HOUSE&offset=0');
  // The field must be emptied too, or the next Search would bring the words back.
  expect(screen.getByLabelText('Find property')).toHaveProp('value', '');
  expect(screen.queryByText(/^Search without/)).toBeNull();
});

it('chooses up to four listings, and keeps them through other searches', async () => {
  const cars = ['a', 'b', 'c', 'd', 'e'].map((id) => listing(id));
  const compareSeed = { listingId: 'seed', title: 'Premio' };
  const { container } = await open({ compareSeed }, { [SEARCH]: found(5, ...cars) });
  const tap = (id: string) => fireEvent.press(screen.getByTestId(`asset-card-${id}`));
  // The seed already takes one of the four places, so a, b and c fill the rest and d is left out.
  for (const id of ['a', 'b', 'c', 'd']) tap(id);
  screen.getByText('Tap vehicle pictures to choose up to four (4/4).');
  // A second tap takes b out again. With Premio removed as well, a and c remain for the
  // comparison.
  tap('b');
  await press('Search');
  await press('Remove Premio');
  await press('Compare 2 vehicles');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'AssetCompare', params: { ids: 'a,c', motors: true } });
  await screen.findByText('Compare');
});

it("ends the choice of listings by the phone's way back, before the market", async () => {
  // Starts at Home so that there is a screen beneath the market to go back to.
  const { container } = await openScreen('Home', undefined, { [SEARCH]: found(1, listing('Premio')) });
  act(() => container.navigate('AssetMarket', { vertical: 'MOTORS', motorSection: 'vehicles' }));
  await settle();
  await press('Compare vehicles');
  // The first way back ends only the comparison; the second one leaves the market.
  await pressBack();
  screen.getByRole('button', { name: 'Compare vehicles' });
  expect(container.getCurrentRoute()?.name).toBe('AssetMarket');
  await pressBack();
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('reports a tap on a sponsored listing, though not offline', async () => {
  const ad = { sponsored: true, ad_campaign_id: 'ad', ad_placement_code: 'SEARCH', ad_subject_type: 'ASSET' };
  const answers = { [SEARCH]: found(1, listing('rav4', ad)), 'POST /consumer/ads/click': null };
  const { calls, container } = await open({}, answers);
  act(() => setOnline(false));
  screen.getByText('Offline. Shown listings may have changed.');
  // The count goes when the connection does, as it can't be confirmed any more, while the card
  // stays and can be opened.
  expect(screen.queryByText(/found$/)).toBeNull();
  fireEvent.press(screen.getByTestId('asset-card-rav4'));
  expect(container.getCurrentRoute()?.name).toBe('AssetListing');
  expect(calls('POST /consumer/ads/click')).toHaveLength(0);
  // Online again before the card is tapped a second time, and this tap must be reported.
  act(() => {
    setOnline(true);
    container.goBack();
  });
  await settle();
  fireEvent.press(screen.getByTestId('asset-card-rav4'));
  await settle();
  expect(calls('POST /consumer/ads/click')[0]?.body).toMatchObject({ campaignId: 'ad', subjectId: 'rav4' });
});

it('saves a search that finds nothing once, also when the answer is lost', async () => {
  // The search saved earlier shows that an entry which was there before isn't taken for the new
  // one.
  const searches = [{ search_id: 'old', name: 'Vehicle search', alerts: true }];
  const answers: Answers = {
    [SEARCH]: found(0),
    // Returns the same array at each call, so an entry pushed later appears in the next read.
    [SAVED]: () => ({ searches }),
    [SAVE]: () => refusal(400, 'You have too many alerts.'),
  };
  const { calls } = await open({ q: 'Premio' }, answers);
  const button = () => screen.queryByRole('button', { name: 'Tell me when one is available' });
  await press('Tell me when one is available');
  // A refusal is shown and leaves the button usable for another attempt.
  screen.getByText('You have too many alerts.');

  // The server saves the search but its answer is lost, so only the new id in the list can prove
  // the success.
  answers[SAVE] = () => {
    searches.push({ search_id: 'new', name: 'Vehicle search', alerts: true });
    return noAnswer();
  };
  await press('Tell me when one is available');
  screen.getByText("Saved. Marevo tells the customer, in the customer's own app, when one is for sale.");
  expect(button()).toBeDisabled();
  const filters = { vertical: 'MOTORS', q: 'Premio' };
  // Index 1 is the second attempt, as the first was refused. The filters are those of the applied
  // search.
  expect(calls(SAVE)[1]?.body).toEqual({ name: 'Vehicle search', filters, alerts: true });

  type('Find a vehicle', 'Corolla');
  // The offer would save the search for Premio and not the words now in the field, so it goes
  // until they are applied.
  expect(button()).toBeNull();
  await press('Search');
  expect(button()).toBeEnabled();
});

it('keeps the cards when no answer comes, and takes them away when the server refuses', async () => {
  const answers: Answers = { [SEARCH]: found(1, listing('Premio')) };
  await open({}, answers);
  // The connection counts as present here; only the answer fails to come.
  answers[SEARCH] = noAnswer;
  await press('Search');
  // The cards of the last answer stay beside the error.
  screen.getByTestId('asset-card-Premio');
  screen.getByText("Couldn't load vehicles");
  // A refusal is an answer, so the earlier cards no longer hold.
  answers[SEARCH] = refusal(500, 'The market is closed.');
  await press('Try again');
  screen.getByText('The market is closed.');
  expect(screen.queryByTestId('asset-card-Premio')).toBeNull();
  // A failed search hasn't shown that there are no matches, so the empty state must not appear.
  expect(screen.queryByText('No matching vehicles')).toBeNull();
});
