import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ThemedText } from '../controls/text/ThemedText';
import { useTheme } from '../theme/ThemeProvider';
import { statusColors } from '../theme/tints';
import { TYPE } from '../theme/typeScale';

export interface PriceLine {
  /** Unique within one summary. */
  label: string;
  hint?: string;
  /** Written out by the caller: an amount or a word. */
  value: string;
  saving?: boolean;
  testID?: string;
}

interface PriceSummaryProps {
  lines: PriceLine[];
  total?: { label: string; value: string; testID?: string };
  note?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Priced lines, their total and a note. */
export function PriceSummary({ lines, total, note, style, testID }: PriceSummaryProps) {
  const theme = useTheme();
  const saving = { color: statusColors(theme, 'success').fg };
  return (
    <View testID={testID} style={style}>
      {lines.map((line) => (
        <View key={line.label} style={styles.line}>
          <View style={styles.label}>
            <ThemedText>{line.label}</ThemedText>
            {line.hint ? (
              <ThemedText variant="caption" tone="muted">
                {line.hint}
              </ThemedText>
            ) : null}
          </View>
          <ThemedText variant="numeric" testID={line.testID} style={[styles.value, line.saving && saving]}>
            {line.value}
          </ThemedText>
        </View>
      ))}
      {total && (
        <View style={[styles.line, styles.total, { borderColor: theme.border }]}>
          <ThemedText variant="subheading" style={styles.label}>
            {total.label}
          </ThemedText>
          <ThemedText variant="numeric" testID={total.testID} style={[styles.value, styles.totalValue]}>
            {total.value}
          </ThemedText>
        </View>
      )}
      {typeof note === 'string' && note ? (
        <ThemedText variant="caption" tone="muted" style={styles.note}>
          {note}
        </ThemedText>
      ) : (
        note && <View style={styles.note}>{note}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'baseline', gap: 12, paddingVertical: 4 },
  label: { flex: 1 },
  // An amount stays on one line; a long label wraps beside it.
  value: { flexShrink: 0, maxWidth: '70%', textAlign: 'right' },
  total: { marginTop: 8, paddingTop: 12, borderTopWidth: 1 },
  totalValue: { fontSize: TYPE.title.fontSize, lineHeight: TYPE.title.lineHeight, fontWeight: '800' },
  note: { marginTop: 8 },
});
