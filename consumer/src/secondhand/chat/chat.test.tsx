/*
 * Runs the chat screen through its buttons and texts, against a table of answers keyed by method
 * and path. A test opens the screen, then changes the `answers` object to play what the server
 * says next, and checks both the page and the recorded calls. Sends and blocks are followed by
 * another read of the chat, so many answers change the chat at the same time.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { UsedChatThread } from '../../api/calls/usedChat';
import { type Answers, noAnswer, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

/**
 * The thread id 't?1' holds a question mark on purpose: paths must carry it encoded as t%3F1,
 * while request bodies keep it as it is.
 */
const CHAT = 'GET /consumer/c2c/chats/t%3F1';
const SEND = 'POST /consumer/c2c/chats/t%3F1/messages';
const BLOCK = 'POST /consumer/c2c/blocks';
const UNBLOCK = 'DELETE /consumer/c2c/blocks/t%3F1';
const REPORT = 'POST /consumer/c2c/reports';

/**
 * The category makes this a motor part, which brings the ready questions, and the state gives the
 * buyer the item button.
 */
const PART = {
  listing_id: 'p1',
  title: 'Tyre',
  price: 90_000,
  state: 'ACTIVE',
  category_id: 'tyres-tubes--car-tyres',
};

/**
 * The starting point is a buyer who may write in an empty chat. `more` replaces whole fields, so a
 * changed listing has to spread PART itself.
 */
const thread = (more: Partial<UsedChatThread> = {}): UsedChatThread => ({
  you_are: 'BUYER',
  other_party: { name: 'Ronald Kizza' },
  listing: PART,
  can_send: true,
  messages: [],
  ...more,
});

/**
 * Returns the same `answers` object that the screen was opened with, so a later change to it
 * counts for the next call.
 */
async function open(more: Partial<UsedChatThread> = {}) {
  const answers: Answers = { [CHAT]: thread(more) };
  const opened = await openScreen('C2cChat', { threadId: 't?1' }, answers, { assisted: false });
  await settle();
  return { answers, ...opened };
}

/**
 * These give null for something absent, which lets a test expect that it is gone. The getBy
 * queries throw instead and serve as checks on their own.
 */
const button = (name: string) => screen.queryByRole('button', { name });
const box = () => screen.queryByLabelText('Message');

// The connection state lives outside the rendered screen, so the offline test would otherwise
// leave it off for the next one.
afterEach(() => act(() => setOnline(true)));

it('sends a ready question, and a second try under the same id', async () => {
  const { answers, calls, container } = await open();
  screen.getByText('Ask about this item');
  answers[SEND] = refusal(503, 'Marevo is busy.');
  await press('Will it fit?');
  await press('Send');
  screen.getByText('Marevo is busy.');
  // Answers the send and puts the message into the chat in one go, so the next read finds it.
  answers[SEND] = ({ body }: SentCall) => {
    answers[CHAT] = thread({ messages: [{ message_id: 'm1', text: body.text, mine: true }] });
    return { message_id: 'm1' };
  };
  await press('Send');
  screen.getByLabelText('You: Can you help me check if this is the right part?');
  expect(box()).toHaveDisplayValue('');
  // Comparing the rest with [first] proves two things: there was exactly one more call, and it had
  // the same text and the same id.
  const [first, ...others] = calls(SEND).map(({ body }) => body);
  expect(first).toEqual({
    text: 'Can you help me check if this is the right part?',
    clientMessageId: expect.stringMatching(/^\d{13}-[0-9a-z]+-[0-9a-z]+-attempt$/),
  });
  expect(others).toEqual([first]);
  await press('View item');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'UsedListing', params: { listingId: 'p1' } });
});

it('keeps what is typed after a lost answer, when the first words turn out to have arrived', async () => {
  const { answers, calls } = await open();
  // Both the answer to the send and the read after it fail, so the page cannot tell whether the
  // words arrived.
  answers[SEND] = () => {
    answers[CHAT] = refusal(503, 'Marevo is busy.');
    return noAnswer();
  };
  fireEvent.changeText(screen.getByLabelText('Message'), 'Is it there?');
  await press('Send');
  screen.getByText(/may have gone through/);
  fireEvent.changeText(screen.getByLabelText('Message'), 'What is the size?');
  // The next read shows the first words as the person's own, which settles the lost send while the
  // box already holds other words.
  answers[CHAT] = thread({ messages: [{ message_id: 'm1', text: 'Is it there?', mine: true }] });
  act(() => setOnline(true));
  await settle();
  await press('Try again');
  expect(box()).toHaveDisplayValue('What is the size?');
  screen.getByText('Your first try went through. What you changed since was not sent.');
  answers[SEND] = {};
  await press('Send');
  expect(box()).toHaveDisplayValue('');
  // Two calls in all: the first words did not go out again, and the new ones went after a press of
  // their own.
  expect(calls(SEND).map(({ body }) => body.text)).toEqual(['Is it there?', 'What is the size?']);
});

it('empties the box also for somebody who left and came back while the message was on its way', async () => {
  const { answers, container } = await open();
  // The promise hands its `resolve` to `arrive` when the send starts, so the test decides when the
  // answer comes.
  let arrive = (_: object) => {};
  answers[SEND] = () => new Promise((resolve) => (arrive = resolve));
  await press('Will it fit?');
  await press('Send');
  await act(async () => container.goBack());
  await act(async () => container.navigate('C2cChat', { threadId: 't?1' }));
  await settle();
  // The screen was left and opened anew, yet it knows of the running send. That state must outlast
  // the screen that started it.
  expect(button('Send')).toBeDisabled();
  await act(async () => arrive({ message_id: 'm1' }));
  await settle();
  expect(box()).toHaveDisplayValue('');
});

// `item` tells whether the item button shows, and `choice` names one ready text. Without a
// `choice`, the heading above such texts must be absent too. The sold part shows that the two are
// independent: no button, but still questions.
it.each<[string, Partial<UsedChatThread>, { item: boolean; choice?: string }]>([
  ['a seller', { you_are: 'SELLER' }, { item: false, choice: 'Check the numbers' }],
  [
    'the buyer of a part that was sold',
    { listing: { ...PART, state: 'SOLD' } },
    { item: false, choice: 'Any faults?' },
  ],
  ['the buyer of a sofa', { listing: { ...PART, category_id: 'furniture--sofas' } }, { item: true }],
])('offers %s what helps them', async (_, more, { item, choice }) => {
  await open(more);
  expect(button('View item') !== null).toBe(item);
  expect(screen.queryAllByText(/^Choose a /)).toHaveLength(choice ? 1 : 0);
  if (choice) expect(button(choice)).toBeEnabled();
});

it('blocks the other person after a question, and lets them write again', async () => {
  const { answers, calls } = await open();
  answers[BLOCK] = () => {
    answers[CHAT] = thread({ can_send: false, blocked_by_you: true });
    return null;
  };
  await press('More options');
  await press('Block this person');
  // The first press just asks; nothing may be sent before the confirmation.
  expect(calls(BLOCK)).toEqual([]);
  await press('Yes, block');
  expect(calls(BLOCK)[0]?.body).toEqual({ threadId: 't?1' });
  screen.getByText('You blocked this person.');
  expect(box()).toBeNull();

  // The read after the unblock fails, so the page stays on what `onDone` wrote: not blocked, but
  // not yet allowed to write.
  answers[UNBLOCK] = () => {
    answers[CHAT] = refusal(503, 'Marevo is busy.');
    return {};
  };
  await press('Unblock this person');
  // The page says this until it knows whether the other person allows messages.
  screen.getByText('Messages are unavailable in this chat.');
  answers[CHAT] = thread();
  await press('Try again');
  expect(box()).not.toBeNull();
});

it('reports the other person once', async () => {
  const { answers, calls } = await open();
  answers[REPORT] = null;
  await press('More options');
  await press('Report this person');
  await press('Asked to pay outside Marevo');
  // The person is the buyer here, so the report is about the seller, and the thread id stands for
  // the subject.
  expect(calls(REPORT).map(({ body }) => body)).toEqual([
    { subjectType: 'SELLER', subjectId: 't?1', reason: 'OFF_PLATFORM' },
  ]);
  screen.getByText('Report sent to Marevo.');
  expect(button('Report this person')).toBeNull();
});

// The ready text 'Part number?' puts a longer question into the box, and that draft has to survive
// the loss of the connection.
it('keeps the conversation and what is typed without a connection', async () => {
  await open({ messages: [{ message_id: 'm1', text: 'Is it there?', mine: false }] });
  await press('Part number?');
  await act(async () => setOnline(false));
  screen.getByText('You are offline. Connect to send a message.');
  screen.getByLabelText('Ronald Kizza: Is it there?');
  expect(box()).toHaveDisplayValue('What number or markings are on this part?');
  expect(button('Send')).toBeDisabled();
});
