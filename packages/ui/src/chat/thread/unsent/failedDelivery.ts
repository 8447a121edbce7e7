import { errorMessage } from '../../../network/errorMessage';
import { NetworkUnavailableError } from '../../../network/networkErrors';
import { isDefiniteRefusal } from '../../../writes/answers/isDefiniteRefusal';
import { isPermanentSendFailure } from '../../isPermanentSendFailure';
import { messagingPolicyError } from '../../policy/messagingRefusal';
import type { Delivery } from './outgoingMessage';

/** What a failed call means for its message. A message whose answer was lost is sent again by itself, but only once. */
export function failedDelivery(error: unknown, isRepeated = false): Delivery {
  const refusal = messagingPolicyError(error);
  const reason = reasonOf(error, refusal?.message);
  if (!refusal && !isPermanentSendFailure(error)) {
    return { state: 'failed', reason, lost: !isRepeated && !isDefiniteRefusal(error) };
  }
  return { state: 'refused', reason, editable: refusal?.reason === 'MESSAGE_NOT_SENT' };
}

function reasonOf(error: unknown, refused?: string): string {
  const { body } = (error ?? {}) as { body?: { error_code?: unknown } | null };
  if (body?.error_code === 'CHAT_PHOTO_SCAN_UNAVAILABLE') return 'Photo check unavailable. Try again later.';
  // The user need not check whether the message has arrived: sending it again under its id settles that.
  if (error instanceof NetworkUnavailableError) return 'No connection';
  return refused || errorMessage(error, 'Message not sent. Try again.');
}
