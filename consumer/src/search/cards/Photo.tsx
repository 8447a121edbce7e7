/*
 * Draws a card's picture across the full width at a fixed 4:3 shape and hides it from screen
 * readers; the placeholder gets the same style, so a result without a photo takes up the same
 * space.
 */
import { DiscoveryPhoto, MediaPlaceholder, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../../api/baseUrl';

interface PhotoProps {
  uri?: string | null;
  fallbackUri?: string | null;
}

/** The picture of a result card. The card's own label speaks for it. */
export const Photo = ({ uri, fallbackUri }: PhotoProps) => (
  <DiscoveryPhoto
    aria-hidden
    importantForAccessibility="no"
    uri={uri}
    fallbackUri={fallbackUri}
    baseUrl={getApiBaseUrl()}
    resizeMode="cover"
    fallback={<MediaPlaceholder label="No photo available" style={styles.photo} />}
    style={styles.photo}
  />
);

const styles = StyleSheet.create({
  photo: { width: '100%', aspectRatio: 4 / 3, borderRadius: TOKENS.radius.md, marginBottom: 4 },
});
