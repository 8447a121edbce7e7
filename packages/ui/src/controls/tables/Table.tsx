import { useMemo, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BREAKPOINTS, TOKENS } from '../../theme/tokens';
import { ThemedText } from '../text/ThemedText';
import { TableCards } from './TableCards';
import { TableRows } from './TableRows';
import type { TableColumn } from './tableColumn';
import { nextSort, sortRows, type TableSort } from './tableSort';

interface TableProps<Row> {
  columns: readonly TableColumn<Row>[];
  rows: readonly Row[];
  rowKey: (row: Row) => string;
  emptyMessage?: string;
  /** Below this width the table shows cards. */
  cardBelow?: number;
  testID?: string;
}

/** Records in columns that can be sorted; one card for each record where the table itself is narrow. */
export function Table<Row>({
  columns,
  rows,
  rowKey,
  emptyMessage = 'No rows.',
  cardBelow = BREAKPOINTS.medium,
  testID,
}: TableProps<Row>) {
  const window = useWindowDimensions();
  const [measured, setMeasured] = useState(0);
  const [sort, setSort] = useState<TableSort>();
  const sorted = useMemo(() => sortRows(rows, columns, sort), [rows, columns, sort]);
  const width = measured > 0 ? Math.min(measured, window.width) : window.width;
  const asCards = width < cardBelow;
  return (
    <View
      testID={testID ?? (asCards ? 'table-card-list' : undefined)}
      role={asCards ? undefined : 'table'}
      onLayout={({ nativeEvent }) => setMeasured(Math.floor(nativeEvent.layout.width))}
      style={[styles.table, asCards && styles.cards]}
    >
      {asCards ? (
        <TableCards columns={columns} rows={sorted} rowKey={rowKey} />
      ) : (
        <TableRows
          columns={columns}
          rows={sorted}
          rowKey={rowKey}
          sort={sort}
          onSort={(key) => setSort(nextSort(sort, key))}
        />
      )}
      {rows.length === 0 && (
        <ThemedText variant="bodySmall" tone="muted" style={!asCards && styles.empty}>
          {emptyMessage}
        </ThemedText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  table: { width: '100%' },
  cards: { gap: TOKENS.space[3] },
  empty: { paddingVertical: TOKENS.space[3] },
});
