import { AnswerAlert } from '@marevo/ui';
import type { Draft } from './useDraft';
import type { DraftPart } from './useDraftWrites';

/** Says what went wrong where it was tapped. It stands until the next action, also when the order has changed since. */
export function DraftFailure({ draft, part }: { draft: Draft; part: DraftPart }) {
  const text = draft.failureOf(part);
  return text && <AnswerAlert tone="alert">{text}</AnswerAlert>;
}
