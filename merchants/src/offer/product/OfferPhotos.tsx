/*
 * Shows a product's photos: one large and, when there is more than one, a row of thumbnails for
 * picking the large one. The pick is an index in local state that a thumbnail's press sets; both
 * the large photo and the highlighted thumbnail follow from it. Each photo string also serves as a
 * React key and as the test for the highlight, so the caller must pass a list without repeats.
 */
import { DiscoveryPhoto, MediaPlaceholder, Pressable, Row, Stack, TOKENS, useTheme } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getBaseUrl } from '../../api/clientSession';

interface OfferPhotosProps {
  photos: string[];
  /** The name of the product. */
  name: string;
}

/** One photo large, and the others to choose from. */
export function OfferPhotos({ photos, name }: OfferPhotosProps) {
  const [chosen, setChosen] = useState(0);
  // An index past the end, such as 3 after the list has shrunk to two photos, falls back to the
  // first photo. An empty list gives undefined, and then the large photo gets neither a uri nor
  // its size.
  const shown = photos[chosen] ?? photos[0];
  return (
    <Stack gap={2}>
      <DiscoveryPhoto
        key={shown}
        uri={shown}
        baseUrl={getBaseUrl()}
        resizeMode="contain"
        accessibilityLabel={name}
        fallback={<MediaPlaceholder height={160} label="No product photo" />}
        style={shown && styles.photo}
      />
      {photos.length > 1 && (
        <Row wrap gap={2}>
          {photos.map((photo, place) => (
            <Thumbnail
              key={photo}
              photo={photo}
              label={`Photo ${place + 1}`}
              isChosen={photo === shown}
              onPress={() => setChosen(place)}
            />
          ))}
        </Row>
      )}
    </Stack>
  );
}

interface ThumbnailProps {
  photo: string;
  label: string;
  isChosen: boolean;
  onPress: () => void;
}

function Thumbnail({ photo, label, isChosen, onPress }: ThumbnailProps) {
  const { border, primaryAction } = useTheme();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={isChosen}
      onPress={onPress}
      {...handlers}
      style={[styles.thumbnail, { borderColor: isChosen ? primaryAction : border }, focusRing]}
    >
      <DiscoveryPhoto uri={photo} baseUrl={getBaseUrl()} resizeMode="cover" style={styles.small} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', height: 240 },
  thumbnail: { width: 56, height: 56, borderWidth: 2, borderRadius: TOKENS.radius.md, overflow: 'hidden' },
  small: { width: '100%', height: '100%' },
});
