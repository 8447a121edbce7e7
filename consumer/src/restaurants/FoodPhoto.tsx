import { DiscoveryPhoto, MediaPlaceholder, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../api/baseUrl';

interface FoodPhotoProps {
  uri?: string | null;
  fallbackUri?: string | null;
  /** Stands there without a picture. */
  missing: string;
  height: number;
}

/** A dish or a restaurant; the name beside it speaks for the picture. */
export const FoodPhoto = ({ uri, fallbackUri, missing, height }: FoodPhotoProps) => (
  <DiscoveryPhoto
    aria-hidden
    importantForAccessibility="no"
    uri={uri}
    fallbackUri={fallbackUri}
    baseUrl={getApiBaseUrl()}
    resizeMode="cover"
    fallback={<MediaPlaceholder label={missing} icon="restaurant" height={height} />}
    style={[styles.photo, { height }]}
  />
);

const styles = StyleSheet.create({ photo: { width: '100%', borderRadius: TOKENS.radius.md } });
