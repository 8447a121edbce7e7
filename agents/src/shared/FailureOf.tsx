import { AnswerAlert } from '@marevo/ui';
import type { ActionFailure } from './useAgentAction';

/** Says beside a button that its action failed, and why. */
export function FailureOf({ action, failure }: { action: string; failure?: ActionFailure }) {
  return failure?.action === action && <AnswerAlert tone="alert">{failure.text}</AnswerAlert>;
}
