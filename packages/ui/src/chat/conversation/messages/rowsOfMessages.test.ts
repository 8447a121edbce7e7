import type { ChatListMessage } from './chatListMessage';
import { rowsOfMessages } from './rowsOfMessages';

const now = new Date(2026, 2, 16, 12);
const at = (day: number, hour: number, minute: number) => new Date(2026, 2, day, hour, minute).toISOString();

type Sent = [author: ChatListMessage['author'], time: string, context?: string];

/** Oldest first, in short: "(" starts a run, ")" ends one, and days stand between. */
function drawn(...sent: Sent[]): string {
  const messages = sent.map(([author, createdAt, context], id) => ({
    id: `${id}`,
    author,
    createdAt,
    context,
    body: '',
  }));
  return rowsOfMessages(messages, now)
    .reverse()
    .map((row) => ('day' in row ? row.day : `${row.tight ? '' : '('}${row.message.author}${row.continued ? '' : ')'}`))
    .join(' ');
}

it.each<[string, string, Sent[]]>([
  ['a single message', 'Today (me)', [['me', at(16, 9, 0)]]],
  [
    'messages of one side, until a pause of five minutes',
    'Today (them them them) (them)',
    [0, 2, 4, 10].map((minute) => ['them', at(16, 9, minute)]),
  ],
  ['messages without a time', '(them them) (me)', (['them', 'them', 'me'] as const).map((author) => [author, ''])],
  [
    'another side',
    'Today (them) (me) (them)',
    [
      ['them', at(16, 9, 0)],
      ['me', at(16, 9, 1)],
      ['them', at(16, 9, 2)],
    ],
  ],
  [
    'midnight',
    'Yesterday (me) Today (me)',
    [
      ['me', at(15, 23, 58)],
      ['me', at(16, 0, 1)],
    ],
  ],
  [
    'a message about an order',
    'Today (me) (me me)',
    [
      ['me', at(16, 9, 0)],
      ['me', at(16, 9, 1), 'Order 7'],
      ['me', at(16, 9, 2)],
    ],
  ],
])('groups %s', (_, rows, sent) => expect(drawn(...sent)).toBe(rows));
