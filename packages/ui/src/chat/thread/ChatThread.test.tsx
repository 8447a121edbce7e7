import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { setOnline } from '../../network/networkMonitor';
import * as dates from '../conversation/deviceDateText';
import type { HumanChatApi } from '../humanChatApi';
import type { HumanChatMessage, HumanChatThread } from '../humanChatThread';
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
  onBack.mockReset();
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

it('promises nothing offline where the phone keeps nothing', async () => {
  const note = 'Your message is still here. Send it when you are connected.';
  await openThread();
  act(() => setOnline(false));
  expect(screen.queryByText(/storage|save|still here/i)).toBeNull();
  fireEvent.changeText(screen.getByLabelText('Message'), 'Is it ready?');
  fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await pass(1);
  screen.getByText(note);
  expect(screen.getByLabelText('Message')).toHaveProp('value', 'Is it ready?');
  act(() => setOnline(true));
  await pass(1);
  expect(screen.queryByText(note)).toBeNull();
});

it('leaves what was typed to be read when the chat closes', async () => {
  await openThread();
  fireEvent.changeText(screen.getByLabelText('Message'), 'Is the order ready?');
  api.thread.mockResolvedValue({ ...THREAD, access: 'READ_ONLY', access_note: 'This case is closed.' });
  await pass(15_000);
  screen.getByText('This case is closed.');
  expect(screen.getByText('Is the order ready?')).toHaveProp('selectable', true);
});

describe('a message whose answer was lost', () => {
  const lost = new Error('No connection');
  const arrived = { message_id: '2', body: 'Is it ready?', created_at: '2026-03-01T08:01:00Z', mine: true, status: '' };
  const shows = { ...THREAD, messages: [...THREAD.messages, arrived] } as HumanChatThread;
  const sentIds = () => api.send.mock.calls.map(([, , cid]) => cid);

  const write = async () => {
    await openThread();
    fireEvent.changeText(screen.getByLabelText('Message'), 'Is it ready?');
    fireEvent.press(screen.getByRole('button', { name: 'Send' }));
    await pass(1);
  };

  it('counts as sent once the thread shows it', async () => {
    api.send.mockImplementationOnce(async () => {
      api.thread.mockResolvedValue(shows);
      throw lost;
    });
    await write();
    expect(screen.getAllByText('Is it ready?')).toHaveLength(1);
    expect(screen.queryByText('Not sent')).toBeNull();
    await pass(15_000);
    expect(sentIds()).toHaveLength(1);
  });

  it('goes out again under its id where the thread lacks it', async () => {
    api.send.mockRejectedValueOnce(lost);
    await write();
    expect(screen.queryByText('Not sent')).toBeNull();
    expect(sentIds()).toEqual(Array(2).fill(sentIds()[0]));
  });

  it('never stands there twice when the thread can be read again', async () => {
    api.send.mockImplementationOnce(async () => {
      api.thread.mockRejectedValueOnce(lost);
      throw lost;
    });
    await write();
    screen.getByText('Not sent');
    screen.getByRole('button', { name: 'Retry' });
    api.thread.mockResolvedValue(shows);
    await pass(15_000);
    expect(screen.getAllByText('Is it ready?')).toHaveLength(1);
    expect(screen.queryByText('Not sent')).toBeNull();
    expect(sentIds()).toHaveLength(1);
  });
});

it('keeps a refused message in its place, below all that came while it waited', async () => {
  const messages = [...THREAD.messages];
  const say = (body: string, mine = false) =>
    messages.push({ message_id: body, body, created_at: new Date().toISOString(), mine } as HumanChatMessage);
  api.thread.mockImplementation(async () => ({ ...THREAD, messages: [...messages] }));
  api.send.mockImplementation(async (_, body) => {
    await new Promise((resolve) => setTimeout(resolve, 2000));
    if (body.includes('0772')) throw answer(422);
    say(body, true);
  });
  await openThread();
  for (const text of ['Call 0772 123 456', 'Are you there?']) {
    fireEvent.changeText(screen.getByLabelText('Message'), text);
    fireEvent.press(screen.getByRole('button', { name: 'Send' }));
    await pass(1000);
    if (text.startsWith('Call')) say('One moment');
    await pass(2000);
  }
  say('Yes');
  await pass(15_000);
  const shown = screen.getAllByText(/^(One|Call|Are|Yes)/).map(({ props }) => props.children);
  expect(shown.reverse()).toEqual(['One moment', 'Call 0772 123 456', 'Are you there?', 'Yes']);
});

it('lets go of a message that may have arrived, but asks first, and can then be deleted', async () => {
  await openThread();
  const tap = async (name: string) => {
    fireEvent.press(screen.getAllByRole('button', { name }).at(-1));
    await pass(1);
  };
  api.send.mockRejectedValue(answer(503));
  fireEvent.changeText(screen.getByLabelText('Message'), 'Is it ready?');
  await tap('Send');
  await tap('Delete this chat for me only');
  screen.getByText('Finish or review your unsent messages before deleting this chat.');

  await tap('Remove');
  screen.getByText(/It may have arrived/);
  screen.getByText('Is it ready?');
  await tap('Remove');
  expect(screen.queryByText('Is it ready?')).toBeNull();
  expect(screen.queryByText(/^Finish or review/)).toBeNull();
  await tap('Delete this chat for me only');
  await tap('Delete for me');
  expect(onBack).toHaveBeenCalledTimes(1);
});

it('leaves what did not go out to be read and removed in a chat that answers no more', async () => {
  const first = await openThread();
  api.send.mockRejectedValue(answer(503));
  fireEvent.changeText(screen.getByLabelText('Message'), 'Is it ready?');
  fireEvent.press(screen.getByRole('button', { name: 'Send' }));
  await pass(1);
  fireEvent.changeText(screen.getByLabelText('Message'), 'Hello?');
  first.unmount();

  let refuse = (_: Error) => {};
  api.thread.mockImplementation(() => new Promise((_, reject) => (refuse = reject)));
  await openThread();
  // While the chat may still open, the user is not asked to give up a message.
  expect(screen.queryByText('Is it ready?')).toBeNull();
  refuse(answer(404));
  // The refusal stays on screen while the app reads the chat again by itself.
  await pass(15_001);
  expect(api.thread).toHaveBeenCalledTimes(4);
  screen.getByText('Conversation unavailable');
  for (const words of ['Is it ready?', 'Hello?']) expect(screen.getByText(words)).toHaveProp('selectable', true);
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Remove' }));
  fireEvent.press(screen.getAllByRole('button', { name: 'Remove' }).at(-1));
  await pass(1);
  expect(screen.queryByText('Is it ready?')).toBeNull();
});

it('leaves the user where they are when a deletion ends after they have gone', async () => {
  api.remove = jest.fn(() => new Promise((resolve) => setTimeout(resolve, 3000)));
  const view = await openThread();
  fireEvent.press(screen.getByRole('button', { name: 'Delete this chat for me only' }));
  fireEvent.press(screen.getByRole('button', { name: 'Delete for me' }));
  view.unmount();
  await pass(3000);
  expect(onBack).not.toHaveBeenCalled();
});

it('closes with the back button of the phone', async () => {
  await openThread();
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(onBack).toHaveBeenCalledTimes(1);
});
