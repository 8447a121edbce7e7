/*
 * Shows a button that unfolds a warning, and sends the withdrawal only after a second press on the
 * confirmation. The request goes through the editor's run, so it shares the busy state with the
 * other work on this listing and leads to the status stage. For a listing that can't be edited
 * nothing is rendered.
 */
import { Button, InlineAlert, IntoView, Row, Stack } from '@marevo/ui';
import { useState } from 'react';
import { withdrawListing } from '../../api/calls/assetSelling';
import { ClosingButton } from '../../shared/ClosingButton';
import { LISTING_CHANGED } from './listingAnswers';
import type { ListingEditor } from './useListingEditor';

/** Takes a listing off Marevo, also one that was never finished. Asks first. */
export function RemoveListing({ editor: { id, isEditable, run, work, canSend } }: { editor: ListingEditor }) {
  // Must stand before the early return, since React needs the same hooks in the same order on
  // every render.
  const [isAsked, setAsked] = useState(false);
  if (!isEditable) return null;
  const remove = () =>
    void run({
      name: 'remove',
      sends: 'REMOVE',
      send: (seen) => withdrawListing(id, seen),
      // Only the state WITHDRAWN counts as removed; a listing in another state is not taken as
      // done.
      isDone: ({ listing }) => listing.state === 'WITHDRAWN',
      changedText: LISTING_CHANGED,
      next: 'STATUS',
      message: 'Listing refreshed.',
    });
  return (
    <>
      <Button block variant="secondary" disabled={work.busy} expanded={isAsked} onPress={() => setAsked(!isAsked)}>
        Remove listing
      </Button>
      {isAsked && (
        <IntoView>
          <Stack gap={3}>
            <InlineAlert tone="warning">Remove this listing from Marevo? This does not complete a sale.</InlineAlert>
            <Row gap={2} evenButtons>
              <Button variant="danger" disabled={!canSend} loading={work.running === 'remove'} onPress={remove}>
                Confirm removal
              </Button>
              <ClosingButton disabled={work.busy} onPress={() => setAsked(false)}>
                Keep listing
              </ClosingButton>
            </Row>
          </Stack>
        </IntoView>
      )}
    </>
  );
}
