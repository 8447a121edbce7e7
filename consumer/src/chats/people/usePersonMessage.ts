import { placeOfSent, useRecordWork, withoutRecord } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { accountKey } from '../../api/clientSession';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { refreshChats } from '../chatsQuery';
import type { MessageHistory } from '../history/messageHistory';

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
  /** What `useMessageHistory` answers. */
  chat: {
    data?: MessageHistory<Thread, Message>;
    dataUpdatedAt: number;
    readNow: () => Promise<MessageHistory<Thread, Message>>;
  };
  newId: () => string;
  send: (text: string, id: string) => Promise<unknown>;
  textOf: (message: Message) => string;
}

/** The message being written to another person. It stays in the box until the server has it. */
export function usePersonMessage<Thread, Message extends { message_id: string; mine: boolean }>(
  conversation: string,
  { chat, newId, send: post, textOf }: PersonMessage<Thread, Message>,
) {
  const queries = useQueryClient();
  const key = accountKey(conversation);
  const form = useCustomerForm(`message ${conversation}`, { text: '' });
  const work = useRecordWork(key, chat);

  const send = () => {
    const text = form.values.text.trim();
    if (text === '') return;
    const last = attempts.get(key);
    const newest = chat.data?.messages.at(-1)?.message_id;
    const attempt = last?.text === text ? last : { text, id: newId(), after: newest };
    attempts.set(key, attempt);
    void work.write({
      name: 'send',
      sends: text,
      form,
      send: () => withoutRecord(post(text, attempt.id)),
      read: chat.readNow,
      isDone: ({ messages }) =>
        placeOfSent(messages, {
          after: attempt.after,
          idOf: ({ message_id }) => message_id,
          isIt: (message) => message.mine && textOf(message) === text,
        }) >= 0,
      onDone: () => {
        if (attempts.get(key) === attempt) attempts.delete(key);
        refreshChats(queries);
      },
    });
  };

  return { draft: form.values.text, setDraft: (text: string) => form.change({ text }), send, work };
}
