import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from '../../controls/text/Text';
import { setOnline } from '../../network/networkMonitor';
import { enqueueOfflineAction, loadOfflineQueue, setOfflineQueueSession } from '../../offline/queue/offlineQueue';
import { registerOfflineReplayHandler } from '../../offline/queue/replayHandlers';
import { LoadFailureBanner, setLoadFailureClient } from './LoadFailureBanner';
import { OfflineBanner, offlineStatusText } from './OfflineBanner';

const MORNING = new Date(2026, 2, 1, 9, 5).getTime();

it.each([
  [true, null, 0, undefined],
  [true, null, 1, 'Sending 1 saved message…'],
  [true, null, 2, 'Sending 2 saved messages…'],
  [false, null, 0, "You're offline. Payments, deliveries and confirmations need a connection."],
  [
    false,
    MORNING,
    1,
    "You're offline. Showing saved data from 09:05. Payments, deliveries and confirmations need a connection. 1 message will send when you're back online.",
  ],
])('online %s, data kept at %s, %d waiting: %s', (online, servedFromCacheAt, pending, text) => {
  expect(offlineStatusText({ online, servedFromCacheAt }, pending)).toBe(text);
});

it('offers to send a refused action again or to discard it', async () => {
  const send = jest.fn(async () => {
    throw new Error('Chat closed');
  });
  registerOfflineReplayHandler('SEND_CHAT_DRAFT', send);
  registerOfflineReplayHandler('MARK_READ', send);
  setOfflineQueueSession('grace');
  await loadOfflineQueue();
  render(<OfflineBanner />);
  expect(screen.queryByTestId('offline-banner')).not.toBeOnTheScreen();

  await act(async () => {
    await enqueueOfflineAction({ kind: 'SEND_CHAT_DRAFT', draftId: 'd1', text: 'Rice?', context: null });
    await enqueueOfflineAction({ kind: 'MARK_READ', conversationId: 'c1' });
  });
  expect(await screen.findByText('A saved change did not sync: Chat closed')).toBeOnTheScreen();
  expect(screen.getByText('"Rice?" was not sent: Chat closed')).toBeOnTheScreen();
  expect(screen.queryByText(/Sending/)).not.toBeOnTheScreen();

  const [retry] = screen.getAllByRole('button', { name: 'Retry' });
  if (retry) fireEvent.press(retry);
  await waitFor(() => expect(send).toHaveBeenCalledTimes(3));
  for (const discard of await screen.findAllByRole('button', { name: 'Discard' })) fireEvent.press(discard);
  await waitFor(() => expect(screen.queryByTestId('offline-banner')).not.toBeOnTheScreen());
});

const read = jest.fn<Promise<string>, []>();

function Stock() {
  const { data } = useQuery({ queryKey: ['stock'], queryFn: read });
  return <Text>{data}</Text>;
}

describe('reads that failed', () => {
  const httpError = (status: number) => Object.assign(new Error('No'), { status });

  async function open(client = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: Infinity } } })) {
    setLoadFailureClient(client);
    const view = render(
      <QueryClientProvider client={client}>
        <LoadFailureBanner />
        <Stock />
      </QueryClientProvider>,
    );
    await waitFor(() => expect(client.isFetching()).toBe(0));
    await act(async () => undefined);
    return view;
  }

  it.each([
    ['without an answer', new TypeError('Network request failed'), true],
    ['with 503', httpError(503), true],
    ['with 404', httpError(404), false],
  ])('%s', async (_, error, isShown) => {
    read.mockRejectedValueOnce(error);
    await open();
    expect(screen.queryByTestId('load-failure-banner') !== null).toBe(isShown);
  });

  it('are read again on demand, and are no matter while offline', async () => {
    read.mockRejectedValueOnce(httpError(503));
    await open();
    act(() => setOnline(false));
    expect(screen.queryByTestId('load-failure-banner')).not.toBeOnTheScreen();
    act(() => setOnline(true));

    let fail: ((error: Error) => void) | undefined;
    read.mockImplementationOnce(() => new Promise((_, reject) => (fail = reject)));
    fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
    expect(await screen.findByRole('button', { name: 'Try again', busy: true })).toBeOnTheScreen();
    await act(async () => fail?.(httpError(503)));
    expect(await screen.findByRole('button', { name: 'Try again', busy: false })).toBeOnTheScreen();

    read.mockResolvedValueOnce('Rice');
    fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
    await waitFor(() => expect(screen.queryByTestId('load-failure-banner')).not.toBeOnTheScreen());
  });
});
