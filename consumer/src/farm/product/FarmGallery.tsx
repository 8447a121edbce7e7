/*
 * Shows a product's photos one at a time, with a placeholder given as the fallback for a photo.
 */
import { DiscoveryPhoto, MediaPlaceholder } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';
import { PhotoTurner } from '../../shared/PhotoTurner';

/**
 * Places count from zero but are read out from one, so photos[0] of "Hand hoe" is announced as
 * "Hand hoe, photo 1".
 */
export const FarmGallery = ({ photos, name }: { photos: readonly string[]; name: string }) => (
  <PhotoTurner count={photos.length}>
    {(place) => (
      <DiscoveryPhoto
        uri={photos[place]}
        baseUrl={getApiBaseUrl()}
        resizeMode="contain"
        accessible
        accessibilityRole="image"
        accessibilityLabel={`${name}, photo ${place + 1}`}
        style={styles.photo}
        fallback={<MediaPlaceholder label="No product photo" height={220} />}
      />
    )}
  </PhotoTurner>
);

const styles = StyleSheet.create({ photo: { width: '100%', aspectRatio: 1 } });
