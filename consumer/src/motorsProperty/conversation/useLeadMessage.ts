import { useChatDraft } from '@marevo/ui';
import { perOwner, placeOfSent, requestKey, useRecordWork } from '@marevo/ui/writes';
import { useQueryClient } from '@tanstack/react-query';
import { sendLeadMessage } from '../../api/calls/assetLeads';
import { type ClientSession, currentSession, sessionRevision } from '../../api/clientSession';
import { refreshChats } from '../../chats/chatsQuery';
import type { LeadHistory } from './leadHistory';

/** A text that was sent, and may not have arrived. */
interface Attempt {
  text: string;
  /** Names the message to the server, on every try. */
  id: string;
  /** The newest message at the time. */
  after: string | undefined;
}

/** The last one of a conversation. It outlives the screen: a retry must be known as one. */
const attempts = perOwner((_: ClientSession, _leadId) => ({ last: undefined as Attempt | undefined }));

interface LeadMessage {
  history?: LeadHistory;
  readNow: () => Promise<LeadHistory>;
}

/** The message being written about a listing. It stays in the box until the server has it. */
export function useLeadMessage(leadId: string, { history, readNow }: LeadMessage) {
  const queries = useQueryClient();
  const [draft, setDraft] = useChatDraft(`lead:${leadId}`);
  const { write, busy, failureOf } = useRecordWork(`lead:${sessionRevision()}:${leadId}`);

  const send = () => {
    const text = draft.trim();
    if (text === '') return;
    const held = attempts(currentSession(), leadId);
    const newest = history?.messages.at(-1)?.message_id;
    const attempt = held.last?.text === text ? held.last : { text, id: requestKey(), after: newest };
    held.last = attempt;
    void write({
      name: 'send',
      send: () => sendLeadMessage(leadId, { message: text, requestId: attempt.id }),
      read: readNow,
      isDone: ({ messages }) =>
        placeOfSent(messages, {
          after: attempt.after,
          idOf: ({ message_id }) => message_id,
          isIt: ({ mine, body }) => mine && body === text,
        }) >= 0,
      isAsSeen: () => true,
      onDone: () => {
        held.last = undefined;
        setDraft('');
        refreshChats(queries);
      },
    });
  };

  return { draft, setDraft, send, busy, failure: failureOf() };
}
