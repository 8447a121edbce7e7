/*
 * Draws icons at several sizes, colours, fills and line widths, then every name in ICON_NAMES. In
 * that last sample each name is drawn twice, once with the default fill and once with the fill set
 * to none. The heading takes its number from the same list, so it stays right when names are
 * added.
 */
import { ICON_NAMES, Icon, ThemedText, useTheme } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { Sample } from '../../frame/Sample';

const SIZES = [14, 16, 20, 24, 32, 48];

export function Page() {
  // The colours are read from the theme, so the samples follow it. The three in the colour row are
  // React keys as well and therefore have to differ from each other.
  const { alert, success, textMuted, warning } = useTheme();
  return (
    <>
      <Sample name="Sizes" row>
        {SIZES.map((size) => (
          <Icon key={size} name="cart" size={size} />
        ))}
      </Sample>
      <Sample name="Colours" row>
        {[textMuted, alert, success].map((color) => (
          <Icon key={color} name="bell" size={32} color={color} />
        ))}
      </Sample>
      <Sample name="Filled, and glyphs with thin and thick lines" row>
        <Icon name="star" size={32} color={warning} fill={warning} accessibilityLabel="Rated" />
        <Icon name="star" size={32} color={warning} />
        <Icon name="truck" size={32} strokeWidth={1} fill="none" />
        <Icon name="truck" size={32} strokeWidth={3} fill="none" />
      </Sample>
      <Sample name={`All ${ICON_NAMES.length}: picture, glyph`} row>
        {ICON_NAMES.map((name) => (
          <View key={name} style={styles.entry}>
            <View style={styles.pair}>
              <Icon name={name} size={24} />
              <Icon name={name} size={24} fill="none" />
            </View>
            <ThemedText variant="caption" tone="muted" style={styles.name}>
              {name}
            </ThemedText>
          </View>
        ))}
      </Sample>
    </>
  );
}

/**
 * The entry has a minimum width, not a fixed one, so a long name can widen it.
 */
const styles = StyleSheet.create({
  entry: { minWidth: 84, alignItems: 'center', gap: 4 },
  pair: { flexDirection: 'row', gap: 8 },
  name: { textAlign: 'center' },
});
