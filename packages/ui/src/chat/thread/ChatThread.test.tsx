import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import * as dates from '../conversation/deviceDateText';
import type { HumanChatApi } from '../humanChatApi';
import type { HumanChatThread } from '../humanChatThread';
import { makeHumanChatApi } from '../makeHumanChatApi';
import { ChatThread } from './ChatThread';

const THREAD = {
  thread_id: 't1',
  counterpart: 'Marevo Support',
  counterpart_type: 'SUPPORT',
  access: 'OPEN',
  messages: [{ message_id: '1', body: 'Hello', created_at: '2026-03-01T08:00:00Z', mine: false, status: '' }],
} as unknown as HumanChatThread;

const answer = (status: number) => Object.assign(new Error('Sorry.'), { status });

let api: jest.Mocked<HumanChatApi>;
const onBack = jest.fn();

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function openThread() {
  const queries = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  const view = render(
    <QueryClientProvider client={queries}>
      <ChatThread api={api} threadId="t1" onBack={onBack} />
    </QueryClientProvider>,
  );
  await pass(1);
  return view;
}

beforeEach(() => {
  jest.useFakeTimers();
  api = {
    ...makeHumanChatApi(async () => null, '/agents/commerce'),
    thread: jest.fn(async () => THREAD),
    read: jest.fn(async () => null),
    send: jest.fn(async () => null),
  } as unknown as jest.Mocked<HumanChatApi>;
});
afterEach(() => jest.useRealTimers());

it('keeps the messages while they can not be refreshed, until access has ended', async () => {
  await openThread();
  screen.getByText('Hello');
  api.thread.mockRejectedValue(answer(503));
  await pass(15_000);
  screen.getByText('Hello');
  screen.getByText('Could not refresh');

  api.thread.mockRejectedValue(answer(403));
  await pass(15_000);
  screen.getByText('Conversation unavailable');
  expect(screen.queryByText('Hello')).toBeNull();
  expect(api.read.mock.calls).toEqual([['t1', '2026-03-01T08:00:00Z']]);
});

it('still has what was typed after a look elsewhere, and draws no message for a letter', async () => {
  const first = await openThread();
  const times = jest.spyOn(dates, 'deviceDateText');
  fireEvent.changeText(screen.getByLabelText('Message'), 'Is the order ready?');
  expect(times).not.toHaveBeenCalled();
  first.unmount();
  await openThread();
  expect(screen.getByLabelText('Message')).toHaveProp('value', 'Is the order ready?');
});

it('closes with the back button of the phone', async () => {
  await openThread();
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(onBack).toHaveBeenCalledTimes(1);
});
