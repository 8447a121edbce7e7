import { placeOfSent, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { accountKey, sessionRevision } from '../../api/clientSession';
import { refreshChats } from '../chatsQuery';
import type { MessageHistory } from '../history/messageHistory';
import { useUnsentWords } from '../useUnsentWords';

/** A text that was sent, and may not have arrived. */
interface Attempt {
  text: string;
  /** Names the message to the server, on every try. */
  id: string;
  /** The newest message at the time. */
  after: string | undefined;
}

/** The last one of each account and conversation. It lives as long as the words: a retry must be known as one. */
const attempts = new Map<string, Attempt>();

interface PersonMessage<Thread, Message> {
  history?: MessageHistory<Thread, Message>;
  readNow: () => Promise<MessageHistory<Thread, Message>>;
  newId: () => string;
  send: (text: string, id: string) => Promise<unknown>;
  textOf: (message: Message) => string;
}

/** The message being written to another person. It stays in the box until the server has it. */
export function usePersonMessage<Thread, Message extends { message_id: string; mine: boolean }>(
  conversation: string,
  { history, readNow, newId, send: post, textOf }: PersonMessage<Thread, Message>,
) {
  const queries = useQueryClient();
  const [draft, setDraft] = useUnsentWords(conversation);
  const work = useRecordWork(`${conversation}:${sessionRevision()}`);

  const send = () => {
    const text = draft.trim();
    if (text === '') return;
    const key = accountKey(conversation);
    const last = attempts.get(key);
    const newest = history?.messages.at(-1)?.message_id;
    const attempt = last?.text === text ? last : { text, id: newId(), after: newest };
    attempts.set(key, attempt);
    void work.write({
      name: 'send',
      sends: text,
      send: () => post(text, attempt.id),
      read: readNow,
      isDone: ({ messages }) =>
        placeOfSent(messages, {
          after: attempt.after,
          idOf: ({ message_id }) => message_id,
          isIt: (message) => message.mine && textOf(message) === text,
        }) >= 0,
      onDone: () => {
        attempts.delete(key);
        setDraft('');
        refreshChats(queries);
      },
    });
  };

  return { draft, setDraft, send, work };
}
