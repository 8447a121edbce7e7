/*
 * Shows the picture of goods as a rounded square of the given size, with a box holding a short
 * text as its fallback.
 */
import { DiscoveryPhoto, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../api/clientSession';

interface GoodsPhotoProps {
  uri: string | null;
  size: number;
}

/** The small picture of goods in a list, or the words that there is none. */
export function GoodsPhoto({ uri, size }: GoodsPhotoProps) {
  const { neutralBg } = useTheme();
  // Picture and fallback share this box, so a row keeps its measures whichever of the two is
  // shown.
  const box = [styles.picture, { width: size, height: size, backgroundColor: neutralBg }];
  return (
    <DiscoveryPhoto
      uri={uri}
      baseUrl={getBaseUrl()}
      style={box}
      fallback={
        <View style={box}>
          <ThemedText variant="caption" tone="muted" on={neutralBg}>
            No photo
          </ThemedText>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
});
