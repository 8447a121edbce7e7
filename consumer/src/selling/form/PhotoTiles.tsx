/*
 * Draws the photos already uploaded, followed by those that still wait in the form. Both kinds use
 * the same tile but are removed in different ways: an uploaded one by its id, a waiting one by the
 * photo object itself. The numbering runs on across both groups.
 */
import { Button, DiscoveryPhoto, MediaPlaceholder, TapShield, ThemedText, TOKENS } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { useItemPhotos } from '../save/useItemPhotos';
import type { ListingFormView } from './useListingForm';

/** The photos of the listing, and those that are not uploaded yet. */
export function PhotoTiles({ view, isReadOnly = false }: { view: ListingFormView; isReadOnly?: boolean }) {
  const { listing, form, canAct, work } = view;
  const { removeUploaded, removeUnsaved } = useItemPhotos(view);
  const uploaded = listing?.photos ?? [];
  // Comes after the hook, so the order of hooks stays the same when the last photo goes. Without
  // photos no empty row is left behind.
  if (uploaded.length + form.photos.length === 0) return null;
  // With three uploaded photos, the first waiting one is “photo 4”. isReadOnly takes the remove
  // button from uploaded photos; waiting ones keep theirs. The key of TapShield is the total, so
  // going from 4 photos to 3 mounts a new one.
  return (
    <View style={styles.tiles}>
      {uploaded.map(({ photo_id, url }, place) => (
        <PhotoTile
          key={photo_id}
          uri={url}
          name={`photo ${place + 1}`}
          onRemove={isReadOnly ? undefined : () => removeUploaded(photo_id)}
          disabled={!canAct}
        />
      ))}
      {form.photos.map((photo, place) => (
        <PhotoTile
          key={photo.id}
          uri={photo.uri}
          name={`photo ${uploaded.length + place + 1}`}
          note="Not uploaded"
          onRemove={() => removeUnsaved(photo)}
          disabled={work.busy}
        />
      ))}
      <TapShield key={uploaded.length + form.photos.length} />
    </View>
  );
}

interface PhotoTileProps {
  uri: string;
  /**
   * Read out for the picture and also passed to the remove button, so that buttons with the same
   * text can be told apart.
   */
  name: string;
  note?: string;
  /**
   * Leaving this out hides the button altogether, unlike disabled, which keeps it in place.
   */
  onRemove?: () => void;
  disabled: boolean;
}

const PhotoTile = ({ uri, name, note, onRemove, disabled }: PhotoTileProps) => (
  <View style={styles.tile}>
    <DiscoveryPhoto
      accessible
      accessibilityLabel={name}
      uri={uri}
      baseUrl={getApiBaseUrl()}
      resizeMode="cover"
      fallback={<MediaPlaceholder label="" style={styles.picture} />}
      style={styles.picture}
    />
    {note && (
      <ThemedText variant="caption" tone="muted" style={styles.note}>
        {note}
      </ThemedText>
    )}
    {onRemove && (
      <Button variant="secondary" size="sm" block about={name} disabled={disabled} onPress={onRemove}>
        Remove
      </Button>
    )}
  </View>
);

/**
 * Two tiles and the gap take 48 + 3.4 + 48 = 99.4% of a row; a gap above 4% would push the second
 * tile to the next line. On wide rows the maximum width lets more than two fit.
 */
const styles = StyleSheet.create({
  // The gap between two tiles, which leave 4% of each row.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '3.4%', rowGap: TOKENS.space[3] },
  tile: { width: '48%', maxWidth: 220, gap: TOKENS.space[2] },
  picture: { width: '100%', height: 120, borderRadius: TOKENS.radius.md },
  note: { textAlign: 'center' },
});
