import { SessionChangedError } from '@marevo/ui';
import { waitingWrites } from '@marevo/ui/client';
import { captureSessionGuard } from '../../api/clientSession';

/**
 * For a write that waits for an earlier answer. It goes out with `send` or, since it could not go out later, when the
 * session ends; never for the customer who is served next.
 */
export function waitingWrite<Answer>(write: () => Promise<Answer>) {
  const isSameSession = captureSessionGuard();
  let answer: Promise<Answer> | undefined;
  const start = () => {
    answer ??= isSameSession()
      ? write()
      : Promise.reject(new SessionChangedError('Account changed. Open the page again.'));
    return answer;
  };
  const startEarly = () => void start().catch(() => undefined);
  const giveUp = () => void waitingWrites.delete(startEarly);
  waitingWrites.add(startEarly);
  return {
    send: (): Promise<Answer> => {
      giveUp();
      return start();
    },
    giveUp,
  };
}
