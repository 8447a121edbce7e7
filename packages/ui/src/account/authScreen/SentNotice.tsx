import { StyleSheet, View } from 'react-native';
import { Icon } from '../../controls/icons/Icon';
import { ThemedText } from '../../controls/text/ThemedText';
import { useTheme } from '../../theme/ThemeProvider';
import { tintBackground, tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';

/** Says that something has gone out to the user. */
export function SentNotice({ children, testID }: { children: string; testID?: string }) {
  const theme = useTheme();
  return (
    <View
      testID={testID}
      accessibilityLiveRegion="polite"
      style={[styles.notice, { backgroundColor: tintBackground(theme.chrome, theme) }]}
    >
      <Icon name="check-circle" size={18} color={tintForeground(theme.chrome, theme)} />
      <ThemedText style={styles.text}>{children}</ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: TOKENS.space[2],
    padding: TOKENS.space[3],
    borderRadius: TOKENS.radius.md,
  },
  text: { flexShrink: 1, fontWeight: '600' },
});
