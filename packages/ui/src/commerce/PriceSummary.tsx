import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { FittingText } from '../controls/text/FittingText';
import { ThemedText } from '../controls/text/ThemedText';
import { AmountBeside } from '../layout/AmountBeside';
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
        <AmountBeside
          key={line.label}
          style={styles.line}
          amount={
            <FittingText variant="numeric" testID={line.testID} style={[styles.value, line.saving && saving]}>
              {line.value}
            </FittingText>
          }
        >
          <ThemedText>{line.label}</ThemedText>
          {line.hint ? (
            <ThemedText variant="caption" tone="muted">
              {line.hint}
            </ThemedText>
          ) : null}
        </AmountBeside>
      ))}
      {total && (
        <AmountBeside
          style={[styles.line, styles.total, { borderColor: theme.border }]}
          amount={
            <FittingText variant="numeric" testID={total.testID} style={[styles.value, styles.totalValue]}>
              {total.value}
            </FittingText>
          }
        >
          <ThemedText variant="subheading">{total.label}</ThemedText>
        </AmountBeside>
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
  line: { paddingVertical: 4 },
  value: { textAlign: 'right' },
  total: { marginTop: 8, paddingTop: 12, borderTopWidth: 1 },
  totalValue: { fontSize: TYPE.title.fontSize, lineHeight: TYPE.title.lineHeight, fontWeight: '800' },
  note: { marginTop: 8 },
});
