import { appendChatReply, hasReplyGaps } from './appendChatReply';

const PRESENT = 'This reply is already in your message.';
const TOO_LONG = 'Your message is too long. Shorten it before adding a reply.';

it.each([
  ['to an empty message', '  ', ' On my way ', 'On my way', null],
  ['below a text', 'Hello \n', 'On my way', 'Hello\nOn my way', null],
  ['that only begins a longer line', 'On my way home', 'On my way', 'On my way home\nOn my way', null],
  ['that is there already', 'Hello\nOn my way\n', 'On my way', 'Hello\nOn my way\n', PRESENT],
  ['without a text', 'Hello ', ' \n', 'Hello ', 'This reply is empty.'],
  ['up to the limit', 'x'.repeat(1996), 'yes', `${'x'.repeat(1996)}\nyes`, null],
  ['beyond it', 'x'.repeat(1997), 'yes', 'x'.repeat(1997), TOO_LONG],
])('adds a reply %s', (_name, text, reply, result, error) => {
  expect(appendChatReply(text, reply)).toEqual({ text: result, error });
});

it.each([
  ['Order [Order Number] is ready', true],
  ['{STORE_NAME} is open', true],
  ['See [the market] and {order number}', false],
])('%j has gaps: %s', (text, gaps) => {
  expect(hasReplyGaps(text)).toBe(gaps);
});
