import { AnswerAlert } from '@marevo/ui';
import type { useBusinessWrites } from './useBusinessWrites';

interface StepOutcomeProps {
  work: Pick<ReturnType<typeof useBusinessWrites>, 'failureOf' | 'isDone'>;
  /** What the user is told once a change is done, by the name of the change. */
  done: Record<string, string | undefined>;
  /** For a step that may leave something to do. */
  tone?: 'warning';
}

/** What became of the last change, where it was made. */
export function StepOutcome({ work, done, tone }: StepOutcomeProps) {
  const names = Object.keys(done);
  const failure = names.map((name) => work.failureOf(name)).find(Boolean);
  const notice = names.map((name) => work.isDone(name) && done[name]).find(Boolean);
  if (!failure && !notice) return null;
  return <AnswerAlert tone={failure ? 'alert' : tone}>{failure || notice}</AnswerAlert>;
}
