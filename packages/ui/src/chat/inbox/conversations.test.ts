import type { AssistantThreadEntry } from '../assistantApi';
import type { ChatInboxEntry } from '../chatInboxEntry';
import { conversationsOf } from './conversations';

const person = (id: string, time: string | null, more: Partial<ChatInboxEntry> = {}) =>
  ({ id, source: 'CHAT', last_activity_at: time, unread_count: 0, ...more }) as ChatInboxEntry;
const ai = (id: string, time: string, unread_count = 0) =>
  ({ conversation_id: id, last_message_at: time, unread_count }) as AssistantThreadEntry;

const keys = (held: Partial<Parameters<typeof conversationsOf>[0]>) =>
  conversationsOf({ entries: [], assistantEntries: [], onlyNew: false, ...held }).map(({ key }) => key);

it('puts the newest first, whatever the way its time is written in', () => {
  const entries = [
    person('never', null),
    person('old', '2026-03-01T09:00:00+03:00'),
    person('same', '2026-03-01T08:00:00Z'),
    person('new', '2026-03-01T08:30:00.000Z'),
  ];
  const assistantEntries = [ai('same', '2026-03-01T11:00:00+03:00')];
  expect(keys({ entries, assistantEntries })).toEqual(['CHAT new', 'CHAT same', 'AI same', 'CHAT old', 'CHAT never']);
});

it('shows a conversation once, as it was read last', () => {
  const early = '2026-03-01T08:00:00Z';
  const entries = [
    person('1', early, { unread_count: 2 }),
    person('1', early, { source: 'MERCHANT_PAIR', unread_count: 1 }),
    person('1', early),
  ];
  expect(keys({ entries })).toEqual(['CHAT 1', 'MERCHANT_PAIR 1']);
  expect(keys({ entries, assistantEntries: [ai('2', early, 1), ai('3', early)], onlyNew: true })).toEqual([
    'MERCHANT_PAIR 1',
    'AI 2',
  ]);
});
