import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { AssistantApi, AssistantThreadEntry } from '../../chat/assistantApi';
import { StaffChatHistory } from './StaffChatHistory';

const entry = (id: string, more: Partial<AssistantThreadEntry> = {}): AssistantThreadEntry => ({
  conversation_id: id,
  label: `Chat ${id}`,
  context_type: null,
  preview: '',
  last_message_at: '2026-03-01T08:00:00Z',
  unread_count: 0,
  ...more,
});

const calls = {
  turn: jest.fn(),
  messages: jest.fn(),
  markRead: jest.fn(),
  threads: jest.fn<Promise<AssistantThreadEntry[]>, [string?]>(),
} satisfies AssistantApi;

const settle = (ms = 0) => act(() => jest.advanceTimersByTimeAsync(ms));
const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Search chats'), text);

beforeEach(() => {
  jest.useFakeTimers();
  calls.threads.mockReset().mockResolvedValue([entry('1')]);
});

it('searches once the typing pauses, and drops what is late', async () => {
  render(<StaffChatHistory api={calls} onOpen={jest.fn()} />);
  await settle();
  screen.getByText('Marevo · Chat 1');
  calls.threads.mockImplementation(async (search) => {
    await new Promise((resolve) => setTimeout(resolve, search === 'egg' ? 500 : 10));
    return search === 'egg' ? [entry('egg')] : [];
  });
  for (const text of ['e', 'eg', 'egg']) type(text);
  expect(screen.queryByText('Marevo · Chat 1')).toBeNull();
  await settle(249);
  expect(calls.threads).toHaveBeenCalledTimes(1);
  await settle(1);
  expect(calls.threads.mock.calls).toEqual([[undefined], ['egg']]);
  type('eggs');
  await settle(1000);
  screen.getByText('No matching conversations.');
  expect(screen.queryByText(/Chat egg/)).toBeNull();
});

it('adds pages, and opens what was chosen', async () => {
  const onOpen = jest.fn();
  const newer = entry('2', { label: 'Later', context_type: 'REFUND', unread_count: 3 });
  const threadPage = jest
    .fn()
    .mockResolvedValueOnce({ entries: [entry('1'), entry('2')], next_cursor: 'more' })
    .mockRejectedValueOnce(new Error('Busy'))
    .mockResolvedValueOnce({ entries: [newer, entry('3')], next_cursor: null });
  render(<StaffChatHistory api={{ ...calls, threadPage }} onOpen={onOpen} />);
  await settle();
  const more = async () => {
    fireEvent.press(screen.getByRole('button', { name: 'More conversations' }));
    await settle();
  };
  await more();
  screen.getByText('Busy');
  await more();
  expect(threadPage).toHaveBeenLastCalledWith(undefined, 'more');
  expect(screen.queryByText('Busy')).toBeNull();
  expect(screen.queryByRole('button', { name: 'More conversations' })).toBeNull();
  const rows = screen.getAllByRole('button', { name: /Chat|Later/ });
  expect(rows.map(({ props }) => props.accessibilityLabel)).toEqual([
    'Marevo · Chat 1',
    'Later, 3 unread',
    'Marevo · Chat 3',
  ]);
  screen.getByText('Refund');
  fireEvent.press(screen.getByRole('button', { name: 'Later, 3 unread' }));
  expect(onOpen).toHaveBeenCalledWith(newer);
});

it('says that the list could not be read', async () => {
  calls.threads.mockRejectedValueOnce(new Error('Busy'));
  render(<StaffChatHistory api={calls} onOpen={jest.fn()} />);
  await settle();
  screen.getByText("Couldn't load your conversations");
  expect(screen.queryByText('No conversations yet.')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Try again' }));
  await settle();
  screen.getByText('Marevo · Chat 1');
  expect(screen.queryByText('Busy')).toBeNull();
});
