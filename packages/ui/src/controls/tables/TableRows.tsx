import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../theme/ThemeProvider';
import { TOKENS } from '../../theme/tokens';
import { Pressable } from '../Pressable';
import { ThemedText } from '../text/ThemedText';
import { useHighlight } from '../useHighlight';
import { TableValue } from './TableValue';
import type { TableColumn } from './tableColumn';
import type { TableSort } from './tableSort';

interface TableRowsProps<Row> {
  columns: readonly TableColumn<Row>[];
  rows: readonly Row[];
  rowKey: (row: Row) => string;
  sort?: TableSort;
  onSort: (key: string) => void;
}

/** The wide form of a table: a header row, then one row for each record. */
export function TableRows<Row>({ columns, rows, rowKey, sort, onSort }: TableRowsProps<Row>) {
  const line = { borderBottomColor: useTheme().border };
  return (
    <>
      <View role="row" style={[styles.row, line]}>
        {columns.map((column) => (
          <View key={column.key} role="columnheader" style={[styles.column, { flex: column.grow || 1 }]}>
            <TableHeader
              text={column.header}
              right={column.align === 'right'}
              direction={sort?.key === column.key ? (sort.descending ? ' ↓' : ' ↑') : ''}
              onPress={column.sortValue && (() => onSort(column.key))}
            />
          </View>
        ))}
      </View>
      {rows.map((row) => (
        <View key={rowKey(row)} testID={`table-row-${rowKey(row)}`} role="row" style={[styles.row, line]}>
          {columns.map(({ key, render, align, grow }) => (
            <View
              key={key}
              role="cell"
              style={[styles.column, styles.cell, { flex: grow || 1 }, align === 'right' && styles.right]}
            >
              <TableValue style={align === 'right' && styles.figures}>{render(row)}</TableValue>
            </View>
          ))}
        </View>
      ))}
    </>
  );
}

interface TableHeaderProps {
  text: string;
  right: boolean;
  direction: string;
  onPress?: () => void;
}

function TableHeader({ text, right, direction, onPress }: TableHeaderProps) {
  const { focusRing, handlers } = useHighlight();
  const header = (
    <ThemedText variant="caption" tone="muted" style={[styles.header, right && styles.figures]}>
      {text + direction}
    </ThemedText>
  );
  const cell = [styles.headerCell, right && styles.right];
  if (!onPress) return <View style={cell}>{header}</View>;
  return (
    <Pressable accessibilityRole="button" onPress={onPress} {...handlers} style={[cell, focusRing]}>
      {header}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: TOKENS.space[4], borderBottomWidth: 1 },
  column: { minWidth: 0 },
  cell: { justifyContent: 'center', alignItems: 'flex-start', paddingVertical: 10 },
  headerCell: { minHeight: TOKENS.touchTarget, justifyContent: 'center', alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  header: { fontWeight: '600' },
  figures: { textAlign: 'right', fontVariant: ['tabular-nums'] },
});
