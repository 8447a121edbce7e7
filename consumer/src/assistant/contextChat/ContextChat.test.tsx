/*
 * Tests the chat about an order through the whole screen, with server answers looked up by method
 * and path. The route holds just a conversation id, so these tests go through the lookup in the
 * thread list. The answers object is changed while a test runs, which lets the same request fail
 * first and succeed later.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, settle } from '../../testing/openScreen';

const TURN = 'POST /consumer/assistant/turn';
const THREAD = 'GET /consumer/assistant/thread';
const THREADS = 'GET /consumer/assistant/threads';

const empty = { conversation_id: 'c1', messages: [] };
const order = { conversation_id: 'c1', label: 'MRV-1', context_type: 'ORDER', context_id: 'o1' };

async function open(answers: Answers) {
  // An empty conversation by default, so that a test need only state the thread list and its
  // turns.
  answers[THREAD] = empty;
  const opened = await openScreen('ContextChat', { conversationId: 'c1' }, answers, { assisted: false });
  await settle();
  return opened;
}

it('finds out which order it is about, and asks each question once', async () => {
  let answer: (value: unknown) => void = () => undefined;
  const answers: Answers = {
    [THREADS]: [order],
    [TURN]: refusal(500, 'A hiccup.'),
    'GET /consumer/assistant/feed': {},
  };
  const { calls, container } = await open(answers);
  const box = screen.getByLabelText('Ask about this order');
  fireEvent.changeText(box, 'Where is it?');
  await press('Send');
  screen.getByText('A hiccup.');
  // A refused question stays in the box.
  expect(box).toHaveDisplayValue('Where is it?');

  // The reply is held back until the test calls answer, which leaves time to type the next
  // question while the first is under way.
  answers[TURN] = () => new Promise((resolve) => (answer = resolve));
  await press('Try again');
  fireEvent.changeText(box, 'And when');
  answer({ messages: [] });
  await settle();
  // The late reply must not clear what was typed in the meantime.
  expect(box).toHaveDisplayValue('And when');
  expect(screen.queryByText('Try again')).toBeNull();
  // Comparing whole bodies proves that there was exactly one retry and that it reused the
  // client_message_id, which marks it as the same question.
  const [first, ...others] = calls(TURN).map(({ body }) => body);
  expect(first).toEqual({
    client_message_id: expect.any(String),
    text: 'Where is it?',
    context: { type: 'ORDER', id: 'o1' },
  });
  expect(others).toEqual([first]);

  // A half-typed question about an order stays in the order's chat.
  act(() => container.navigate('Assistant'));
  await settle();
  expect(screen.getByLabelText('Message Marevo AI')).toHaveDisplayValue('');
  // The general assistant asks for its thread without a conversation id, so it doesn't pick up the
  // order's chat.
  expect(calls(THREAD).at(-1)?.query).toBe('limit=30');
});

// The first row does list the conversation, but without a context type, which counts as not found.
// The second fails the request itself. Both must offer the way to the chats.
it.each([
  ['has no such conversation', [{ ...order, context_type: null }], "We couldn't find this chat"],
  ['could not be read', refusal(500, 'A hiccup.'), "Couldn't open this chat"],
])('leads to the chats when the list %s', async (_, threads, title) => {
  const { container } = await open({ [THREADS]: threads });
  screen.getByText(title);
  await press('Open Chats');
  expect(container.getCurrentRoute()?.name).toBe('ChatHistory');
});
