import { AnswerAlert } from '@marevo/ui';
import type { Draft } from './useDraft';
import type { DraftPart } from './useDraftWrites';

/** Says what went wrong where it was tapped. It stands until the next action, also when the order has changed since. */
export const DraftFailure = ({ draft: { failure }, part }: { draft: Draft; part: DraftPart }) =>
  failure?.part === part && <AnswerAlert tone="alert">{failure.text}</AnswerAlert>;
