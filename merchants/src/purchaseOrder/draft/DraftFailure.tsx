import { AnswerAlert } from '@marevo/ui';
import type { Draft } from './useDraft';
import type { DraftPart } from './useDraftWrites';

/** Says what went wrong beside what was tapped. It stands until the next action, even if the order changes. */
export function DraftFailure({ draft, part }: { draft: Draft; part: DraftPart }) {
  const text = draft.failureOf(part);
  return text && <AnswerAlert tone="alert">{text}</AnswerAlert>;
}
