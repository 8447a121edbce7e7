import { InlineAlert, IntoView } from '@marevo/ui';
import type { OpenOrder } from './useBusinessOrder';

interface StepOutcomeProps {
  open: OpenOrder;
  /** What is said once a step is done, by its name. */
  done: Record<string, string | undefined>;
  tone?: 'info' | 'success';
}

/** What became of the last step, where it was taken. */
export function StepOutcome({ open, done, tone = 'success' }: StepOutcomeProps) {
  const names = Object.keys(done);
  const failure = names.map((name) => open.failureOf(name)).find(Boolean);
  const notice = names.map((name) => open.isDone(name) && done[name]).find(Boolean);
  if (!failure && !notice) return null;
  return (
    <IntoView>
      <InlineAlert tone={failure ? 'alert' : tone}>{failure || notice}</InlineAlert>
    </IntoView>
  );
}
