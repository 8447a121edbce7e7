/*
 * Shows a listing's state and price with the actions open to its seller: going on with it,
 * confirming that it is still available, removing it, or looking at offers and visits. Confirming
 * goes through the editor's run, which gets the call together with a test of its outcome, and the
 * resulting notice appears beneath the button. The other actions move to another stage or push
 * another screen.
 */
import { Button, Card, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { confirmListingAvailable } from '../../api/calls/assetSelling';
import { isAssistedCommerce } from '../../api/clientSession';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { motorPrice } from '../facts/motorPrice';
import { motorListingState } from '../sellingWords/listingState';
import { ListingNotice } from './ListingNotice';
import { LISTING_CHANGED, resumeStage } from './listingAnswers';
import { RemoveListing } from './RemoveListing';
import type { ListingEditor } from './useListingEditor';

/** Where a listing stands, and what its seller can do about it. */
export function ListingStatus({ editor }: { editor: ListingEditor }) {
  // Going on with a vehicle resumes at the stage that resumeStage works out from the data, while
  // property starts from its photos.
  const { id, data, isVehicle, noun, isGuided, goTo, run, work, canSend } = editor;
  const { state, version, asking_price, currency } = data.listing;
  const { vertical } = data.listing;
  const navigation = useNavigation<ConsumerNavigation>();
  // An unconfirmed listing still counts as on sale, which is what lets its seller confirm it here.
  const isOnSale = state === 'ACTIVE' || state === 'UNCONFIRMED';

  const confirm = () =>
    void run({
      name: 'available',
      sends: 'CONFIRM',
      send: (seen) => confirmListingAvailable(id, seen),
      // Compares a listing with the state and version held when the button was pressed.
      // UNCONFIRMED that has become ACTIVE is proof of success. If it was ACTIVE already, version
      // 7 still at 7 gives false, and 7 grown to 8 gives 'unknown'.
      isDone: ({ listing }) => {
        if (listing.state !== 'ACTIVE') return false;
        if (state !== 'ACTIVE') return true;
        // A newer version may come from this confirmation, or from somebody else's change.
        return listing.version !== version && 'unknown';
      },
      // Confirming twice does no harm.
      isDecided: true,
      changedText: LISTING_CHANGED,
      message: 'Listing refreshed.',
      place: 'available',
    });
  // Offers are opened for this listing, but visits and general activity for the whole vertical, as
  // no listing id is passed with them. Pushing keeps this screen beneath, so going back returns to
  // it.
  const open = (section?: 'offers' | 'visits', listingId?: string) =>
    navigation.push('AssetWorkspace', { vertical, section, listingId });

  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="title">{motorListingState(state)}</ThemedText>
          <ThemedText>{motorPrice(asking_price, currency)}</ThemedText>
        </Stack>
        {isGuided && isAssistedCommerce() && (
          <ThemedText>Once Marevo agrees, tap "Put approved listing on sale" under "Review".</ThemedText>
        )}
        {isGuided && (
          <Button
            block
            // A draft is shown here only once it was sent: a loud button would read as if something were left to do.
            variant={state === 'DRAFT' ? 'secondary' : 'primary'}
            disabled={work.busy}
            onPress={() => goTo(isVehicle ? resumeStage(data) : 'PHOTOS')}
          >
            Continue listing
          </Button>
        )}
        {isOnSale && (
          <Button block disabled={!canSend} loading={work.running === 'available'} onPress={confirm}>
            Still available
          </Button>
        )}
        <ListingNotice editor={editor} place="available" />
        <RemoveListing editor={editor} />
        <Row gap={2} evenButtons>
          <Button variant="secondary" disabled={work.busy} onPress={() => open('offers', id)}>
            View offers
          </Button>
          <Button variant="secondary" disabled={work.busy} onPress={() => open('visits')}>
            View visits
          </Button>
          <Button variant="secondary" disabled={work.busy} onPress={() => open()}>
            {`My ${noun} activity`}
          </Button>
        </Row>
      </Stack>
    </Card>
  );
}
