import { DiscoveryPhoto, MediaPlaceholder, TOKENS } from '@marevo/ui';
import { StyleSheet } from 'react-native';
import { getApiBaseUrl } from '../api/baseUrl';

interface FoodPhotoProps {
  uri?: string | null;
  fallbackUri?: string | null;
  /** The words that stand there if there is no picture. */
  missing: string;
  height: number;
}

/** A picture of a dish or a restaurant. Screen readers skip it, since the name stands beside it. */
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
