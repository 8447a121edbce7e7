import { DiscoveryPhoto, Icon, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { getBaseUrl } from '../api/clientSession';

interface GoodsPictureProps {
  uri: string | null | undefined;
  size: number;
  /** Says that there is no photo, in place of drawing a package. */
  inWords?: boolean;
}

/** The photo of one product, or a package if there is none. */
export function GoodsPicture({ uri, size, inWords = false }: GoodsPictureProps) {
  const { neutralBg, textMuted } = useTheme();
  const box = [styles.picture, { width: size, height: size, backgroundColor: neutralBg }];
  return (
    <DiscoveryPhoto
      uri={uri}
      baseUrl={getBaseUrl()}
      style={box}
      fallback={
        <View style={box}>
          {inWords ? (
            <ThemedText variant="caption" tone="muted" on={neutralBg}>
              No photo
            </ThemedText>
          ) : (
            <Icon name="package" size={size / 2} color={textMuted} />
          )}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center', borderRadius: 12 },
});
