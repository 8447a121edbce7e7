import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { Card } from '../cards/Card';
import { ThemedText } from '../text/ThemedText';
import { TableValue } from './TableValue';
import type { TableColumn } from './tableColumn';

interface TableCardsProps<Row> {
  columns: readonly TableColumn<Row>[];
  rows: readonly Row[];
  rowKey: (row: Row) => string;
}

/** The narrow form of a table: one card for each row. */
export function TableCards<Row>({ columns, rows, rowKey }: TableCardsProps<Row>) {
  const { border } = useTheme();
  return rows.map((row) => (
    <Card key={rowKey(row)} testID={`table-row-${rowKey(row)}`} elevation="flat" padding="sm" style={styles.card}>
      {columns.map(({ key, header, render, align, primary }) =>
        primary ? (
          <View key={key} style={[styles.heading, { borderBottomColor: border }]}>
            <TableValue variant="subheading">{render(row)}</TableValue>
          </View>
        ) : (
          <View key={key} style={styles.line}>
            <ThemedText variant="caption" tone="muted" style={styles.header}>
              {header}
            </ThemedText>
            <View style={styles.end}>
              <TableValue style={[styles.value, align === 'right' && styles.figures]}>{render(row)}</TableValue>
            </View>
          </View>
        ),
      )}
    </Card>
  ));
}

const styles = StyleSheet.create({
  card: { borderRadius: TOKENS.radius.md, gap: TOKENS.space[2] },
  heading: { paddingBottom: TOKENS.space[2], borderBottomWidth: 1 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: TOKENS.space[3] },
  header: { flexShrink: 0, lineHeight: 19 },
  end: { flexShrink: 1, alignItems: 'flex-end' },
  value: { textAlign: 'right' },
  figures: { fontVariant: ['tabular-nums'] },
});
