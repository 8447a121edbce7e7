/*
 * Draws one saved place with its name, address and details, and below them the buttons that fit
 * its state. The card keeps no state: what is open comes from the parent, and each tap goes back
 * there through a callback. Closed, it offers More and, where it applies, delivery; More adds
 * changing and removing. Removing first puts a question in place of these buttons, and only its
 * yes calls onRemove.
 */
import { Badge, Button, Card, Icon, IntoView, placeText, Row, Stack, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import type { SavedLocation } from '../api/calls/savedLocations';
import { ClosingButton } from '../shared/ClosingButton';
import { isUnchecked } from './isUnchecked';

/** What is open on a card. */
export type CardPart = 'more' | 'remove';

interface SavedPlaceCardProps {
  place: SavedLocation;
  /** Unknown as long as the delivery place could not be read. */
  isSelected: boolean | undefined;
  /**
   * Left out while the card is closed.
   */
  open?: CardPart;
  /**
   * Called without a part, it closes the card.
   */
  onOpen: (part?: CardPart) => void;
  onDeliver: () => void;
  onChange: () => void;
  onRemove: () => void;
  /** "deliver" or "remove", while that runs. */
  running?: string;
  /**
   * The list gives each card the same value, so work on one place blocks the buttons of the
   * others, too.
   */
  busy: boolean;
}

/**
 * Compares the exact name: "Home" gets the house, but "home" or "Home 2" gets the general pin.
 */
const iconOf = (label: string) => (label === 'Home' ? 'home' : label === 'Work' ? 'building' : 'location');

/** A saved place and what can be done with it. */
export function SavedPlaceCard({ place, isSelected, open, busy, running, ...on }: SavedPlaceCardProps) {
  const { textMuted } = useTheme();
  const id = place.saved_location_id;
  // If this is empty, the whole text element is left out, so a place without details shows no
  // empty line.
  const details = placeText(place.building, place.unit, place.entrance, place.landmarks, place.delivery_instructions);
  // "Deliver here" needs isSelected to be exactly false. As long as it is undefined, neither the
  // badge nor that button shows, so the card claims nothing about a choice that isn't known yet.
  return (
    <Card testID={`saved-location-${id}`} style={styles.card}>
      <Stack gap={1}>
        <Row gap={2}>
          <Icon name={iconOf(place.label)} size={20} color={textMuted} />
          <ThemedText variant="subheading" style={styles.label}>
            {place.label}
          </ThemedText>
          {isSelected && (
            <Badge tone="success" icon="check-circle" testID={`delivering-to-${id}`}>
              Selected
            </Badge>
          )}
        </Row>
        <ThemedText>{place.reverse_geocoded_text || 'Place saved'}</ThemedText>
        {details !== '' && (
          <ThemedText variant="bodySmall" tone="muted">
            {details}
          </ThemedText>
        )}
        {isUnchecked(place) && (
          <ThemedText tone="alert" testID={`confidence-${id}`}>
            Please check this place on the map.
          </ThemedText>
        )}
      </Stack>
      {open === 'remove' ? (
        <IntoView>
          <Stack gap={3}>
            <ThemedText accessibilityLiveRegion="polite" style={styles.question}>
              Delete “{place.label}”?
            </ThemedText>
            <Row gap={2} evenButtons>
              <Button variant="danger" loading={running === 'remove'} disabled={busy} onPress={on.onRemove}>
                Yes, delete
              </Button>
              <ClosingButton disabled={busy} onPress={() => on.onOpen()}>
                Keep it
              </ClosingButton>
            </Row>
          </Stack>
        </IntoView>
      ) : (
        <>
          {isSelected === false && (
            <Button block size="lg" icon="check" loading={running === 'deliver'} disabled={busy} onPress={on.onDeliver}>
              Deliver here
            </Button>
          )}
          <Row gap={2} evenButtons>
            <Button
              variant="secondary"
              icon="more"
              about={place.label}
              disabled={busy}
              expanded={open === 'more'}
              onPress={() => on.onOpen(open === 'more' ? undefined : 'more')}
            >
              More
            </Button>
            {open === 'more' && (
              <>
                <Button variant="secondary" icon="edit" disabled={busy} onPress={on.onChange}>
                  Change place
                </Button>
                <Button variant="secondary" icon="trash" disabled={busy} onPress={() => on.onOpen('remove')}>
                  Remove
                </Button>
              </>
            )}
          </Row>
        </>
      )}
    </Card>
  );
}

/**
 * The label takes the free width of its row, which keeps the badge at the far end.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  label: { flex: 1 },
  question: { fontWeight: '600' },
});
