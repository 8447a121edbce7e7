import { AnswerAlert, ThemedText } from '@marevo/ui';
import type { ListingWork } from './useListingWork';

const KEPT =
  'Unsaved changes and photos are kept on this screen. Retry here to recover the same draft; after closing the screen, check My items first.';

/** What the last action has come to. */
export function WorkOutcome({ work: { busy, outcome } }: { work: ListingWork }) {
  const { error, done } = outcome;
  if (busy) return <ThemedText tone="muted">Working…</ThemedText>;
  if (!error && !done) return null;
  return error ? (
    <AnswerAlert tone="alert">{`${error} ${KEPT}`}</AnswerAlert>
  ) : (
    <AnswerAlert tone="success">{done}</AnswerAlert>
  );
}
