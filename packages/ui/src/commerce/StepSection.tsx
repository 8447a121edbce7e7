import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';

interface StepSectionProps {
  step?: number | string;
  title: string;
  children?: ReactNode;
  testID?: string;
}

/** One step of several: its number, its title and what there is to do. */
export function StepSection({ step, title, children, testID }: StepSectionProps) {
  const { text, surface } = useTheme();
  return (
    <View testID={testID} style={styles.section}>
      <View style={styles.header}>
        {step !== undefined && (
          <View style={[styles.disc, { backgroundColor: text }]}>
            <ThemedText variant="caption" style={[styles.step, { color: surface }]}>
              {step}
            </ThemedText>
          </View>
        )}
        <ThemedText variant="subheading" accessibilityRole="header" style={styles.title}>
          {title}
        </ThemedText>
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  header: { flexDirection: 'row', gap: 8 },
  // Least sizes: the disc grows with a larger text.
  disc: {
    minWidth: 26,
    minHeight: 26,
    paddingHorizontal: 4,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: TOKENS.radius.pill,
  },
  step: { fontWeight: '700' },
  // Level with the disc on the first of several lines.
  title: { flexShrink: 1, paddingTop: 2 },
});
