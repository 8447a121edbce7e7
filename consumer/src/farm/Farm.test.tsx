/*
 * Tests the farm screen through real navigation: openFarm opens it with canned answers, then the
 * tests type and press as a user would and compare the stack of routes. That stack shows whether a
 * search opened a new page or refreshed the present one. The column rule is tested apart from any
 * screen, as a plain function.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen, press, settle } from '../testing/openScreen';
import { farmTileColumns } from './FarmGroupTile';

const LISTINGS = 'GET /consumer/listings';
/**
 * The listings are empty on purpose: the tests look at headings, requests and routes, not at
 * goods. The single town is the one picked in the last test.
 */
const answers = {
  [LISTINGS]: { presentation: 'FARM', listings: [], filters: [], sorts: [], total: 0, next_cursor: null },
  'GET /consumer/search-areas': { cities: [{ city_id: 'gulu', name: 'Gulu' }] },
};

const openFarm = async (params?: { groupId?: string; q?: string; cityId?: string }) => {
  const shop = await openScreen('Farm', params, answers);
  await screen.findByTestId('farm-screen');
  await settle();
  return {
    ...shop,
    // Read afresh on each call, so a test can compare the stack before and after a press.
    routes: () => (shop.container.getRootState()?.routes ?? []).map(({ name, params: given }) => [name, given]),
  };
};

it('opens each search on top of the last, in the same group and town', async () => {
  const { calls, routes } = await openFarm({ groupId: 'farm-animals', cityId: 'c1' });
  expect(new URLSearchParams(calls(LISTINGS)[0]?.query ?? '').get('category')).toBe('farm-animals');
  // The apostrophe vanishes without a space, the comma becomes one, and surplus spaces go, which
  // gives "goats milk fresh".
  fireEvent.changeText(screen.getByLabelText('Find a farm product'), ' goat’s  milk, fresh ');
  await act(async () => void fireEvent.press(screen.getByTestId('farm-search-submit')));
  await settle();
  const params = { groupId: 'farm-animals', cityId: 'c1', q: 'goats milk fresh' };
  expect(routes()).toEqual([
    ['Home', undefined],
    ['Farm', { groupId: 'farm-animals', cityId: 'c1' }],
    ['Farm', params],
  ]);
  expect(screen.getByText('Results for goats milk fresh')).toBeVisible();

  await act(async () => void fireEvent.press(screen.getByText('Clear search')));
  await settle();
  expect(screen.queryByText('Results for goats milk fresh')).toBeNull();
  await press('All farm categories');
  expect(routes().at(-1)).toEqual(['Farm', { cityId: 'c1' }]);
});

it('shows its groups offline, where nothing can be searched', async () => {
  await openFarm();
  await act(async () => setOnline(false));
  fireEvent.changeText(screen.getByLabelText('Find a farm product'), 'maize');
  expect(screen.getByTestId('farm-search-submit')).toBeDisabled();
  expect(screen.getAllByTestId(/^farm-category-/)).toHaveLength(16);
  // The connection is set outside the screen, so it is restored for the tests that follow.
  await act(async () => setOnline(true));
});

// The second row shows that large text wins over width: 800 alone would give three columns, but
// 1.5 is over the limit of 1.4.
it.each([
  [320, 1, 1],
  [800, 1.5, 1],
  [500, 1, 2],
  [800, 1, 3],
])('puts the groups of a window %i wide, text × %d, into %i columns', (width, fontScale, columns) => {
  expect(farmTileColumns(width, fontScale)).toBe(columns);
});

it('searches for the same words again after they were cleared, and keeps the chosen town', async () => {
  const { routes } = await openFarm({ q: 'maize' });
  const search = async () => {
    fireEvent.changeText(screen.getByLabelText('Find a farm product'), 'maize');
    await act(async () => void fireEvent.press(screen.getByTestId('farm-search-submit')));
    await settle();
  };
  await act(async () => void fireEvent.press(screen.getByText('Clear search')));
  expect(screen.queryByText('Results for maize')).toBeNull();
  await search();
  screen.getByText('Results for maize');
  // Still only Home and Farm: words, group and town equal those of the route, so the page starts
  // afresh instead of being pushed again.
  expect(routes()).toHaveLength(2);

  // With another town the same words are a different search, so this time a route is added.
  await press('Near me');
  await press('Gulu');
  await search();
  expect(routes().at(-1)).toEqual(['Farm', { q: 'maize', cityId: 'gulu' }]);
});
