/*
 * Removes a listing in two steps: the first button opens a warning, and the danger button inside
 * it runs the removal. The open state is the removal flag of the shared form view, so pressing the
 * first button again backs out without sending anything.
 */
import { Button, InlineAlert, IntoView, Stack } from '@marevo/ui';
import type { ListingFormView } from '../form/useListingForm';
import { isRemovable } from './listingStates';
import { useListingActions } from './useListingActions';

/** Takes the listing off the market, after a second tap. */
export function RemoveListing({ view }: { view: ListingFormView }) {
  const { listing, form, work, isUnsaved, toggle } = view;
  const { act } = useListingActions(view);
  // isRemovable decides which listings get the button; for the others nothing is drawn.
  if (!listing || !isRemovable(listing)) return null;
  const isAsking = form.shown.removal === true;
  return (
    <Stack gap={3} evenButtons>
      <Button variant="secondary" expanded={isAsking} disabled={!work.canRun} onPress={() => toggle('removal')}>
        {isAsking ? 'Keep item' : 'Remove item from sale'}
      </Button>
      {isAsking && (
        <IntoView>
          <Stack gap={3} evenButtons>
            <InlineAlert tone="warning">
              {`You can't undo this. You can add it again later.${listing.state === 'DRAFT' ? '' : BOOST_ENDS}`}
            </InlineAlert>
            <Button
              variant="danger"
              disabled={!work.canRun || isUnsaved}
              loading={work.running === 'remove'}
              onPress={() => act('remove')}
            >
              Confirm removal
            </Button>
          </Stack>
        </IntoView>
      )}
    </Stack>
  );
}

/**
 * Starts with a space because it is joined straight onto the warning. It is left out for a DRAFT.
 */
const BOOST_ENDS = ' If it has a boost, that ends, too, and what you paid for it may not come back.';
