import { Button, Card, InlineAlert, IntoView, Row, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { confirmListingAvailable, withdrawListing } from '../../api/calls/assetSelling';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { motorPrice } from '../facts/motorPrice';
import { motorListingState } from '../sellingWords/listingState';
import { resumeStage } from './listingAnswers';
import type { ListingEditor } from './useListingEditor';

/** Where a listing stands, and what its seller can do about it. */
export function ListingStatus({ editor }: { editor: ListingEditor }) {
  const { id, data, isVehicle, noun, isGuided, isEditable, goTo, run, work, canSend } = editor;
  const { state, version, asking_price, currency } = data.listing;
  const { vertical } = data.listing;
  const navigation = useNavigation<ConsumerNavigation>();
  const [isRemoving, setRemoving] = useState(false);
  const isOnSale = state === 'ACTIVE' || state === 'UNCONFIRMED';

  const confirm = () =>
    void run({
      name: 'available',
      send: (seen) => confirmListingAvailable(id, seen),
      isDone: ({ listing }) => listing.state === 'ACTIVE' && listing.version !== version,
      message: 'Listing refreshed.',
    });
  const remove = () =>
    void run({
      name: 'remove',
      send: (seen) => withdrawListing(id, seen),
      isDone: ({ listing }) => listing.state === 'WITHDRAWN',
      next: 'STATUS',
      message: 'Listing refreshed.',
    });
  const open = (section?: 'offers' | 'visits') => navigation.push('AssetWorkspace', { vertical, section });

  return (
    <Card>
      <Stack gap={3}>
        <Stack gap={1}>
          <ThemedText variant="title">{motorListingState(state)}</ThemedText>
          <ThemedText>{motorPrice(asking_price, currency)}</ThemedText>
        </Stack>
        {isGuided && (
          <Button block disabled={work.busy} onPress={() => goTo(isVehicle ? resumeStage(data) : 'PHOTOS')}>
            Continue listing
          </Button>
        )}
        {isOnSale && (
          <Button block disabled={!canSend} loading={work.running === 'available'} onPress={confirm}>
            Still available
          </Button>
        )}
        {isEditable && (
          <Button
            variant="secondary"
            disabled={work.busy}
            expanded={isRemoving}
            onPress={() => setRemoving(!isRemoving)}
          >
            Remove listing
          </Button>
        )}
        {isEditable && isRemoving && (
          <IntoView>
            <Stack gap={3}>
              <InlineAlert tone="warning">Remove this listing from Marevo? This does not complete a sale.</InlineAlert>
              <Row wrap gap={2}>
                <Button variant="danger" disabled={!canSend} loading={work.running === 'remove'} onPress={remove}>
                  Confirm removal
                </Button>
                <Button variant="secondary" disabled={work.busy} onPress={() => setRemoving(false)}>
                  Keep listing
                </Button>
              </Row>
            </Stack>
          </IntoView>
        )}
        <Row wrap gap={2}>
          <Button variant="secondary" disabled={work.busy} onPress={() => open('offers')}>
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
