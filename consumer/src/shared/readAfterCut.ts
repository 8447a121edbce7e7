import { SessionChangedError, serverNow } from '@marevo/ui';
import { captureSessionGuard } from '../api/clientSession';

/** How long the server's reads may lag behind a write whose connection broke. */
const BEHIND_MS = 5000;

/**
 * Reads what became of a write whose connection broke (`cutOffSince`). If an early answer is still as before the write,
 * it may lag behind, so it is read once more.
 */
export async function readAfterCut<Answer>(
  cutOffSince: number | undefined,
  read: () => Promise<Answer>,
  isAsBefore: (answer: Answer) => boolean,
): Promise<Answer> {
  const isSameSession = captureSessionGuard();
  const answer = await read();
  const isEarly = cutOffSince !== undefined && serverNow() - cutOffSince < BEHIND_MS;
  if (!isEarly || !isAsBefore(answer)) return answer;
  await new Promise((resolve) => setTimeout(resolve, BEHIND_MS));
  if (!isSameSession()) throw new SessionChangedError();
  return read();
}
