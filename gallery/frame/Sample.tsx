/*
 * Frames one sample for a page: a muted caption above the children, which stand in a column, or
 * side by side and wrapping onto further lines when `row` is set.
 */
import { ThemedText } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** One state of a control, under a short line that names it. */
export function Sample({ name, row, children }: { name: string; row?: boolean; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <ThemedText variant="caption" tone="muted">
        {name}
      </ThemedText>
      <View style={row ? styles.row : styles.column}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  sample: { gap: 8 },
  column: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
});
