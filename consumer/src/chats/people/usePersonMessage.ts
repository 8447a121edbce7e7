import { useChatDraft } from '@marevo/ui';
import { perOwner, placeOfSent, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { type ClientSession, currentSession, sessionRevision } from '../../api/clientSession';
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

/** The last one of a conversation. It outlives the screen: a retry must be known as one. */
const attempts = perOwner((_: ClientSession, _conversation) => ({ last: undefined as Attempt | undefined }));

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
  const [draft, setDraft] = useChatDraft(conversation);
  const work = useRecordWork(`${conversation}:${sessionRevision()}`);

  const send = () => {
    const text = draft.trim();
    if (text === '') return;
    const held = attempts(currentSession(), conversation);
    const newest = history?.messages.at(-1)?.message_id;
    const attempt = held.last?.text === text ? held.last : { text, id: newId(), after: newest };
    held.last = attempt;
    void work.write({
      name: 'send',
      send: () => post(text, attempt.id),
      read: readNow,
      isDone: ({ messages }) =>
        placeOfSent(messages, {
          after: attempt.after,
          idOf: ({ message_id }) => message_id,
          isIt: (message) => message.mine && textOf(message) === text,
        }) >= 0,
      isAsSeen: () => true,
      onDone: () => {
        held.last = undefined;
        setDraft('');
        refreshChats(queries);
      },
    });
  };

  return { draft, setDraft, send, work };
}
