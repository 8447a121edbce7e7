import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../../../controls/text/ThemedText';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';

export function DaySeparator({ day }: { day: string }) {
  const { neutralBg } = useTheme();
  return (
    <View style={[styles.pill, { backgroundColor: neutralBg }]}>
      <ThemedText
        variant="caption"
        tone="muted"
        on={neutralBg}
        accessibilityRole="header"
        aria-level={3}
        style={styles.text}
      >
        {day}
      </ThemedText>
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'center',
    marginTop: TOKENS.space[4],
    paddingVertical: TOKENS.space[1],
    paddingHorizontal: TOKENS.space[3],
    borderRadius: TOKENS.radius.pill,
  },
  text: { fontWeight: '600' },
});
