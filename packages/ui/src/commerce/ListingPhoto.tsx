import type { StyleProp, ViewStyle } from 'react-native';
import { RemoteImage } from '../media/RemoteImage';
import { MediaPlaceholder } from '../states/MediaPlaceholder';
import { useTheme } from '../theme/ThemeProvider';

/** The styles that suit both a picture and the placeholder in its place. */
export type PhotoStyle = StyleProp<
  Pick<ViewStyle, 'width' | 'maxWidth' | 'height' | 'aspectRatio' | 'alignSelf' | 'borderRadius' | 'backgroundColor'>
>;

interface ListingPhotoProps {
  uri?: string;
  fallbackUri?: string;
  baseUrl?: string;
  accessibilityLabel?: string;
  testID?: string;
  style?: PhotoStyle;
}

/** One photo of a listing, whole inside its frame; without an address that works, its placeholder. */
export function ListingPhoto({ style, ...picture }: ListingPhotoProps) {
  const { surface } = useTheme();
  return (
    <RemoteImage
      {...picture}
      accessible
      accessibilityRole="image"
      resizeMode="contain"
      style={[{ backgroundColor: surface }, style]}
      fallback={<MediaPlaceholder height={260} style={[style, { maxHeight: 260 }]} />}
    />
  );
}
