/*
 * Offers a button that opens the boost panel for a listing on sale, with the open state held in
 * the shared form view.
 */
import { Button, IntoView, Stack } from '@marevo/ui';
import { BoostPanel } from '../boosts/BoostPanel';
import type { ListingFormView } from '../form/useListingForm';

/** Opens what a listing on sale can be promoted with. */
export function PromoteListing({ view }: { view: ListingFormView }) {
  const { listing, form, work, toggle } = view;
  // Editing and promotion are not offered together. A missing listing also ends here, so
  // listing_id can be read below.
  if (listing?.state !== 'ACTIVE' || form.shown.editing) return null;
  const isOpen = form.shown.promotion === true;
  return (
    <Stack gap={3}>
      <Button variant="secondary" expanded={isOpen} disabled={!work.canRun} onPress={() => toggle('promotion')}>
        {isOpen ? 'Close promotion' : 'Promote this item'}
      </Button>
      {isOpen && (
        <IntoView>
          <BoostPanel listingId={String(listing.listing_id)} />
        </IntoView>
      )}
    </Stack>
  );
}
