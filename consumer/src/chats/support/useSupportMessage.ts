import { ApiError } from '@marevo/ui/client';
import type { RecordQuery } from '@marevo/ui/writes';
import type { SupportConversationRecord } from '../../api/calls/support';
import { serverMessage } from '../../api/serverMessage';
import { useNextMessage } from '../useNextMessage';

type Conversation = Pick<SupportConversationRecord, 'messages'>;

interface SupportTalk {
  query: RecordQuery<Conversation>;
  send: (text: string) => Promise<unknown>;
  messageOf?: (failure: unknown) => string;
}

/** The message that is being written to the support. */
export const useSupportMessage = (conversation: string, { messageOf = supportFailure, ...talk }: SupportTalk) =>
  useNextMessage<Conversation['messages'][number], Conversation>(conversation, {
    ...talk,
    messageOf,
    alsoChanges: [['support-cases']],
    ownWords: ({ from, body }) => from === 'you' && body,
  });

const supportFailure = (error: unknown): string =>
  error instanceof ApiError && error.status === 503
    ? 'The support assistant is unavailable. Use Help → Contact a person.'
    : serverMessage(error, 'Could not send. Your message is still in the box below; try again.');
