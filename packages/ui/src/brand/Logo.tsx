import { StyleSheet, View } from 'react-native';
import { Text } from '../controls/text/Text';
import { useTheme } from '../theme/ThemeProvider';
import { LogoMark } from './LogoMark';

const SIZES = {
  sm: { mark: 26, word: 17, tagline: 10 },
  md: { mark: 30, word: 19, tagline: 11 },
  lg: { mark: 56, word: 30, tagline: 12 },
};

interface LogoProps {
  /** The colour that the logo stands on. The mark is a fixed picture that reads on any. */
  background?: string;
  color?: string;
  size?: keyof typeof SIZES;
  showTagline?: boolean;
  /** A short product name after the brand word. */
  product?: string;
  testID?: string;
}

/** The mark of the theme's brand with the brand word. */
export function Logo({ color, size = 'md', showTagline = true, product, testID = 'marevo-logo' }: LogoProps) {
  const theme = useTheme();
  const { mark, word, tagline } = SIZES[size];
  const ink = { color: color ?? theme.chromeText };
  return (
    <View accessible accessibilityRole="header" accessibilityLabel="Marevo" testID={testID} style={styles.logo}>
      <LogoMark size={mark} brand={theme.brand} />
      <View style={styles.texts}>
        <View style={styles.words}>
          <Text style={[styles.word, ink, { fontSize: word, lineHeight: word + 4 }]}>Marevo</Text>
          {product ? <Text style={[styles.product, ink]}>{product}</Text> : null}
        </View>
        {showTagline && (
          <Text allowFontScaling={false} style={[styles.tagline, ink, { fontSize: tagline }]}>
            Markets within reach
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  logo: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flexShrink: 1 },
  words: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  word: { fontWeight: '800', letterSpacing: -0.4 },
  product: { flexShrink: 1, fontSize: 11, fontWeight: '600', letterSpacing: 0.6, textTransform: 'uppercase' },
  tagline: { marginTop: 1, fontWeight: '700', letterSpacing: 1.1, textTransform: 'uppercase' },
});
