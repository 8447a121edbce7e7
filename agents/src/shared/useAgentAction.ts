import { errorMessage } from '@marevo/ui';
import { useIsMounted, useOneAction } from '@marevo/ui/writes';
import { useState } from 'react';
import { bearerToken } from '../session/bearerToken';

export interface ActionFailure {
  action: string;
  text: string;
}

/**
 * Server work that the agent starts in one view: one action at a time. An answer counts only while the view is open
 * and the same agent is signed in.
 */
export function useAgentAction() {
  const { running, busy, run } = useOneAction();
  const isMounted = useIsMounted();
  const [failure, setFailure] = useState<ActionFailure>();

  const act = <Answer>(
    action: string,
    work: (isWanted: () => boolean) => Promise<Answer>,
    apply: (answer: Answer) => void,
  ) => {
    const token = bearerToken();
    const isWanted = () => isMounted() && bearerToken() === token;
    void run(action, async () => {
      setFailure(undefined);
      const finish = await work(isWanted).then(
        (answer) => () => apply(answer),
        (error: unknown) => () => setFailure({ action, text: errorMessage(error) }),
      );
      if (isWanted()) finish();
    });
  };

  /** The tapped button spins; the others wait. */
  const buttonState = (action: string) => ({ loading: running === action, disabled: busy && running !== action });

  return { running, busy, failure, act, buttonState };
}
