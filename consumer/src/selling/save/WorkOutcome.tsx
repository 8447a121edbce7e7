import { InlineAlert, IntoView, ThemedText } from '@marevo/ui';
import type { ListingWork } from './useListingWork';

const KEPT =
  'Unsaved changes and photos are kept on this screen. Retry here to recover the same draft; after closing the screen, check My items first.';

/** What the last action has come to. */
export function WorkOutcome({ work: { busy, outcome } }: { work: ListingWork }) {
  const { error, done } = outcome;
  if (busy) return <ThemedText tone="muted">Working…</ThemedText>;
  if (!error && !done) return null;
  return (
    <IntoView key={error ?? done}>
      {error ? (
        <InlineAlert tone="alert">{`${error} ${KEPT}`}</InlineAlert>
      ) : (
        <InlineAlert tone="success">{done}</InlineAlert>
      )}
    </IntoView>
  );
}
