import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text } from '../../controls/text/Text';
import { FONT_SIZE } from '../../theme/fontSize';
import { useTheme } from '../../theme/ThemeProvider';

interface CountBadgeProps {
  count?: number;
  /** Height, and the least width. It grows with the phone's font size. */
  size: number;
  style?: StyleProp<ViewStyle>;
}

export function CountBadge({ count, size, style }: CountBadgeProps) {
  const { alert, onAlert } = useTheme();
  if (!count) return null;
  return (
    <View
      style={[
        styles.badge,
        { minWidth: size, minHeight: size, borderRadius: size / 2 },
        { backgroundColor: alert },
        style,
      ]}
    >
      <Text maxFontSizeMultiplier={1.3} style={[styles.count, { color: onAlert }]}>
        {count > 99 ? '99+' : count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 3 },
  count: { fontSize: FONT_SIZE.overline, lineHeight: 14, fontWeight: '700' },
});
