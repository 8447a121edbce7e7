import type { AuthChallenge, AuthChallengeHandler } from '@marevo/ui';

export interface AreaPrompt {
  message: string;
  /** True when the customer has an area now: the refused call is then sent once more. */
  onDone: (chosen: boolean) => void;
}

/**
 * Puts the server's question for an area to the agent. One question stands at a time: if another call needs an area
 * meanwhile, that call takes it over, and the first one fails. Other challenges are for customers alone.
 */
export function areaQuestion(show: (prompt: AreaPrompt | null) => void) {
  let waiting: ((chosen: boolean) => void) | undefined;

  const answer = (chosen: boolean) => {
    waiting?.(chosen);
    waiting = undefined;
  };
  const onDone = (chosen: boolean) => {
    show(null);
    answer(chosen);
  };
  const ask: AuthChallengeHandler = async (challenge: AuthChallenge) => {
    if (challenge.kind !== 'AREA') return false;
    answer(false);
    return new Promise((resolve) => {
      waiting = resolve;
      show({ message: challenge.message, onDone });
    });
  };
  return { ask, drop: () => onDone(false) };
}
