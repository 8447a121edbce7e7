/*
 * Runs the conversation screen against a small paged server held in memory. Tests push into the
 * `held` array to let messages arrive, and replace entries of `answers` to lose a reply or leave
 * it pending. The cases cover gaps in the history, retries after a lost reply, and when the box
 * accepts words.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import type { AssetLeadMessage, AssetLeadThread } from '../../records/assets/AssetLead';
import { noAnswer, openScreen, press, type SentCall } from '../../testing/openScreen';

const LEAD = 'GET /consumer/assets/leads/l1';
const SEND = 'POST /consumer/assets/leads/l1/messages';

/**
 * Even numbers are the reader's own messages. The number also sets the minute and the padded ID,
 * so order by time and by ID agree.
 */
const message = (number: number, changes: Partial<AssetLeadMessage> = {}): AssetLeadMessage => ({
  message_id: `m${String(number).padStart(3, '0')}`,
  body: `No. ${number}`,
  mine: number % 2 === 0,
  created_at: new Date(Date.UTC(2026, 2, 1, 8, number)).toISOString(),
  ...changes,
});

/** A server that answers with pages of three of these messages. */
const serve =
  (held: AssetLeadMessage[], more: Partial<AssetLeadThread> = {}) =>
  ({ query }: SentCall): AssetLeadThread => {
    const before = new URLSearchParams(query).get('before');
    // The cursor is the index at which the page ends. With five messages, the first call gives 3
    // to 5 and cursor "2"; `before=2` then gives 1 and 2 and a null cursor.
    const end = before === null ? held.length : Number(before);
    const start = Math.max(0, end - 3);
    const listing = { title: 'Premio', listingId: 'p1', vertical: 'MOTORS' as const, negotiable: false };
    return {
      listing,
      you_are: 'BUYER',
      messages: held.slice(start, end),
      older_cursor: start > 0 ? String(start) : null,
      ...more,
    };
  };

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
/**
 * Looks for numbers 1 to 20, so a test must not hold more than twenty.
 */
const shown = () => numbers(20).filter((number) => screen.queryByText(`No. ${number}`) !== null);

it('keeps every message, also when more is new than a page holds', async () => {
  const held = numbers(5).map((number) => message(number));
  await openScreen('AssetLead', { leadId: 'l1' }, { [LEAD]: serve(held) });
  await screen.findByText('No. 5');
  expect(shown()).toEqual([3, 4, 5]);
  await press('Earlier messages');
  expect(shown()).toEqual(numbers(5));
  // With nine held, the newest page is 7 to 9. Message 6 stands on the page before, so a refresh
  // that read one page would leave a gap.
  held.push(...[6, 7, 8, 9].map((number) => message(number)));
  await press('Refresh messages');
  expect(shown()).toEqual(numbers(9));
  // The beginning was read before the refresh, and the refresh must not bring the button back.
  expect(screen.queryByRole('button', { name: 'Earlier messages' })).toBeNull();
});

it('sends a message once, though its answer was lost', async () => {
  const held = [message(1, { warning: 'Never pay outside Marevo.' })];
  const answers: Record<string, unknown> = { [LEAD]: serve(held), [SEND]: noAnswer };
  const { calls } = await openScreen('AssetLead', { leadId: 'l1' }, answers);
  await screen.findByText('Never pay outside Marevo.');
  // The served listing is not negotiable, so this question is not offered.
  expect(screen.queryByRole('button', { name: 'Lower price?' })).toBeNull();
  const box = screen.getByLabelText('Message');
  fireEvent.changeText(box, 'Hello Ivan.');
  await press('Logbook?');
  // A chosen question goes on a new line after the draft instead of replacing it.
  expect(box).toHaveDisplayValue('Hello Ivan.\nIs the logbook available?');
  fireEvent.changeText(box, 'Is the logbook available?');
  await press('Send');
  expect(box).toHaveDisplayValue('Is the logbook available?');
  expect(screen.getByText('If the reply was lost, retry the same message without changing it.')).toBeOnTheScreen();

  // This time the message is stored and its reply is still lost. The screen has to find it in the
  // history to know that it was sent.
  answers[SEND] = ({ body }: SentCall) => {
    held.push(message(2, { body: body.message }));
    return noAnswer();
  };
  // Added spaces do not make it a new message: both requests must be equal, request ID included.
  fireEvent.changeText(box, ' Is the logbook available? ');
  await press('Send');
  expect(box).toHaveDisplayValue('');
  expect(screen.getByText('Is the logbook available?')).toBeOnTheScreen();
  const [first, second] = calls(SEND).map(({ body }) => body);
  expect(second).toEqual(first);
});

it('takes the next words while the conversation is read again on a slow line', async () => {
  const answers: Record<string, unknown> = { [LEAD]: serve([message(1)]), [SEND]: {} };
  await openScreen('AssetLead', { leadId: 'l1' }, answers);
  await screen.findByText('No. 1');
  const box = screen.getByLabelText('Message');
  fireEvent.changeText(box, 'Is it there?');
  // A read that never ends keeps the conversation loading after the send was answered; typing must
  // still work.
  answers[LEAD] = () => new Promise(() => undefined);
  await press('Send');
  fireEvent.changeText(box, 'What colour?');
  expect(box).toHaveDisplayValue('What colour?');
});

it('takes no words while a corrected message goes out, though the first one has arrived', async () => {
  const held = [message(1)];
  const answers: Record<string, unknown> = { [LEAD]: serve(held), [SEND]: noAnswer };
  const { calls } = await openScreen('AssetLead', { leadId: 'l1' }, answers);
  await screen.findByText('No. 1');
  const box = screen.getByLabelText('Message');
  fireEvent.changeText(box, 'Is it there?');
  await press('Send');
  // The first text turns up in the history while the changed one is on its way. That arrival must
  // not unlock the box.
  held.push(message(2, { body: 'Is it there?' }));
  answers[SEND] = () => new Promise(() => undefined);
  fireEvent.changeText(box, 'What colour?');
  await press('Send');
  expect(calls(SEND)).toHaveLength(2);
  // The box is locked, so this change is ignored and the text being sent stays.
  fireEvent.changeText(box, 'What colour? And');
  expect(box).toHaveDisplayValue('What colour?');
});
