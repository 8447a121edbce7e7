/*
 * Opens the Build and Health homes with prepared replies for the category tree, then checks where
 * tiles, links and the search lead and what is said when groups are missing. Each test opens its
 * own screen, but the online state is common to them.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press, refusal } from '../../testing/openScreen';
import { BUILD_CATALOGUE_PREVIEW } from '../build/buildGroups';
import { HEALTH_CATALOGUE_PREVIEW } from '../health/healthGroups';

const TREE = 'GET /catalogue/tree';
const answer = (vertical: string, categories: readonly object[]) => ({
  channel: 'B2C',
  vertical,
  partition_status: 'ACTIVE',
  categories,
});
const building = answer('BUILD', BUILD_CATALOGUE_PREVIEW);
const health = answer('HEALTH', HEALTH_CATALOGUE_PREVIEW);

const CONNECT = 'Connect to see products and prices.';
const inFront = ({ container }: Awaited<ReturnType<typeof openScreen>>) => container.getCurrentRoute();
const tile = (id: string) => screen.getByTestId(id);
const tap = (id: string) => act(async () => fireEvent.press(tile(id)));

// The online state outlives a test, so one that ends offline would otherwise disable tiles and
// search in the next.
afterEach(() => act(() => setOnline(true)));

it('leads from the home to a group, to its goods, and straight to those of a group of one', async () => {
  const build = await openScreen('Build', undefined, { [TREE]: building });
  // No tile leads to goods until the server's tree has arrived, so a tap before the note is gone
  // would open nothing.
  await waitFor(() => expect(screen.queryByText('Checking categories…')).toBeNull());
  await tap('build-category-build-timber-boards');
  expect(inFront(build)).toMatchObject({ name: 'Listings', params: { presentation: 'BUILD' } });
  act(() => build.container.goBack());

  await tap('build-category-build-cement-sand-bricks');
  expect(inFront(build)?.params).toEqual({ groupId: 'build-cement-sand-bricks' });
  await press('See all products');
  expect(inFront(build)?.params).toEqual({
    categoryId: 'build-cement-sand-bricks',
    title: 'Cement, Sand & Bricks',
    presentation: 'BUILD',
  });
  act(() => build.container.goBack());
  await press('All building categories');
  expect(inFront(build)).toMatchObject({ name: 'Build', params: undefined });
});

it('shows the built-in groups offline, and opens no goods', async () => {
  // A read that never settles keeps the built-in groups on screen, and going offline then changes
  // the note from checking to offline.
  await openScreen('Health', undefined, { [TREE]: () => new Promise(() => undefined) });
  act(() => setOnline(false));
  expect(screen.getByText(CONNECT)).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
  fireEvent.changeText(tile('health-search'), 'panadol');
  expect(tile('health-search-submit')).toBeDisabled();
  expect(tile('health-category-pharmacy-health-wellness--first-aid')).toBeDisabled();
  // Wellness has three categories, so its tile still opens the group's page. First Aid is a
  // category itself and has only goods to lead to, hence its disabled tile.
  await tap('health-category-pharmacy-health-wellness--wellness');
  expect(tile('health-category-wellness--immunity')).toBeDisabled();
});

it('shows nothing old once the server has refused, and reads again when asked', async () => {
  const answers: Record<string, unknown> = { [TREE]: health };
  const { queries } = await openScreen('Health', { groupId: 'gone' }, answers);
  expect(await screen.findByText(/no longer available/)).toBeOnTheScreen();
  await press('All health categories');
  // Changing the entry in place gives the next read another reply while the same screen stays
  // open.
  answers[TREE] = () => refusal(500, 'Broken');
  await act(() => queries.refetchQueries());
  expect(await screen.findByText('Could not load health categories.')).toBeOnTheScreen();
  // The letter p keeps the grid's own health-category-grid out of the match.
  expect(screen.queryAllByTestId(/^health-category-p/)).toEqual([]);
  answers[TREE] = answer('HEALTH', []);
  await press('Try again');
  expect(await screen.findByText('No health categories available right now.')).toBeOnTheScreen();
});

it('searches the goods of the marketplace for what was typed, without half an emoji at the end', async () => {
  const build = await openScreen('Build', undefined, { [TREE]: building });
  const type = (text: string) => {
    fireEvent.changeText(tile('build-search'), text);
    return act(async () => void fireEvent(tile('build-search'), 'submitEditing'));
  };
  await type('   ');
  expect(inFront(build)?.name).toBe('Build');
  // The emoji takes two UTF-16 units, the 100th and 101st, so a plain cut at 100 would split it.
  // It is dropped whole, which leaves the 99 letters.
  await type(` ${'a'.repeat(99)}🧱 bricks`);
  expect(inFront(build)).toMatchObject({ name: 'Browse', params: { q: 'a'.repeat(99), presentation: 'BUILD' } });
});
