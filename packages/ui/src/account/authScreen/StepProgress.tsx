import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../../controls/text/ThemedText';
import { Stack } from '../../layout/Stack';
import { useTheme } from '../../theme/ThemeProvider';
import { tintForeground } from '../../theme/tints';
import { TOKENS } from '../../theme/tokens';

/** How far the user is in a row of steps, counted from 1. */
export function StepProgress({ step, of }: { step: number; of: number }) {
  const theme = useTheme();
  // The dark theme's chrome has the colour of the page: without a tint, the steps that are done could not be seen.
  const done = tintForeground(theme.chrome, theme);
  return (
    <Stack gap={2} style={styles.centred}>
      <ThemedText variant="bodySmall" tone="muted">
        {`${step} of ${of}`}
      </ThemedText>
      <View
        accessible
        role="progressbar"
        accessibilityLabel={`Step ${step} of ${of}`}
        aria-valuemin={1}
        aria-valuemax={of}
        aria-valuenow={step}
        style={styles.track}
      >
        {Array.from({ length: of }, (_, index) => index).map((index) => (
          <View key={index} style={[styles.segment, { backgroundColor: index < step ? done : theme.border }]} />
        ))}
      </View>
    </Stack>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center' },
  track: { flexDirection: 'row', width: 200, gap: TOKENS.space[2] },
  segment: { flex: 1, height: 6, borderRadius: TOKENS.radius.pill },
});
