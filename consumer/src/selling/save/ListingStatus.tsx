/*
 * Shows the state of a saved listing, the reasons given for it, its price and its pickup place,
 * with extra advice for some states. For an ACTIVE listing it adds OnSale, which offers the
 * confirmation that the item is still there and the switch for editing. What is open is held in
 * the shared form view, so the switches here also decide what other parts of the form show.
 */
import { Button, Card, formatUgx, InlineAlert, Stack, ThemedText } from '@marevo/ui';
import type { ListingFormView } from '../form/useListingForm';
import { ListingStateBadge } from '../ListingStateBadge';
import { useListingActions } from './useListingActions';

/** How the listing stands, and what its seller can do about that. */
export function ListingStatus({ view }: { view: ListingFormView }) {
  const { listing } = view;
  // A form without a listing has no state to show yet.
  if (!listing) return null;
  const { state, rejection_reason, removed_reason, price, origin } = listing;
  return (
    <Stack gap={3}>
      <ListingStateBadge state={state} />
      {rejection_reason && <InlineAlert tone="warning">{rejection_reason}</InlineAlert>}
      {removed_reason && <InlineAlert>{removed_reason}</InlineAlert>}
      <Card>
        <Stack gap={2}>
          <ThemedText variant="numeric">{formatUgx(price ?? 0)}</ThemedText>
          <ThemedText>{origin?.name || 'Pickup point'}</ThemedText>
          {origin?.address && <ThemedText tone="muted">{origin.address}</ThemedText>}
          {state === 'AWAITING_FEE_PAYMENT' && (
            <ThemedText>First pay the sale fee of the returned item. Open "Sell", then the returns.</ThemedText>
          )}
          {state === 'UNAVAILABLE' && (
            <ThemedText>You can put this item back on sale after Marevo checks it again.</ThemedText>
          )}
          {state === 'ACTIVE' && <OnSale view={view} />}
        </Stack>
      </Card>
    </Stack>
  );
}

/**
 * Drawn for ACTIVE listings only. Confirming and editing are both blocked while there are unsaved
 * changes.
 */
function OnSale({ view }: { view: ListingFormView }) {
  const { listing, form, work, canAct, isUnsaved, dispatch, toggle } = view;
  const { act } = useListingActions(view);
  // The flag may be unset, which counts as not editing.
  const isEditing = form.shown.editing === true;
  return (
    <Stack gap={3} evenButtons>
      {listing?.availability?.confirmation_requested && (
        <>
          <InlineAlert tone="warning">Please confirm you still have this item.</InlineAlert>
          <Button
            disabled={!canAct || isUnsaved}
            loading={work.running === 'confirm-available'}
            onPress={() => act('confirm-available')}
          >
            I still have it
          </Button>
        </>
      )}
      <Button
        variant="secondary"
        expanded={isEditing}
        disabled={work.busy || isUnsaved}
        onPress={() => {
          // Goes back to step 1 and closes the promotion panel first, so that editing starts at
          // the beginning without that panel left open. Passing false forces a panel shut, while
          // toggle without a value flips it, so the same button opens and hides the editing.
          dispatch({ type: 'stepped', to: 1 });
          toggle('promotion', false);
          toggle('editing');
        }}
      >
        {isEditing ? 'Hide item editing' : 'Edit item details'}
      </Button>
    </Stack>
  );
}
