import { cipher, secureStore } from '@marevo/device';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { RequestTimeoutError } from '../../network/networkErrors';
import { setOnline } from '../../network/networkMonitor';
import { openChatJournal } from '../../offline/journal/openChatJournal';
import { createNativeOfflineSealer } from '../../offline/sealer/createNativeOfflineSealer';
import { memoryStorage } from '../../offline/storage/memoryStorage';
import { configureOfflineStorage } from '../../offline/storage/offlineStorage';
import type { ChatInboxEntry } from '../chatInboxEntry';
import type { HumanChatApi } from '../humanChatApi';
import { makeHumanChatApi } from '../makeHumanChatApi';
import { findLeftMessagesIn, useUnsentChat, useWaitingChat } from '../thread/unsent/useUnsentChat';
import { ChatInbox } from './ChatInbox';
import type { ChatInboxProps } from './chatInboxProps';

const entry = (title: string, more: Partial<ChatInboxEntry> = {}) =>
  ({
    id: title,
    source: 'CHAT',
    kind: 'SUPPORT',
    title,
    last_activity_at: null,
    unread_count: 0,
    ...more,
  }) as ChatInboxEntry;

const answer = (status: number) => Object.assign(new Error('Sorry.'), { status });

const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={new QueryClient()}>{children}</QueryClientProvider>
);

const inbox = jest.fn<Promise<ChatInboxEntry[]>, Parameters<HumanChatApi['inbox']>>();
const startSupport = jest.fn<Promise<{ thread_id: string }>, [string, string]>();
const onOpen = jest.fn();

const pass = (ms = 1) => act(() => jest.advanceTimersByTimeAsync(ms));
const tap = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await pass();
};

async function show(props: Partial<ChatInboxProps> = {}) {
  const api = { ...makeHumanChatApi(async () => null, '/agents/commerce'), inbox, startSupport, ...props.api };
  render(
    <QueryClientProvider client={new QueryClient()}>
      <ChatInbox
        queryKey={['inbox']}
        kinds={['SUPPORT']}
        supportTopics={[
          { label: 'Order problem', icon: 'package' },
          { label: 'Money problem', icon: 'wallet' },
        ]}
        onOpen={onOpen}
        {...props}
        api={api}
      />
    </QueryClientProvider>,
  );
  await pass(300);
  return api;
}

beforeEach(() => {
  jest.useFakeTimers();
  for (const call of [startSupport, onOpen]) call.mockReset();
  inbox.mockReset().mockResolvedValue([entry('Ruth')]);
});

it('lets own words take the place of a topic that was tapped, and not of those typed before', async () => {
  await show();
  await tap('Marevo Support');
  await tap('Money problem');
  const field = screen.getByLabelText('Topic or other problem');
  fireEvent(field, 'focus');
  expect(field.props.selection).toEqual({ start: 0, end: 'Money problem'.length });
  fireEvent.changeText(field, 'Payout failed');
  fireEvent(field, 'blur');
  fireEvent(field, 'focus');
  expect([field.props.value, field.props.selection]).toEqual(['Payout failed', undefined]);
});

it('starts a support chat under one request id until its outcome is known', async () => {
  startSupport.mockRejectedValueOnce(new RequestTimeoutError(true)).mockRejectedValueOnce(answer(422));
  startSupport.mockResolvedValueOnce({ thread_id: 't1' });
  await show();
  await tap('Marevo Support');
  await tap('Order problem');
  await tap('Start chat');
  screen.getByText('No answer from Marevo in time. Check your connection and try again.');
  screen.getByText('Retry this same request to avoid creating a second case.');
  expect(screen.queryByText('Money problem')).toBeNull();
  await tap('Retry chat');

  // The server has refused the retry, so the user can choose another topic.
  await tap('Money problem');
  await tap('Start chat');
  expect(startSupport.mock.calls.map(([topic]) => topic)).toEqual(['Order problem', 'Order problem', 'Money problem']);
  const [first, second, third] = startSupport.mock.calls.map(([, id]) => id);
  expect(second).toBe(first);
  expect(third).not.toBe(first);
  expect(onOpen.mock.calls).toEqual([['t1']]);
  expect(screen.queryByText('Start chat')).toBeNull();
});

it('says that a start failed although its question was closed meanwhile', async () => {
  startSupport.mockImplementationOnce(async () => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    throw answer(503);
  });
  await show();
  await tap('Marevo Support');
  await tap('Order problem');
  await tap('Start chat');
  fireEvent.press(screen.getByLabelText('Close'));
  await tap('Back');
  await pass(500);
  screen.getByText('Sorry.');
  await tap('Marevo Support');
  screen.getByText('Retry chat');
});

it('keeps its rows when a reading fails, and reads every 30 seconds', async () => {
  await show();
  inbox.mockRejectedValueOnce(answer(503));
  await pass(30_000);
  screen.getByText('Could not refresh messages.');
  screen.getByText('Ruth');
  await pass(30_000);
  expect(screen.queryByText('Could not refresh messages.')).toBeNull();
  expect(inbox).toHaveBeenCalledTimes(3);
});

it('reads on by pages, and then stays as it is until a fresh reading is asked for', async () => {
  const inboxPage = jest.fn(async ({ after }: { after?: string }) =>
    after ? { entries: [entry('Second')] } : { entries: [entry('First')], next_cursor: 'c1' },
  );
  await show({ simple: true, api: { inboxPage } as unknown as HumanChatApi });
  await tap('More chats');
  expect(screen.getAllByText(/^(First|Second)$/)).toHaveLength(2);
  expect(screen.queryByText('More chats')).toBeNull();
  await pass(60_000);
  expect(inboxPage).toHaveBeenCalledTimes(2);
  await tap('Refresh chats');
  expect(inboxPage.mock.calls.map(([{ after }]) => after)).toEqual([undefined, 'c1', undefined, 'c1']);
  await tap('New');
  expect(inboxPage).toHaveBeenLastCalledWith(expect.objectContaining({ unread: true, after: undefined }));
  screen.getByText('No new chats');
});

it.each([
  ['of an agent', ['SUPPORT', 'AGENT'], 'Use the contact buttons above for help.'],
  ['with shops', ['MERCHANT'], /^Chats about an order, .* start from that order\. Use the contact buttons/],
] as const)('says how chats start in an empty inbox %s', async (_, kinds, text) => {
  inbox.mockResolvedValue([]);
  await show({ kinds });
  screen.getByText(text);
});

/** Leaves a message on the device, as an earlier run of the app does. */
async function leaveMessage(threadId: string) {
  const storage = memoryStorage();
  const sealer = createNativeOfflineSealer('offline_key', secureStore, cipher);
  configureOfflineStorage({ storage, app: 'test', scope: () => 'grace', exactAccountScope: true, sealer });
  const message = { cid: 'm1', body: 'I am at the gate', createdAt: '', failed: false, photos: [], previews: [] };
  await openChatJournal(threadId).enqueue(message);
}

it('finds a message that waits in a chat which no list draws', async () => {
  await leaveMessage('Ruth');
  const api = {} as HumanChatApi;
  const { result } = renderHook(() => useWaitingChat(api));
  await act(() => findLeftMessagesIn(api, ['Okello', 'Ruth']));
  await pass();
  expect(result.current).toBe('Ruth');
});

it('marks a chat whose message did not go out, until it does', async () => {
  await leaveMessage('Ruth');
  inbox.mockResolvedValue([entry('Ruth'), entry('Okello')]);
  const send = jest.fn(async () => undefined);
  const api = await show({ api: { send } as unknown as HumanChatApi });
  screen.getByText('Not sent yet');
  screen.getByRole('button', { name: /Ruth.*, not sent yet$/ });
  inbox.mockResolvedValue([]);
  fireEvent.press(screen.getByRole('tab', { name: 'Support' }));
  await pass(300);
  expect(screen.queryByText('Ruth')).toBeNull();
  await tap('Open chat');
  expect(onOpen).toHaveBeenCalledWith('Ruth');
  const list = screen;

  const { result } = renderHook(() => useUnsentChat(api, 'Ruth'), { wrapper });
  await pass();
  const yes = () => true;
  await act(() => result.current.replay(async () => true, yes));
  expect(send).toHaveBeenCalledTimes(1);
  expect(list.queryByText(/not sent yet/i)).toBeNull();
});

it('asks again about a message whose answer was lost after its chat was left', async () => {
  setOnline(true);
  const send = jest.fn(async (..._: string[]) => undefined);
  send.mockRejectedValueOnce(new RequestTimeoutError(true));
  const api = await show({ api: { send } as unknown as HumanChatApi });
  const list = screen;
  const { result, unmount } = renderHook(() => useUnsentChat(api, 'Ruth'), { wrapper });
  await pass();
  act(() => result.current.type('I am at the gate'));
  void result.current.send({ photosAllowed: false });
  unmount();
  await pass();
  list.getByText('Not sent yet');
  await pass(30_000);
  expect(list.queryByText('Not sent yet')).toBeNull();
  expect(send.mock.calls.map(([, text]) => text)).toEqual(Array(2).fill('I am at the gate'));
});
