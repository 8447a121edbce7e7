/*
 * Sends one turn to the assistant and finds out whether it was answered. Typed words are first
 * offered to the offline drafts. Otherwise the turn goes to the server, and after a failure the
 * conversation itself may show that the answer exists.
 */
import { SessionChangedError } from '@marevo/ui';
import { arrivedAnyway, isOutcomeUnclear } from '@marevo/ui/writes';
import { assistantTurn } from '../../api/calls/assistant';
import { captureSessionGuard } from '../../api/clientSession';
import type { ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import { isAssistantUnavailable } from '../isAssistantUnavailable';
import { type AskedIn, saveDraftIfOffline } from './offlineDrafts';
import { isAnswered, type Turn } from './Turn';

interface Place extends AskedIn {
  /** The conversation as it is now, oldest message first. */
  readNow: () => Promise<readonly ShopAssistantMessage[]>;
}

/** Sends a turn and returns the newest messages, oldest first. Undefined if the phone keeps the words for later. */
export async function sendTurn(turn: Turn, { readNow, ...place }: Place) {
  const { id: clientMessageId, text, action, missionId } = turn;
  // Taken before the first wait, so that a change of account during it is noticed and the words
  // don't go out under the other account.
  const isSameSession = captureSessionGuard();
  // A tap has no text, so it is not kept for later.
  if (text !== undefined && (await saveDraftIfOffline(clientMessageId, text, place))) return undefined;
  if (!isSameSession()) throw new SessionChangedError('Account changed. Open the page again.');
  try {
    return (await assistantTurn({ clientMessageId, text, action, missionId, ...place })).messages;
  } catch (error) {
    const findAnswer = async () => {
      const messages = await readNow();
      return isAnswered(turn, messages) && messages;
    };
    return arrivedAnyway(error, findAnswer, (failure) => isOutcomeUnclear(failure) && !isAssistantUnavailable(failure));
  }
}
