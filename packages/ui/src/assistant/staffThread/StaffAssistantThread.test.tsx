import { cipher, secureStore } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Keyboard } from 'react-native';
import type { AssistantApi, AssistantMessage, AssistantQuestion } from '../../chat/assistantApi';
import { NetworkUnavailableError } from '../../network/networkErrors';
import { setOnline } from '../../network/networkMonitor';
import { openChatJournal } from '../../offline/journal/openChatJournal';
import { createNativeOfflineSealer } from '../../offline/sealer/createNativeOfflineSealer';
import { memoryStorage } from '../../offline/storage/memoryStorage';
import { configureOfflineStorage } from '../../offline/storage/offlineStorage';
import { StaffAssistantThread } from './StaffAssistantThread';

type Props = Partial<ComponentProps<typeof StaffAssistantThread>>;

const refusal = (status: number) => Object.assign(new Error(`Refused with ${status}`), { status });

/** A server with one conversation. `turn` decides what becomes of each question. */
function startServer(said: string[] = []) {
  const messages: AssistantMessage[] = [];
  const say = (text: string) =>
    messages.push({
      message_id: `m${messages.length + 1}`,
      direction: messages.length % 2 ? 'OUTBOUND' : 'INBOUND',
      text,
      created_at: `2026-03-01T08:00:0${messages.length}Z`,
    });
  said.forEach(say);
  const answer = (question: AssistantQuestion) => {
    say(question.text);
    say(`Answer to ${question.text}`);
    return { conversation_id: 'c1', text: `Answer to ${question.text}` };
  };
  const turn = jest.fn(async (question: AssistantQuestion) => answer(question));
  const api: AssistantApi = {
    turn,
    messages: jest.fn(async () => ({ label: 'Food', messages: [...messages] })),
    threads: async () => {
      const entry = { conversation_id: 'c1', label: 'Food', preview: '', unread_count: 0 };
      return messages.length ? [{ ...entry, last_message_at: '' }] : [];
    },
    markRead: jest.fn(async () => undefined),
  };
  return { api, turn, answer, say, asked: () => messages.filter(({ direction }) => direction === 'INBOUND') };
}

const settle = () => act(() => jest.advanceTimersByTimeAsync(100));

async function open(api: AssistantApi, props: Props = {}) {
  render(
    <QueryClientProvider client={new QueryClient()}>
      <StaffAssistantThread api={api} {...props} />
    </QueryClientProvider>,
  );
  await settle();
}

const box = () => screen.getByLabelText('Ask Marevo AI');
const isOpenForTyping = () => box().props.editable as boolean;
const tap = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};
const ask = async (text: string) => {
  fireEvent.changeText(box(), text);
  await tap('Send');
};

beforeEach(() => {
  jest.useFakeTimers();
  resetDevice();
});

it('asks, shows the answer and marks it read', async () => {
  const { api, turn } = startServer();
  await open(api);
  screen.getByText('What do you need help with?');
  await ask('  Eggs? ');
  expect(turn).toHaveBeenCalledWith({ text: 'Eggs?', clientRequestId: expect.stringMatching(/^ai-\d+-\w+-\w+$/) });
  expect(screen.getAllByText(/Eggs\?/)).toHaveLength(2);
  screen.getByRole('header', { name: 'Food' });
  expect(api.markRead).toHaveBeenLastCalledWith('c1', '2026-03-01T08:00:01Z');
  expect(box().props.value).toBe('');

  await ask('Milk?');
  expect(turn).toHaveBeenLastCalledWith(expect.objectContaining({ text: 'Milk?', conversationId: 'c1' }));
});

it('takes words while the conversation is still read, and sends none of them', async () => {
  const { api, turn } = startServer(['Eggs?', 'No eggs']);
  let finish: () => void = () => undefined;
  const read = jest.mocked(api.messages).getMockImplementation();
  jest.mocked(api.messages).mockImplementationOnce(async (...asked) => {
    await new Promise<void>((resolve) => {
      finish = resolve;
    });
    return (read as typeof api.messages)(...asked);
  });
  await open(api);
  expect(isOpenForTyping()).toBe(true);
  await ask('Milk?');
  expect([turn.mock.calls.length, box().props.value]).toEqual([0, 'Milk?']);
  finish();
  await settle();
  await tap('Send');
  expect(turn).toHaveBeenCalledWith(expect.objectContaining({ text: 'Milk?', conversationId: 'c1' }));
});

it.each([
  ['work done, answer lost', true],
  ['nothing arrived', false],
])('one question on the server after a retry: %s', async (_, arrives) => {
  const { api, turn, answer, asked } = startServer(['Eggs?', 'No eggs']);
  await open(api);
  turn.mockImplementationOnce(async (question) => {
    if (arrives) answer(question);
    throw new NetworkUnavailableError();
  });
  await ask('Eggs?');
  screen.getByText('Connection lost. Check your chat history before retrying.');
  expect(isOpenForTyping()).toBe(false);
  await tap('Retry');
  screen.getByText('Answer to Eggs?');
  expect(isOpenForTyping()).toBe(true);
  expect(asked()).toHaveLength(2);
  const ids = new Set(turn.mock.calls.map(([question]) => question.clientRequestId));
  expect([turn.mock.calls.length, ids.size]).toEqual([arrives ? 1 : 2, 1]);
});

it('does not ask again while the server still works on the answer', async () => {
  const { api, turn, say } = startServer();
  await open(api);
  turn.mockImplementationOnce(async ({ text }) => {
    say(text);
    throw refusal(503);
  });
  await ask('Eggs?');
  await tap('Retry');
  expect(turn).toHaveBeenCalledTimes(1);
  screen.getByText('Marevo has your question. Refresh the conversation to see the answer.');
  say('Twelve');
  await tap('Refresh conversation');
  screen.getByText('Twelve');
  expect(isOpenForTyping()).toBe(true);
});

it('a refused question goes back into the composer', async () => {
  const { api, turn } = startServer();
  await open(api);
  turn.mockRejectedValueOnce(refusal(422));
  await ask('Sing');
  screen.getByText('Refused with 422');
  expect(box().props).toMatchObject({ value: 'Sing', editable: true });
});

it('shows an answer whose conversation can not be read', async () => {
  const { api } = startServer();
  await open(api);
  jest.mocked(api.messages).mockRejectedValueOnce(refusal(500));
  await ask('Eggs?');
  screen.getByText('Answer to Eggs?');
  expect(isOpenForTyping()).toBe(false);
  await tap('Refresh conversation');
  expect(screen.getAllByText('Answer to Eggs?')).toHaveLength(1);
  expect(isOpenForTyping()).toBe(true);
});

describe('a screen that closes', () => {
  it('keeps the draft, and the question that is on its way', async () => {
    const { api, turn, answer } = startServer();
    let finish: (() => void) | undefined;
    turn.mockImplementationOnce(async (question) => {
      await new Promise<void>((resolve) => {
        finish = resolve;
      });
      return answer(question);
    });
    await open(api);
    await ask('Eggs?');
    fireEvent.changeText(box(), 'Milk?');
    screen.unmount();
    await open(api);
    screen.getByText('Eggs?');
    screen.getByText('Marevo is thinking…');
    expect(box().props.value).toBe('Milk?');

    screen.unmount();
    finish?.();
    await settle();
    expect(api.markRead).not.toHaveBeenCalled();
    await open(api);
    screen.getByText('Answer to Eggs?');
    expect(screen.queryByText('Marevo is thinking…')).toBeNull();
  });

  it('keeps what was typed, whether the conversation is opened by its id or as the general one', async () => {
    const { api } = startServer(['Eggs?', 'No eggs']);
    const ways = [{}, { conversationId: 'c1' }, {}, { conversationId: 'c1' }];
    for (const [visit, way] of ways.entries()) {
      await open(api, way);
      expect(box().props.value).toBe('Milk?'.slice(0, visit));
      fireEvent.changeText(box(), 'Milk?'.slice(0, visit + 1));
      screen.unmount();
    }

    const other = { ...api };
    await open(other, { conversationId: 'c1' });
    fireEvent.changeText(box(), 'Milk?');
    screen.unmount();
    await open(other);
    expect(box().props.value).toBe('Milk?');
  });

  it('gives back a question that never arrived', async () => {
    const { api, turn } = startServer();
    await open(api);
    turn.mockRejectedValueOnce(refusal(500));
    await ask('Eggs?');
    screen.unmount();
    await open(api);
    expect(box().props).toMatchObject({ value: 'Eggs?', editable: true });
  });
});

describe('with a journal on the device', () => {
  let account: string | null;

  beforeEach(() => {
    account = 'agent-1';
    const sealer = createNativeOfflineSealer('offline_key', secureStore, cipher);
    const scope = () => account;
    configureOfflineStorage({ storage: memoryStorage(), app: 'test', scope, exactAccountScope: true, sealer });
  });

  /** The app starts anew: nothing in memory is left. */
  const restart = async (api: AssistantApi) => {
    screen.unmount();
    const fresh = { ...api };
    await open(fresh);
    return fresh;
  };
  const withJournal = (api: AssistantApi): AssistantApi => ({ ...api, recoveryScope: 'agent-1' });

  it('offers an open question again after a restart, under the same id', async () => {
    const { api, turn, asked } = startServer();
    await open(withJournal(api));
    turn.mockRejectedValueOnce(refusal(503));
    await ask('Eggs?');
    const again = await restart(withJournal(api));
    expect(isOpenForTyping()).toBe(false);
    await tap('Retry');
    expect(turn.mock.calls[1]).toEqual(turn.mock.calls[0]);
    expect(asked()).toHaveLength(1);
    await restart(again);
    expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
  });

  it('forgets a refused question', async () => {
    const { api, turn } = startServer();
    await open(withJournal(api));
    turn.mockRejectedValueOnce(refusal(400));
    await ask('Sing');
    await restart(withJournal(api));
    expect(box().props).toMatchObject({ value: '', editable: true });
    await ask('Eggs?');
    screen.getByText('Answer to Eggs?');
  });

  it('sends nothing that could not be saved, and nothing for another account', async () => {
    const { api, turn } = startServer();
    await open(withJournal(api));
    const other = { body: '{}', createdAt: '', failed: false, photos: [], previews: [] };
    await openChatJournal('ai-request:agent-1:general').enqueue({ cid: 'other', ...other });
    await ask('Eggs?');
    screen.getByText('Could not save the AI request. Free storage and retry.');

    screen.unmount();
    await open({ ...withJournal(api), recoveryScope: 'elsewhere' });
    account = 'agent-2';
    await ask('Eggs?');
    screen.getByText('Session changed. Open Chat again.');
    expect(turn).not.toHaveBeenCalled();
  });
});

it('reads older pages once, and keeps them when an answer comes', async () => {
  const { api } = startServer();
  const message = (id: number): AssistantMessage => ({
    message_id: `m${id}`,
    direction: 'OUTBOUND',
    text: `Text ${id}`,
    created_at: '',
  });
  const page = (from: number, to: number, next_cursor: string | null = null) => ({
    label: 'Food',
    messages: Array.from({ length: to - from + 1 }, (_, index) => message(from + index)),
    next_cursor,
  });
  const messagePage = jest
    .fn()
    .mockResolvedValueOnce(page(3, 5, 'older'))
    .mockResolvedValueOnce(page(1, 3))
    .mockResolvedValueOnce(page(5, 7, 'between'));
  await open({ ...api, messagePage }, { conversationId: 'c1' });
  await tap('Earlier messages');
  expect(messagePage).toHaveBeenLastCalledWith('c1', 'older');
  expect(screen.queryByRole('button', { name: 'Earlier messages' })).toBeNull();
  await ask('Eggs?');
  expect(screen.getAllByText(/^Text/).map(({ props }) => props.children)).toEqual(
    [7, 6, 5, 4, 3, 2, 1].map((id) => `Text ${id}`),
  );
  expect(api.markRead).not.toHaveBeenCalled();
});

it('answers questions about the app lock itself, and leaves the room of its settings to the next answer', async () => {
  const { api, turn } = startServer();
  await open(api);
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  await ask('How do I set a PIN?');
  expect(closeKeyboard).toHaveBeenCalledTimes(1);
  screen.getByText(/^Choose how the app is locked/);
  screen.getByText(/^App lock/);
  await ask('4821');
  expect(closeKeyboard).toHaveBeenCalledTimes(2);
  expect(turn).not.toHaveBeenCalled();
  await ask('Eggs?');
  expect(screen.queryByText(/^App lock/)).toBeNull();
});

it('says why a conversation does not open, and starts a new one on request', async () => {
  const { api, turn } = startServer(['Eggs?', 'No eggs']);
  const threads = jest.fn(api.threads).mockRejectedValueOnce(new Error('Busy'));
  await open({ ...api, threads }, { newChat: true });
  screen.getByText('Busy');
  expect(isOpenForTyping()).toBe(false);
  await tap('Try loading chat again');
  screen.getByText('No eggs');
  await tap('New chat');
  await ask('Milk?');
  expect(turn.mock.calls[0]?.[0]).toMatchObject({ text: 'Milk?', newConversation: true });
  expect(turn.mock.calls[0]?.[0]).not.toHaveProperty('conversationId');
});

it('opens by itself what could not be read without a connection, and keeps what was typed', async () => {
  const { api } = startServer(['Eggs?', 'No eggs']);
  const threads = jest.fn(api.threads).mockRejectedValueOnce(new NetworkUnavailableError());
  setOnline(false);
  const opening = open({ ...api, threads });
  fireEvent.changeText(box(), 'Milk?');
  await opening;
  expect(isOpenForTyping()).toBe(false);
  act(() => setOnline(true));
  await settle();
  screen.getByText('No eggs');
  expect(box().props.value).toBe('Milk?');
});

it('shows why a chosen action failed', async () => {
  const { api } = startServer();
  const proposals = [{ kind: 'endpoint', action: 'cancel', label: 'Cancel the order' }];
  const messages = [{ message_id: 'm1', direction: 'OUTBOUND', text: 'Shall I?', proposals, created_at: '' }];
  jest.mocked(api.messages).mockResolvedValue({ label: 'Food', messages });
  const onProposal = jest.fn().mockRejectedValue(new Error('Paid already'));
  await open(api, { conversationId: 'c1', confirmActions: true, onProposal });
  await tap('Cancel the order');
  expect(onProposal).not.toHaveBeenCalled();
  await tap('Confirm');
  expect(onProposal).toHaveBeenCalledWith(proposals[0]);
  screen.getByText('Paid already');
});
