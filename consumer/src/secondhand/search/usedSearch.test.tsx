/*
 * Drives the second-hand search page through a rendered app with canned answers. open starts the
 * page and returns the answers, which a test may swap before the next request, and asked, which
 * gives the query strings sent so far. Most checks compare those strings, because they show both
 * what was searched for and how many reads it took. The connection is restored after each test,
 * since it is shared by all of them.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { UsedListingSummary } from '../../api/calls/secondhand';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { type Answers, lateAnswer, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';

const LIST = 'GET /consumer/c2c/listings';

const item = (id: string, more: Partial<UsedListingSummary> = {}): UsedListingSummary => ({
  listing_id: id,
  title: `Phone ${id}`,
  price: 240_000,
  condition: 'USED',
  ...more,
});

/**
 * The presentation must match the market that was asked for, or the page hides the items.
 */
const page = (ids: string[], more: object = {}) => ({
  presentation: 'MARKET',
  items: ids.map((id) => item(id)),
  ...more,
});

async function open(answer: unknown, params?: ConsumerRouteParams['Used'], more: Answers = {}) {
  // The extra answers are spread last, so a test can replace the empty category tree.
  const answers: Answers = {
    'GET /catalogue/tree': { channel: 'C2C', vertical: 'MARKET', categories: [] },
    [LIST]: answer,
    ...more,
  };
  const opened = await openScreen('Used', params, answers);
  await settle();
  // asked is a function, so it also includes requests made after opening.
  return { ...opened, answers, asked: () => opened.calls(LIST).map(({ query }) => query) };
}

const isShown = (id: string) => screen.queryByTestId(`used-${id}`) !== null;
const search = (words: string) => {
  fireEvent.changeText(screen.getByTestId('used-search'), words);
  return press('Search');
};

afterEach(() => act(() => setOnline(true)));

it('searches and filters, and reads the same search again', async () => {
  const { asked } = await open(page(['1']));
  screen.getByRole('header', { name: 'Items for sale' });
  // With no words typed and none searched for, there is nothing to submit.
  expect(screen.getByRole('button', { name: 'Search' })).toBeDisabled();
  // The spaces around the word are trimmed before it reaches the route.
  await search(' phone ');
  screen.getByText('Results for "phone"');
  expect(screen.queryByText('Second Hand categories')).toBeNull();
  // The same word again must cause a second read, which is why phone stands twice in a row below.
  await press('Search');
  await press('Filter items');
  await press('Up to UGX 250,000');
  fireEvent.press(screen.getByRole('tab', { name: 'New' }));
  await press('Hide filters');
  await press('Filters (on)');
  await press('Clear filters');
  screen.getByRole('button', { name: 'Filter items' });
  const phone = 'presentation=MARKET&q=phone';
  expect(asked()).toEqual([
    'presentation=MARKET',
    phone,
    phone,
    `${phone}&maxPrice=250000`,
    `${phone}&condition=NEW&maxPrice=250000`,
    phone,
  ]);
  // The search was made on this screen, so Back clears it and the categories return, instead of
  // leaving the page.
  await pressBack();
  screen.getByText('Second Hand categories');
});

it('reads on after a page that was lost, and shows each thing once', async () => {
  const { answers, asked } = await open(page(['1', '2'], { next_cursor: 'a' }));
  // The second page gets no timely answer. The two rows already read must stay, with the error
  // beneath them.
  answers[LIST] = lateAnswer;
  await press('Show more items');
  screen.getByText("Couldn't load more items");
  expect(['1', '2'].map(isShown)).toEqual([true, true]);

  // The server names the last cursor again, which means that the list ends.
  answers[LIST] = page(['2', '3'], { next_cursor: 'a' });
  await press('Try again');
  expect(screen.getAllByTestId('used-2')).toHaveLength(1);
  expect(isShown('3')).toBe(true);
  expect(screen.queryByRole('button', { name: 'Show more items' })).toBeNull();
  // The retry asks for cursor "a" again and does not start over from the first page.
  expect(asked()).toEqual(['', '&cursor=a', '&cursor=a'].map((cursor) => `presentation=MARKET${cursor}`));
});

it('hides what the server refuses, or what belongs to another market', async () => {
  const { answers } = await open(page(['1'], { next_cursor: 'a' }));
  // Unlike a lost page, a refusal by the server also takes away the rows that were already shown.
  answers[LIST] = refusal(500, 'The market is closed.');
  await press('Show more items');
  screen.getByText("Couldn't load items");
  expect(isShown('1')).toBe(false);
  // The page asked for MARKET, so an answer marked MOTORS is replaced by an error although it has
  // an item.
  answers[LIST] = page(['1'], { presentation: 'MOTORS' });
  await press('Try again');
  screen.getByText('Could not load items for this marketplace. Try again.');
});

it('says that there is nothing only when the server has said so', async () => {
  await open(page([]), { q: 'piano' });
  screen.getByText('No used items matched "piano".');
  screen.getByText('Try another word.');
  // Without a connection the earlier empty answer no longer counts, and the waiting line takes its
  // place.
  act(() => setOnline(false));
  expect(screen.queryByText('No used items matched "piano".')).toBeNull();
  screen.getByText('Waiting for a connection.');
  await act(async () => setOnline(true));
  screen.getByText('No used items matched "piano".');
});

it('sells vehicle parts in a market of their own', async () => {
  const { container } = await open(page(['1']), { cityId: 'NEARBY' });
  await search('brake pads');
  await press('Find spare parts in Motors');
  // The words and the town both have to come along to the other market.
  const params = { vertical: 'MOTORS', motorSection: 'parts', q: 'brake pads', cityId: 'NEARBY' };
  expect(container.getCurrentRoute()).toMatchObject({ name: 'AssetMarket', params });

  // The route says MARKET, but the scope for this category asks for MOTORS, as the request below
  // shows. The button to Motors is then gone, though the words are the same.
  const tyres = {
    categoryId: 'automotive-motorcycle--car-parts',
    title: 'Tyres',
    presentation: 'MARKET',
    q: 'brake pads',
  };
  const { asked } = await open(page(['1'], { presentation: 'MOTORS' }), tyres);
  screen.getByText('Spare parts: Tyres');
  expect(screen.queryByRole('button', { name: 'Find spare parts in Motors' })).toBeNull();
  expect(asked()).toEqual(['presentation=MOTORS&q=brake+pads&categoryId=automotive-motorcycle--car-parts']);
});

it('searches a category alone, says so, and leads out of it with the same words', async () => {
  const { container, asked } = await open(page([]), { categoryId: 'phones', title: 'Phones' });
  await search('lamp');
  screen.getByText('Only in Phones.');
  await press('Search all categories');
  // slice(1) drops the read made on opening, before any word was typed.
  expect(asked().slice(1)).toEqual(['presentation=MARKET&q=lamp&categoryId=phones', 'presentation=MARKET&q=lamp']);
  // The category screen kept its words in its own route, so going back brings "lamp" in Phones
  // again.
  act(() => container.goBack());
  screen.getByText('Only in Phones.');
  await press('Clear search: lamp');
  await press('All categories');
  // The last screen was opened with its parameters all undefined, and toEqual treats such fields
  // as absent, hence the empty object.
  expect(container.getRootState()?.routes.map(({ params }) => params)).toEqual([
    undefined,
    { categoryId: 'phones', title: 'Phones' },
    {},
  ]);
});

it('takes town, price and condition along into a category and out of it, until they are removed there', async () => {
  const phones = { id: 'phones', name: 'Phones', children: [{ id: 'smart', name: 'Smartphones', children: [] }] };
  const { asked, container } = await open(page(['1']), undefined, {
    'GET /catalogue/tree': { channel: 'C2C', vertical: 'MARKET', categories: [phones] },
    'GET /consumer/search-areas': { cities: [{ city_id: 'gulu', name: 'Gulu' }] },
  });
  await press('Near me');
  await press('Gulu');
  await press('Filter items');
  await press('Up to UGX 250,000');
  fireEvent.press(screen.getByRole('tab', { name: 'New' }));
  // The town, price and condition chosen above, in the order in which the request carries them.
  const narrowed = 'condition=NEW&maxPrice=250000&cityId=gulu';

  await press('Phones', 'link');
  await press('Smartphones', 'link');
  expect(asked().at(-1)).toBe(`presentation=MARKET&categoryId=smart&${narrowed}`);
  expect(screen.getByTestId('shopping-area')).toHaveTextContent('Gulu');
  expect(screen.getByRole('tab', { name: 'New' })).toBeSelected();
  await press('All categories');
  // After two steps into categories and one out, a single Used screen is left above Home, not one
  // for each step.
  expect(container.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'Used']);

  await press('Phones', 'link');
  await press('See all Phones');
  // Cleared inside the category, price and condition must not come back on leaving it. Only the
  // town is still sent.
  await press('Clear filters');
  await press('All categories');
  expect(asked().at(-1)).toBe('presentation=MARKET&cityId=gulu');
});

it('folds the filters where only a price came along, so that the things are in view', async () => {
  // The button reads "Filters (on)" only while the panel is folded and a filter is set, so finding
  // it proves both.
  await open(page(['1']), { maxPrice: 250_000 });
  screen.getByRole('button', { name: 'Filters (on)' });
});

it('reads out a card as a sentence, and opens it', async () => {
  // The price is missing and "OLD" is not a known condition: the first is read as "UGX 0", the
  // second is left out of the sentence.
  const { container } = await open({
    ...page([]),
    items: [item('1', { price: null, condition: 'OLD', sponsored: true })],
  });
  await press('Phone 1, UGX 0, Sponsored', 'link');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'UsedListing', params: { listingId: '1' } });
});
