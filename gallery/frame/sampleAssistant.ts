/*
 * Plays the assistant's server with an array in memory. `turn` adds a question and its answer,
 * while `messages`, `messagePage` and `threads` read the same array. A caller's array is changed
 * in place, so it grows with each turn.
 */
import type { AssistantApi } from '@marevo/ui';

type Message = Awaited<ReturnType<AssistantApi['messages']>>['messages'][number];
type Entry = Awaited<ReturnType<AssistantApi['threads']>>[number];

const PAGE = 40;
const time = (minutesAgo: number) => new Date(Date.now() - minutesAgo * 60_000).toISOString();

export const answerSoon = <Answer>(answer: Answer, ms = 800): Promise<Answer> =>
  new Promise((resolve) => setTimeout(() => resolve(answer), ms));

/**
 * Odd ids are outbound and even ones inbound unless `more` says otherwise. The time lies `id`
 * seconds ahead of now, so 30 gives half a minute ahead, and higher ids sort as later.
 */
export const assistantMessage = (id: number, text: string, more: Partial<Message> = {}): Message => ({
  message_id: `m${id}`,
  direction: id % 2 ? 'OUTBOUND' : 'INBOUND',
  text,
  created_at: time(-id / 60),
  ...more,
});

export const assistantEntry = (id: string, more: Partial<Entry> = {}): Entry => ({
  conversation_id: id,
  label: 'General',
  context_type: null,
  preview: 'You are welcome.',
  last_message_at: time(90),
  unread_count: 0,
  ...more,
});

/** An assistant with one conversation, which is read in pages. `loseAnswer` takes the question and then fails. */
export function sampleAssistant(messages: Message[] = [], { loseAnswer = false } = {}): AssistantApi {
  const label = 'Orders of the Nakasero Market Traders Association';
  // Worked out at each call, so an empty assistant gains its conversation with the first turn.
  const entries = () => (messages.length > 0 ? [assistantEntry('c1', { label })] : []);
  return {
    turn: async ({ text }) => {
      await answerSoon(undefined, 1200);
      const answer = `I can't look that up in the gallery: "${text}".`;
      messages.push(assistantMessage(messages.length, text, { direction: 'INBOUND' }));
      messages.push(assistantMessage(messages.length, answer, { direction: 'OUTBOUND' }));
      // Thrown after both messages are stored: the caller sees a failure, yet reading the
      // conversation again finds the question and its answer.
      if (loseAnswer) throw new TypeError('Failed to fetch');
      return { conversation_id: 'c1', text: answer };
    },
    messages: () => answerSoon({ label, messages }),
    messagePage: (_, cursor) => {
      // The cursor is the index just behind the page's last message, and no cursor means the
      // newest page. Of 100 messages, the pages are 60 to 99 with cursor "60", 20 to 59 with
      // cursor "20", then 0 to 19 with null, which ends the reading.
      const end = cursor ? Number(cursor) : messages.length;
      const start = Math.max(0, end - PAGE);
      return answerSoon({ label, messages: messages.slice(start, end), next_cursor: start ? String(start) : null });
    },
    threads: async () => entries(),
    markRead: async () => undefined,
  };
}
