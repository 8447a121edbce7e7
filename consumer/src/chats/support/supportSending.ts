import { ApiError } from '@marevo/ui/client';
import { isDefiniteRefusal, placeOfSent } from '@marevo/ui/writes';
import type { SupportConversationRecord } from '../../api/calls/support';
import { serverMessage } from '../../api/serverMessage';

/** A message that was sent, but may not have arrived. */
export interface SupportAttempt {
  text: string;
  /** The newest message at the time; none in an empty conversation. */
  after: string | undefined;
}

export const hasArrived = (
  { messages }: Pick<SupportConversationRecord, 'messages'>,
  { text, after }: SupportAttempt,
): boolean =>
  placeOfSent(messages, {
    after,
    idOf: ({ message_id }) => message_id,
    isIt: ({ from, body }) => from === 'you' && body === text,
  }) >= 0;

const isUnavailable = (error: unknown) => error instanceof ApiError && error.status === 503;

/** Whether the message may have arrived in spite of the failure. */
export const mayHaveArrived = (error: unknown): boolean => !isDefiniteRefusal(error) && !isUnavailable(error);

export const supportFailure = (error: unknown): string =>
  isUnavailable(error)
    ? 'The support assistant is unavailable. Use Help → Contact a person.'
    : serverMessage(error, 'Could not send. Your message is still in the box below; try again.');
