import { InlineAlert } from '@marevo/ui';
import type { ActionFailure } from './useAgentAction';

/** Says beside a button that its action failed, and why. */
export function FailureOf({ action, failure }: { action: string; failure?: ActionFailure }) {
  return failure?.action === action && <InlineAlert tone="alert">{failure.text}</InlineAlert>;
}
