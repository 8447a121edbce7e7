import { AnswerAlert, countOf, IntoView, ThemedText } from '@marevo/ui';
import type { ListingFormView } from '../form/useListingForm';

const KEPT =
  'Unsaved changes and photos are kept on this screen. Retry here to recover the same draft; after closing the screen, check My items first.';

/** How far the action on its way is, and what the last one has come to. */
export function WorkOutcome({ view: { work, form } }: { view: ListingFormView }) {
  const { error, done } = work.outcome;
  if (work.running === 'send' || work.running === 'save') {
    const left = form.photos.length;
    return (
      // What has arrived changes the page above it.
      <IntoView key={`${form.listingId} ${left}`}>
        <Working>{left > 0 && ` ${countOf(left, 'photo')} still to send`}</Working>
      </IntoView>
    );
  }
  if (work.busy) return <Working />;
  if (!error && !done) return null;
  return error ? (
    <AnswerAlert tone="alert">{`${error} ${KEPT}`}</AnswerAlert>
  ) : (
    <AnswerAlert tone="success">{done}</AnswerAlert>
  );
}

const Working = ({ children }: { children?: string | false }) => (
  <ThemedText tone="muted">{`Working…${children || ''}`}</ThemedText>
);
