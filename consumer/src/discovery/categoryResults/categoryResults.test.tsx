/*
 * Tests the results screen through its buttons and requests, and the helpers for sort orders and
 * menu place directly. The builders make a page that is accepted, and each test changes only what
 * it is about. Opening the screen includes a layout event sent by hand, since the list draws
 * nothing until it has a width. An answer may be a function, which lets a test hand out different
 * pages request by request.
 */
import { keyValueStore } from '@marevo/device';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { BrowseSelection } from '../../api/calls/browse';
import { getCategoryResults } from '../../api/calls/browse';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';
import { sortMenuPlace } from './resultSizes';
import { defaultSorts } from './resultSorts';

const RESULTS = 'GET /consumer/browse/category-results';
const rice: BrowseSelection = { vertical: 'SHOP', domain: 'GOODS', category: 'rice', title: 'Rice' };
/**
 * A page repeats which category it is for, and one that names another is refused.
 */
const asked = { vertical: 'SHOP', domain: 'GOODS', category: 'rice' };

const goods = (id: string, more: object = {}) => ({
  id,
  kind: 'GOODS',
  title: id,
  productId: id,
  merchantProductId: `offer-${id}`,
  price: 5000,
  ...more,
});
/**
 * The extra fields come last and so replace the usual ones. The price filter names its own request
 * parameters, which is why the bounds turn up as from and to in the query.
 */
const page = (ids: string[], more: object = {}) => ({
  ...asked,
  items: ids.map((id) => goods(id)),
  sorts: [{ value: 'RELEVANCE', label: 'Our choice' }],
  filters: [{ key: 'price', label: 'Price', type: 'RANGE', param_min: 'from', param_max: 'to' }],
  next_cursor: null,
  personalized: false,
  ...more,
});

/**
 * The view must be there before its layout event can be sent, hence the first settle; the second
 * lets the list draw. The answers are handed back so that a test can swap them afterwards.
 */
async function openResults(results: unknown) {
  const answers: Answers = { [RESULTS]: results, 'GET /consumer/delivery-location': null };
  const opened = await openScreen('BrowseResults', rice, answers, { assisted: false });
  await settle();
  fireEvent(screen.getByTestId('category-results'), 'layout', { nativeEvent: { layout: { width: 400 } } });
  await settle();
  return { ...opened, answers, asked: () => opened.calls(RESULTS).map(({ query }) => query) };
}
/**
 * The builder uses the id as the title, so ids can be passed here. The query throws if two cards
 * match, so it also proves that an offer is shown once.
 */
const isShown = (title: string) => screen.queryByTestId(`browse-result-${title}`) !== null;

it.each([
  ['more than 20 offers', { items: Array.from({ length: 21 }, (_, place) => goods(`${place}`)) }],
  ['an offer of another kind', { items: [goods('a', { kind: 'USED' })] }],
  ['another category', { category: 'beans' }],
  ['no word on a next page', { next_cursor: undefined }],
  ['no list of filters', { filters: {} }],
])('refuses a page with %s', async (_, wrong) => {
  // The screen opens with a good, empty page. Only the direct call below meets the wrong one.
  const { answers } = await openResults(page([]));
  answers[RESULTS] = page(['a'], wrong);
  const read = getCategoryResults(rice, { values: {}, sort: 'RELEVANCE', q: '' });
  await expect(read).rejects.toThrow('Could not load results for this category.');
});

it('shows page after page, each offer once and only if it leads anywhere', async () => {
  // The second answer fails and the third repeats b. Offer d has no merchant product id, so it has
  // no route and is left out.
  const pages: unknown[] = [
    page(['a', 'b'], { next_cursor: '2' }),
    refusal(500, 'Broken'),
    page(['b', 'c'], { next_cursor: '2', items: [goods('b'), goods('c'), goods('d', { merchantProductId: '' })] }),
  ];
  const { asked, container, calls } = await openResults(() => pages.shift());
  await press('Show more');
  // A failed further page does not take away the offers already shown.
  expect(isShown('a')).toBe(true);
  await press('Try again');
  expect(['a', 'b', 'c', 'd'].map(isShown)).toEqual([true, true, true, false]);
  // The retry asks for cursor 2 again rather than for the first page.
  const first = 'vertical=SHOP&domain=GOODS&category=rice&sort=RELEVANCE';
  expect(asked()).toEqual([first, `${first}&cursor=2`, `${first}&cursor=2`]);
  // The server names the last cursor again: that is the end.
  expect(screen.queryByRole('button', { name: 'Show more' })).toBeNull();

  await press('c, UGX 5,000', 'link');
  await settle();
  expect(container.getCurrentRoute()).toMatchObject({ name: 'ProductDetail', params: { productId: 'c' } });
  expect(calls('POST /consumer/home/recommendations/event')).toEqual([]);
});

it('starts again where the pages do not belong together', async () => {
  // The second page differs from the first in personalized, which makes the whole list fail.
  // Trying again reads from the first page on, and as c's page has no next cursor, one answer is
  // enough.
  const pages = [page(['a'], { next_cursor: '2' }), page(['b'], { personalized: true }), page(['c'])];
  await openResults(() => pages.shift());
  await press('Show more');
  screen.getByText('Could not load current results.');
  await press('Try again');
  expect(isShown('c')).toBe(true);
});

it('searches and filters the category', async () => {
  const { asked } = await openResults(() => page(['a']));
  // The leading blank is dropped and the text cut to 100 letters, as the expected query shows.
  fireEvent.changeText(screen.getByTestId('browse-results-search'), ` ${'a'.repeat(150)}`);
  await press('Search');
  // The same text again must still send a request, so the query is expected twice.
  await press('Search');

  await press('Filter');
  const bound = (side: string) => screen.getByLabelText(`Rice price range (UGX) ${side}`);
  fireEvent.changeText(bound('minimum'), '2000');
  fireEvent.changeText(bound('maximum'), '1000');
  // A minimum of 2000 above a maximum of 1000 cannot be confirmed.
  expect(screen.getByRole('button', { name: 'Confirm' })).toBeDisabled();
  fireEvent.changeText(bound('maximum'), '9000');
  await press('Confirm');
  // The two bounds count as two filters.
  screen.getByText('▽ Filter (2)');
  const choice = 'vertical=SHOP&domain=GOODS&category=rice&sort=RELEVANCE';
  const q = `&q=${'a'.repeat(100)}`;
  expect(asked()).toEqual([choice, choice + q, choice + q, `from=2000&to=9000&${choice}${q}`]);
});

it('keeps the layout for the customer who chose it', async () => {
  await openResults(() => page(['a']));
  await press('Switch to single-column list');
  screen.getByRole('button', { name: 'Switch to two-column grid' });
  // Read straight from the store: the key ends with the customer, so each has a layout of their
  // own.
  expect(await act(() => keyValueStore.getItem('marevo.consumer.browse.layout.v1:customer-1'))).toBe('list');
});

it('offers the best selling first only where things are sold more than once', () => {
  const values = (domain: BrowseSelection['domain']) => defaultSorts(domain).map(({ value }) => value);
  expect(values('MEAL')).toEqual(['RELEVANCE', 'PRICE_ASC', 'PRICE_DESC', 'BEST_SELLING', 'NEWEST']);
  expect(values('ASSET')).not.toContain('BEST_SELLING');
});

it('places the sort menu where there is room', () => {
  const window = { width: 400, height: 800 };
  const menu = { width: 300, maxHeight: 320 };
  // Below: 100 + 44 + 6 = 150, and 150 + 320 stays within 788. The left edge is raised from 8 to
  // the margin of 12.
  expect(sortMenuPlace({ x: 8, y: 100, height: 44 }, window, 5)).toEqual({ ...menu, left: 12, top: 150 });
  // Below would end at 650 + 320 = 970, so the menu goes above: 600 - 320 - 6 = 274. The left edge
  // is held at 400 - 300 - 12 = 88.
  expect(sortMenuPlace({ x: 300, y: 600, height: 44 }, window, 5)).toEqual({ ...menu, left: 88, top: 274 });
});
