import { AnswerAlert, countOf, IntoView, ThemedText } from '@marevo/ui';
import type { ListingFormView } from '../form/useListingForm';
import { SENT_TO_CHECK } from './saveListing';

const WORKING = 'Working…';

const KEPT =
  'Unsaved changes and photos are kept on this screen. Retry here to recover the same draft; after closing the screen, check My items first.';

/** Only a save makes the draft that `KEPT` speaks of. */
const isSave = (action?: string) => action === 'send' || action === 'save';

/** How far the action on its way is, and what the last one has come to. */
export function WorkOutcome({ view: { work, form, isSent } }: { view: ListingFormView }) {
  const { of, error, done } = work.outcome;
  if (isSave(work.running)) {
    const left = form.photos.length;
    return (
      // Each photo that arrives changes the page above this line, which then comes into view again.
      <IntoView key={`${form.listingId} ${left}`}>
        <ThemedText tone="muted">
          {left > 0 ? `${WORKING} ${countOf(left, 'photo')} still to send` : WORKING}
        </ThemedText>
      </IntoView>
    );
  }
  if (work.busy) return <ThemedText tone="muted">{WORKING}</ThemedText>;
  // What was sent is said at the top of the page, for as long as it shows that item.
  if (!error && (!done || isSent)) return null;
  return error ? (
    <AnswerAlert tone="alert">{isSave(of) ? `${error} ${KEPT}` : error}</AnswerAlert>
  ) : (
    <AnswerAlert tone="success" title={done === SENT_TO_CHECK ? 'Sent to Marevo' : undefined}>
      {done}
    </AnswerAlert>
  );
}
