import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../controls/icons/Icon';
import type { IconName } from '../controls/icons/iconNames';
import { ThemedText } from '../controls/text/ThemedText';
import { accentOf } from '../theme/accentOf';
import { useTheme } from '../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../theme/tints';
import { TOKENS } from '../theme/tokens';

interface MediaPlaceholderProps {
  label?: string;
  icon?: IconName;
  /** 120 if left out, unless `style` has an `aspectRatio`. */
  height?: number;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Stands where a picture is missing. */
export function MediaPlaceholder({
  label = 'No photo yet',
  icon = 'image-off',
  style,
  height = StyleSheet.flatten(style)?.aspectRatio ? undefined : 120,
  testID,
}: MediaPlaceholderProps) {
  const theme = useTheme();
  const accent = accentOf(theme);
  const color = tintForeground(accent, theme, 35);
  return (
    <View testID={testID} style={[styles.box, { height, backgroundColor: tintBackground(accent, theme, 10) }, style]}>
      <Icon name={icon} size={24} strokeWidth={1.75} color={color} />
      <ThemedText variant="caption" style={[styles.label, { color }]}>
        {label}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%', alignItems: 'center', justifyContent: 'center', gap: 6, borderRadius: TOKENS.radius.md },
  label: { textAlign: 'center' },
});
