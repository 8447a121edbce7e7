/*
 * Reads an offer's image list through a shared query and lays the pictures out in a row that
 * scrolls sideways.
 */
import { RemoteImage, TOKENS } from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { ScrollView, StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { listingImagesQuery } from '../listingImages';

/** The photos of an offer side by side. A single photo is left out: the page shows it above. */
export function PhotoStrip({ merchantProductId }: { merchantProductId: string }) {
  // While the read is pending, or if it failed with nothing cached, `data` is undefined. The empty
  // default then hides the strip without a spinner or an error.
  const { data: images = [] } = useQuery(listingImagesQuery(merchantProductId));
  if (images.length < 2) return null;
  // The card-sized picture goes first. If it is absent or its address is empty, `url` takes its
  // place, and `url` is also handed over as the fallback.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {images.map(({ image_id, url, derivatives }, index) => (
        <RemoteImage
          key={image_id}
          uri={derivatives?.card?.url || url}
          fallbackUri={url}
          baseUrl={getApiBaseUrl()}
          accessible
          accessibilityRole="image"
          accessibilityLabel={`Product image ${index + 1}`}
          style={styles.photo}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { gap: TOKENS.space[2] },
  photo: { width: 120, height: 120, borderRadius: 8 },
});
