import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from '../controls/text/Text';
import { ApiError } from '../network/ApiError';
import { QueryState } from './QueryState';

const loadOrders = jest.fn<Promise<string[]>, []>();

function Orders() {
  const orders = useQuery({ queryKey: ['orders'], queryFn: loadOrders, retry: false });
  return (
    <QueryState query={orders} empty={{ title: 'No orders yet' }} errorTitle="Couldn't load orders" testID="orders">
      {(list) => <Text>{list.join(', ')}</Text>}
    </QueryState>
  );
}

let client: QueryClient;
const open = () =>
  render(
    <QueryClientProvider client={client}>
      <Orders />
    </QueryClientProvider>,
  );

beforeEach(() => {
  client = new QueryClient({ defaultOptions: { queries: { gcTime: Number.POSITIVE_INFINITY } } });
});

it('follows a query from a failed first load to its content, which a failed refresh leaves on screen', async () => {
  loadOrders.mockRejectedValueOnce(new TypeError('Network request failed'));
  open();
  expect(screen.getByRole('progressbar', { name: 'Loading', busy: true })).toBeOnTheScreen();

  expect(await screen.findByText("Couldn't load orders")).toBeOnTheScreen();
  expect(screen.getByTestId('orders-error')).toBeOnTheScreen();
  expect(screen.getByText('Something went wrong. Check your connection and try again.')).toBeOnTheScreen();

  loadOrders.mockResolvedValueOnce(['Rice', 'Beans']);
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('Rice, Beans')).toBeOnTheScreen();

  loadOrders.mockRejectedValueOnce(new Error('The server is busy.'));
  await client.refetchQueries();
  expect(await screen.findByText("Couldn't refresh — showing saved information")).toBeOnTheScreen();
  expect(screen.getByText('The server is busy.')).toBeOnTheScreen();
  expect(screen.getByText('Rice, Beans')).toBeOnTheScreen();

  loadOrders.mockResolvedValueOnce([]);
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  expect(await screen.findByText('No orders yet')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText(/Couldn't refresh/)).toBeNull());
});

it('offers to choose the area without which the server shows nothing', async () => {
  loadOrders.mockRejectedValueOnce(new ApiError(409, 'No area.', { name: 'AreaSelectionRequiredError' }));
  open();
  expect(await screen.findByText('No area chosen yet')).toBeOnTheScreen();
  expect(screen.queryByText("Couldn't load orders")).toBeNull();

  loadOrders.mockResolvedValueOnce(['Rice']);
  fireEvent.press(screen.getByRole('button', { name: 'Choose area' }));
  expect(await screen.findByText('Rice')).toBeOnTheScreen();
});
