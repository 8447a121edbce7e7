import { memo, type ReactNode, useCallback, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { LongList } from './LongList';

interface TileProps<Row> {
  /** Give the same two functions at each drawing, or every tile is drawn again. */
  keyOf: (row: Row) => string;
  renderTile: (row: Row) => ReactNode;
}

interface TilePairsProps<Row> extends TileProps<Row> {
  rows: readonly Row[];
  /** About how high a tile is. */
  height: number;
}

/** Tiles side by side, in pairs. Only those near the screen are drawn. */
export function TilePairs<Row>({ rows, keyOf, renderTile, height }: TilePairsProps<Row>) {
  const pairs = useMemo(() => pairsOf(rows), [rows]);
  const keyOfPair = useCallback(({ first }: Pair<Row>) => keyOf(first), [keyOf]);
  return (
    <LongList
      rows={pairs}
      keyOf={keyOfPair}
      rowHeight={height}
      renderRow={(pair) => <TilePair {...pair} keyOf={keyOf} renderTile={renderTile} />}
    />
  );
}

const TilePair = memo(TwoTiles) as typeof TwoTiles;

function TwoTiles<Row>({ first, second, keyOf, renderTile }: Pair<Row> & TileProps<Row>) {
  return (
    <View style={styles.pair}>
      <View key={keyOf(first)} style={styles.tile}>
        {renderTile(first)}
      </View>
      {/* Stays empty beside a last tile on its own, which is then as wide as the others. */}
      <View key={second && keyOf(second)} style={styles.tile}>
        {second && renderTile(second)}
      </View>
    </View>
  );
}

export interface Pair<Row> {
  first: Row;
  second?: Row;
}

/** Rows side by side, for a grid of two columns. */
export function pairsOf<Row>(rows: readonly Row[]): Pair<Row>[] {
  return rows.flatMap((first, index) => (index % 2 === 0 ? [{ first, second: rows[index + 1] }] : []));
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: { flexGrow: 1, flexShrink: 1, flexBasis: 156, maxWidth: 260 },
});
