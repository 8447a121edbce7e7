/*
 * Checks when a query that is enabled through `useWhileShown` reads again. Page holds the query,
 * Cover hides it, and the mock `read` stands for the server, so its call count and the text on
 * screen show what happened. The tests switch between the two screens, invalidate the query and
 * change the connection state.
 */
import { setOnline, ThemedText } from '@marevo/ui';
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { useWhileShown } from './useWhileShown';

const Stack = createNativeStackNavigator<{ Page: undefined; Cover: undefined }>();
const container = createNavigationContainerRef<{ Page: undefined; Cover: undefined }>();
/**
 * With 'always' the query library doesn't hold a read back while offline, and without retries one
 * failure is one call.
 */
const queries = new QueryClient({ defaultOptions: { queries: { retry: false, networkMode: 'always' } } });
const read = jest.fn<Promise<string>, []>();

function Page() {
  // Within the minute of `staleTime`, coming back alone causes no second read.
  const { data } = useQuery({ queryKey: ['page'], queryFn: read, staleTime: 60_000, enabled: useWhileShown() });
  return <ThemedText>{data ?? 'Nothing yet'}</ThemedText>;
}

const open = () =>
  render(
    <QueryClientProvider client={queries}>
      <NavigationContainer ref={container}>
        <Stack.Navigator>
          <Stack.Screen name="Page" component={Page} />
          <Stack.Screen name="Cover">{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </QueryClientProvider>,
  );

beforeEach(() => {
  // The client and the mock are shared by the tests, so data and call counts must not carry over.
  queries.clear();
  read.mockReset().mockResolvedValue('Old');
});
// The connection state outlives a test, so it is set back.
afterEach(() => act(() => setOnline(true)));

it('reads what was changed elsewhere when the user is back, and not before', async () => {
  open();
  await screen.findByText('Old');
  await act(async () => container.navigate('Cover'));
  await act(async () => container.goBack());
  expect(read).toHaveBeenCalledTimes(1);

  await act(async () => container.navigate('Cover'));
  read.mockResolvedValue('New');
  // Marks the data as stale, but the covered page must not read yet: the count stays at 1.
  await act(() => queries.invalidateQueries());
  expect(read).toHaveBeenCalledTimes(1);
  act(() => container.goBack());
  // The old text stays on screen while the new one is read.
  screen.getByText('Old');
  await screen.findByText('New');
});

it('looks what became of a lost answer, which is taken for a lost connection', async () => {
  open();
  await screen.findByText('Old');
  act(() => setOnline(false));
  read.mockResolvedValue('New');
  // The page is in front and already has data, so this read has to go out although the connection
  // counts as lost.
  act(() => void queries.invalidateQueries());
  await screen.findByText('New');
});

it('tries the first read without a connection, and again with one', async () => {
  setOnline(false);
  read.mockRejectedValue(new Error('No connection.'));
  open();
  await act(async () => undefined);
  expect(read).toHaveBeenCalledTimes(1);
  read.mockResolvedValue('New');
  // Nothing is invalidated here: the return of the connection alone must start the second read.
  act(() => setOnline(true));
  await screen.findByText('New');
});
