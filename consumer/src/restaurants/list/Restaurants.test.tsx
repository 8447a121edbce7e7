/*
 * Runs the restaurant list as a whole screen against faked answers of the server, and checks what
 * is shown, which requests go out and where the customer ends up. Each test opens the screen with
 * the parameters another screen would send, then types and presses as a customer does. The label
 * of the opening status is also tested directly, without a screen. The order matters at the end,
 * where the last test moves the clock.
 */
import { trackedFetch } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { RestaurantListReply, RestaurantRecord } from '../../records/restaurants/restaurantRecord';
import { openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { openingStatusLabel } from '../openingTexts';

/**
 * Method and path together are the key of a faked answer, and also the name by which sent requests
 * are found again.
 */
const LIST = 'GET /consumer/restaurants';
const AD = 'POST /consumer/ads/click';

/**
 * An open restaurant with just the required fields; each test overrides what it is about.
 */
const restaurant = (fields: Partial<RestaurantRecord> = {}): RestaurantRecord => ({
  merchant_id: 'kitchen',
  name: 'Wandegeya Kitchen',
  open_now: true,
  review_count: 0,
  ...fields,
});

/**
 * `checked_at` is set anew at each call, so the reply counts as fresh unless a test passes its own
 * time.
 */
const reply = (fields: Partial<RestaurantListReply> = {}) => ({
  restaurants: [restaurant()],
  food_types: [],
  checked_at: new Date().toISOString(),
  ...fields,
});

const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Find food or a restaurant'), text);
/**
 * Each row has one "See menu" button, so their number is the number of rows.
 */
const names = () => screen.getAllByRole('button', { name: 'See menu' }).length;

// The expected times are three hours ahead of UTC: 21:05 on Monday 5 January becomes 00:05 on
// Tuesday. An opening in the far future is named by its date, since a weekday alone would mislead.
// A time that can't be read leaves plain "Closed".
it.each([
  [{ open_now: true }, 'Open now'],
  [{ open_reason: 'MANUAL_OVERRIDE', next_opening_at: '2026-01-05T05:00:00Z' }, 'Not taking orders right now'],
  [{ next_opening_at: '2026-01-05T21:05:00Z' }, 'Closed - opens Tue 00:05'],
  [{ next_opening_at: '2099-01-05T21:05:00Z' }, 'Closed - opens 6 Jan 2099, 00:05'],
  [{ next_opening_at: 'soon' }, 'Closed'],
])('%j: %s', (fields, text) => {
  // The row's own fields come last, so the first case can set `open_now` back to true. With an old
  // reply even that case says "Check opening status".
  const record = restaurant({ open_now: false, ...fields });
  expect(openingStatusLabel(record, true).text).toBe(text);
  expect(openingStatusLabel(record, false).text).toBe('Check opening status');
});

// Blank words in the parameters don't count as a search, so the first request carries the food
// alone.
it('searches by words or by a kind of food, never by both', async () => {
  const food_types = Array.from({ length: 9 }, (_, place) => ({ category_id: `food-${place}`, name: `Food ${place}` }));
  const { sent, container } = await openScreen(
    'Restaurants',
    { foodType: 'food-7', q: '  ' },
    { [LIST]: () => reply({ food_types }) },
  );
  const searches = () => sent.filter(({ call }) => call === LIST).map(({ query }) => query);
  const pictures = () =>
    screen.getAllByRole('button', { name: /^Food \d$/ }).map((one) => one.props.accessibilityLabel);
  await screen.findByText('What do you want to eat?');
  // Food 7 lies beyond the first six but is shown because it is selected; 6 and 8 stay behind the
  // button.
  expect(pictures()).toEqual(['Food 0', 'Food 1', 'Food 2', 'Food 3', 'Food 4', 'Food 5', 'Food 7']);

  type(` ${'rolex '.repeat(20)}`);
  await press('Find food');
  await press('Find food');
  // The typed text is trimmed and cut to 80 characters: "rolex " 13 times makes 78, and "ro" fills
  // the rest. Each space is sent as a plus. The second press repeats the same words and must still
  // send a request.
  const words = 'rolex+'.repeat(20).slice(0, 80);
  expect(searches()).toEqual(['foodType=food-7', `q=${words}`, `q=${words}`]);

  await press('Food 2');
  expect(searches().at(-1)).toBe('foodType=food-2');
  expect(screen.getByLabelText('Find food or a restaurant').props.value).toBe('');
  await press('See all food');
  expect(searches().at(-1)).toBe('');

  // The first Back closes the search and stays on the screen; the second one leaves it.
  await press('Food 2');
  await pressBack();
  expect(container.getCurrentRoute()?.name).toBe('Restaurants');
  expect(screen.queryByText('See all food')).toBeNull();
  await pressBack();
  expect(container.getCurrentRoute()?.name).toBe('Home');
});

it('says who is open only while the answer is new', async () => {
  const closed = restaurant({ merchant_id: 'grill', name: 'Ntinda Grill', open_now: false });
  // Read again at each request, so changing it ages the next reply.
  let checked_at = new Date().toISOString();
  const answers = { [LIST]: () => reply({ restaurants: [restaurant(), closed], checked_at }) };
  const { calls } = await openScreen('Restaurants', {}, answers);
  await press('Open restaurants only');
  expect(names()).toBe(1);

  // A reply 61 seconds old no longer counts as fresh. The closed restaurant comes back although
  // the filter was on, and the switch disappears.
  checked_at = new Date(Date.now() - 61_000).toISOString();
  await press('Find food');
  expect(names()).toBe(2);
  expect(screen.getAllByText('Check opening status')).toHaveLength(2);
  expect(screen.queryByText(/restaurants only|closed restaurants/)).toBeNull();
  checked_at = new Date().toISOString();
  await press('Check latest food');
  expect(screen.queryByText('Check opening status')).toBeNull();
  // Opening the screen, searching and refreshing make three requests. Switching the filter works
  // on the reply at hand and sends none.
  expect(calls(LIST)).toHaveLength(3);
});

it('shows 12 restaurants more at a time, and leads to a dish on the menu', async () => {
  const restaurants = Array.from({ length: 30 }, (_, place) => restaurant({ merchant_id: `r${place}` }));
  const ad = { sponsored: true, ad_campaign_id: 'c', ad_placement_code: 'p', ad_subject_type: 'MERCHANT' };
  const food_preview = [{ merchant_product_id: 'rolex', name: 'Rolex', usual_price: 5000, from_price: true }];
  // The first of the 30 becomes an advert with a dish and a slug. Its `merchant_id` is "kitchen"
  // again, which is the id that the report of the tap must carry, while the menu is opened by the
  // slug.
  restaurants[0] = restaurant({ ...ad, food_preview, store_slug: 'wandegeya' });
  const { calls, container } = await openScreen('Restaurants', {}, { [LIST]: () => reply({ restaurants }), [AD]: {} });
  const shown = [names()];
  for (const _ of [1, 2]) {
    await press('See more food and restaurants');
    shown.push(names());
  }
  expect(shown).toEqual([12, 24, 30]);
  expect(screen.queryByText('See more food and restaurants')).toBeNull();

  screen.getByText('Usually from UGX 5,000');
  await press('Rolex, usual price UGX 5,000', 'link');
  // No answer is set up for the menu, so it fails to load, but its parameters can still be
  // checked.
  await screen.findByText("Couldn't load this restaurant");
  expect(container.getCurrentRoute()).toMatchObject({
    name: 'RestaurantMenu',
    params: { storeRef: 'wandegeya', name: 'Wandegeya Kitchen', dishId: 'rolex', dishName: 'Rolex' },
  });
  expect(calls(AD).map(({ body }) => body)).toEqual([
    { campaignId: 'c', placementCode: 'p', subjectType: 'MERCHANT', subjectId: 'kitchen' },
  ]);
});

it('says that there is nothing only when the server did', async () => {
  // The test swaps the answer in this object later, so that the retry succeeds where the first
  // request failed.
  const answers: Record<string, unknown> = { [LIST]: refusal(500, 'The kitchen list is being cleaned.') };
  await openScreen('Restaurants', { q: 'sushi' }, answers);
  screen.getByText('Could not load food');
  expect(screen.queryByText('No matching food or restaurants')).toBeNull();
  answers[LIST] = reply({ restaurants: [] });
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Try again' })));
  await settle();
  screen.getByText('No matching food or restaurants');
});

it('leads back to where the customer came from, and from a menu to the same search', async () => {
  const { container } = await openScreen('Restaurants', undefined, {
    [LIST]: () => reply(),
    'GET /consumer/restaurants/kitchen': refusal(503, 'Closed.'),
  });
  const routes = () => container.getRootState()?.routes.map(({ name }) => name);
  type('rolex');
  await press('Find food');
  await press('See menu');
  await press('Restaurants', 'link');
  screen.getByText('Food and restaurants for rolex');
  expect(routes()).toEqual(['Home', 'Restaurants']);
  // This link leaves the screen at once, even with a search open, unlike `pressBack` in the test
  // of searches.
  await press('Back', 'link');
  expect(routes()).toEqual(['Home']);

  // If there is no list below the menu, a new one takes the menu's place, so that Back doesn't lead to the menu again.
  act(() => container.navigate('RestaurantMenu', { storeRef: 'kitchen' }));
  await settle();
  await press('Restaurants', 'link');
  expect(routes()).toEqual(['Home', 'Restaurants']);
});

// Has to be the last test, since it changes the clock for all that follow.
it('names the day of an opening by the clock of the server', async () => {
  const headers = { date: 'Mon, 05 Jan 2099 10:00:00 GMT' };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('', { headers }));
  await trackedFetch('https://api.test/health', {}, { timeoutMs: 1000 });
  // The same opening time gave a full date in the table above. Now that the server's clock says 5
  // January 2099, it is less than a day away and the weekday is enough.
  const closed = restaurant({ open_now: false, next_opening_at: '2099-01-05T21:05:00Z' });
  expect(openingStatusLabel(closed, true).text).toBe('Closed - opens Tue 00:05');
});
