/*
 * Follows the choice of a town from the button to the cached answers that depend on it. The picker
 * is rendered in a real stack navigator over a mocked `fetch`, the labels are compared as plain
 * strings, and the refresh after a change of place is checked on a bare query client as well as on
 * whole screens. The picker tests start through `open`, which also presses the button, so they
 * begin with the card showing.
 */
import { resetDevice } from '@marevo/device/testing';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { openScreen, pressBack } from '../../testing/openScreen';
import { refreshLocationDiscovery } from './refreshLocationDiscovery';
import { ShoppingArea } from './ShoppingArea';
import { searchAreaLabel, shoppingLocationLabel } from './townChoice';

/**
 * Town 8 is the ninth entry and the only one in Kenya, so in a list of nine it is both folded away
 * and the single match for its country.
 */
const towns = (count: number) => ({
  cities: Array.from({ length: count }, (_, index) => ({
    city_id: `c${index}`,
    name: `Town ${index}`,
    country: index === 8 ? 'Kenya' : 'Uganda',
  })),
  home_city_id: 'c1',
});

const Stack = createNativeStackNavigator();

/**
 * The navigator is needed because the card asks whether its screen is focused. Each call makes its
 * own query client, so towns read in one test can't answer another.
 */
async function open(value: string | undefined, answer: () => Response, onChoosing?: (isChoosing: boolean) => void) {
  resetDevice();
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => answer());
  const onChange = jest.fn();
  render(
    <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } })}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Page">
            {() => <ShoppingArea value={value} onChange={onChange} onChoosing={onChoosing} />}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );
  await press(await screen.findByTestId('shopping-area'));
  return onChange;
}

/**
 * The async `act` lets the updates and promises that a press sets off run before the test goes on.
 */
const press = (target: Parameters<typeof fireEvent.press>[0]) => act(async () => void fireEvent.press(target));
const named = (name: string) => screen.getByRole('button', { name });
/**
 * Returns a function, so that each request gets a new `Response`: a body can be read only once.
 */
const json = (answer: unknown) => () => new Response(JSON.stringify(answer));

it('folds a long list of towns, finds one by its country, and closes after the choice', async () => {
  const onChange = await open('c2', json(towns(9)));
  expect(screen.getByTestId('shopping-area')).toHaveTextContent('Town 2');
  expect(screen.queryByText('Town 8, Kenya')).toBeNull();
  // `getByRole` throws if nothing matches, so the bare call is itself the check that the button is
  // there.
  named('See all towns (9)');
  fireEvent.changeText(screen.getByLabelText('Find a town'), ' kenya ');
  await press(named('Town 8, Kenya'));
  expect(onChange).toHaveBeenCalledWith('c8');
  expect(screen.queryByText('Where do you want to search?')).toBeNull();
  // Opening again mounts a new card, which is why the filter typed before is gone.
  await press(screen.getByTestId('shopping-area'));
  expect(screen.getByLabelText('Find a town')).toHaveProp('value', '');
  await pressBack();
  expect(screen.queryByText('Where do you want to search?')).toBeNull();
});

it('stands without a list of towns', async () => {
  await open('c2', json({}));
  // Without `cities` no name can be found for "c2", so the button falls back to its general
  // wording.
  expect(screen.getByTestId('shopping-area')).toHaveTextContent('Chosen town');
});

it('still offers the automatic area when the towns can’t be loaded', async () => {
  const onChange = await open('c2', () => new Response('{}', { status: 500 }));
  expect(screen.getByTestId('shopping-area')).toHaveTextContent('Chosen town');
  // No answer means no `home_city_id`, so the customer's own town can't be offered.
  expect(named('My town')).toBeDisabled();
  named('Try again');
  expect(screen.queryByText('No matching town. Try another name.')).toBeNull();
  await press(named('Automatic area'));
  expect(onChange).toHaveBeenCalledWith(undefined);
});

it('tells that its towns are open, until it goes itself', async () => {
  const onChoosing = jest.fn();
  await open('c2', json(towns(2)), onChoosing);
  expect(onChoosing.mock.calls).toEqual([[true]]);
  // Unmounting runs the cleanup of the effect, which reports `false` although nobody closed the
  // list.
  screen.unmount();
  expect(onChoosing.mock.calls).toEqual([[true], [false]]);
});

// An empty label gives no sentence even when `expanded` is true.
it('says in words where a search looks and where orders go', () => {
  expect([
    searchAreaLabel({ label: 'Kampala', expanded: true }),
    searchAreaLabel({ label: 'Kampala', expanded: false }),
    searchAreaLabel({ label: '', expanded: true }),
    shoppingLocationLabel({ active: { saved_location_id: 'p1', label: 'Home' }, basis: 'SAVED_LOCATION' }),
    shoppingLocationLabel({ active: null, basis: 'WARD' }),
    shoppingLocationLabel(null),
  ]).toEqual([
    'Search expanded to Kampala. Delivery options are checked at checkout.',
    'Search area: Kampala. Delivery options are checked at checkout.',
    undefined,
    'Deliver to: Home',
    'Your area',
    'Choose place',
  ]);
});

it('forgets what was found for the old place, in every marketplace', async () => {
  // Nothing observes these entries, so an infinite `gcTime` makes sure that only the reset can
  // empty them.
  const queries = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
  // "cart" is the counterexample: it isn't among the location-sensitive keys and must keep its
  // data.
  const keys = [['search', 'rice'], ['explore', 'market', 'rice'], ['restaurants', '', '', ''], ['cart']];
  for (const key of keys) queries.setQueryData(key, 'old');
  await refreshLocationDiscovery(queries);
  expect(keys.map((key) => queries.getQueryData(key))).toEqual([undefined, undefined, undefined, 'old']);
});

// The parts section is expected to read two lists for one search, so both are counted.
it.each([
  ['Used', {}, ['GET /consumer/c2c/listings']],
  ['AssetMarket', { vertical: 'MOTORS' }, ['GET /consumer/assets/search']],
  [
    'AssetMarket',
    { vertical: 'MOTORS', motorSection: 'parts' },
    ['GET /consumer/listings', 'GET /consumer/c2c/listings'],
  ],
] as const)('looks again in the new town: %s %j', async (route, params, lists) => {
  const { calls, queries } = await openScreen(route, { ...params, q: 'tyre', cityId: 'NEARBY' }, {});
  const asked = () => lists.map((list) => calls(list).length);
  expect(asked()).toEqual(lists.map(() => 1));
  // `resetQueries` also refetches the queries in use, so each list must be asked exactly once
  // more.
  await act(() => refreshLocationDiscovery(queries));
  expect(asked()).toEqual(lists.map(() => 2));
});
