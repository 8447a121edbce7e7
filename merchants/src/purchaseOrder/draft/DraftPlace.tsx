/*
 * Shows either the place a draft has or the choice of one, and lets the buyer move between the
 * two. A place on show brings the delivery options with it; they are hidden while the buyer
 * chooses, since they belong to the place on show. Without mayPlace the card can only be read,
 * apart from what DraftDelivery offers.
 */
import { Button, Card, Icon, Row, Stack, ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { ReadFailed } from '../../shared/ReadFailed';
import { DraftDelivery } from './DraftDelivery';
import { DraftFailure } from './DraftFailure';
import { PlaceChoice } from './PlaceChoice';
import type { Draft } from './useDraft';

/** Where the goods of a draft go, and who brings them. */
export function DraftPlace({ draft }: { draft: Draft }) {
  // PlaceChoice below has order.version as its key, so a new version of the order mounts it
  // afresh: opened pickup points close and their search text is gone.
  const { order, place, locations, mayPlace, busy, isChoosingPlace, choosePlace } = draft;
  return (
    <Card>
      <Stack>
        <ThemedText variant="heading">Where should goods go?</ThemedText>
        {place && !isChoosingPlace ? (
          <>
            <Row gap={3} wrap={false}>
              <Icon name={place.isPickupPoint ? 'package' : 'store'} />
              <Stack gap={0} style={styles.words}>
                <ThemedText variant="subheading">{place.title}</ThemedText>
                {place.address && (
                  <ThemedText variant="bodySmall" tone="muted">
                    {place.address}
                  </ThemedText>
                )}
              </Stack>
            </Row>
            {mayPlace && (
              <Button block variant="secondary" disabled={busy} onPress={() => choosePlace(true)}>
                Change place
              </Button>
            )}
          </>
        ) : mayPlace ? (
          <PlaceChoice key={order.version} draft={draft} hasPlace={place !== undefined} />
        ) : (
          <ThemedText tone="muted">No delivery place selected.</ThemedText>
        )}
        {locations.isError && <ReadFailed compact query={locations} />}
        <DraftFailure draft={draft} part="place" />
        {place && !isChoosingPlace && <DraftDelivery draft={draft} />}
      </Stack>
    </Card>
  );
}

/**
 * Lets the words take the width left beside the icon, so that a long address wraps within the row.
 */
const styles = StyleSheet.create({ words: { flex: 1 } });
