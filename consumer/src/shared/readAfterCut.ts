import { SessionChangedError, serverNow } from '@marevo/ui';
import { captureSessionGuard } from '../api/clientSession';

/** So long after something was sent whose connection broke, reads may still be as they were before it. */
const BEHIND_MS = 5000;

/**
 * Reads what became of something whose connection broke after it was sent (`cutOffSince`). An early answer that `isAsBefore`
 * may be a moment behind: then it is read once more.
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
