import { placeOfSent, type RecordQuery, type RecordWrite } from '@marevo/ui/writes';
import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { useCustomerForm } from '../shared/useCustomerForm';
import { useCustomerWrites } from '../shared/useCustomerWrites';
import { refreshChats } from './chatsQuery';

interface NextMessage<Message, Conversation>
  extends Pick<RecordWrite<Conversation, unknown>, 'newKey' | 'failureText' | 'messageOf'> {
  /** Reads the conversation. */
  query: RecordQuery<Conversation>;
  alsoChanges?: readonly QueryKey[];
  /** The key names the message to the server, on every try. */
  send: (text: string, key: string) => Promise<unknown>;
  /** The words of a message that the writer has sent; false for all others. */
  ownWords: (message: Message) => string | false;
}

/** The next message in a conversation. It stays in the box until the server has it, and outlives its screen. */
export function useNextMessage<Message extends { message_id: string }, Conversation extends { messages: Message[] }>(
  conversation: string,
  { query, alsoChanges, send: post, ownWords, ...more }: NextMessage<Message, Conversation>,
) {
  const queries = useQueryClient();
  const form = useCustomerForm(`message ${conversation}`, NO_WORDS);
  const work = useCustomerWrites({ record: conversation, query, alsoChanges });

  const send = () => {
    const text = form.values.text.trim();
    if (text === '') return;
    const after = query.data?.messages.at(-1)?.message_id;
    void work.write({
      ...more,
      name: 'send',
      sends: text,
      form,
      send: ({ key }) => post(text, key),
      isDone: ({ messages }) =>
        placeOfSent(messages, {
          after,
          idOf: ({ message_id }) => message_id,
          isIt: (message) => (ownWords(message) || '').trim() === text,
        }) >= 0,
      onDone: () => refreshChats(queries),
    });
  };

  return {
    draft: form.values.text,
    setDraft: (text: string) => form.change({ text }),
    send,
    work,
    /** False as soon as the server has the message, so that the next one can be written. */
    isSending: work.running === 'send' && !work.isDone('send'),
  };
}

export const NO_WORDS = { text: '' };
