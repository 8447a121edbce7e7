import { type ReactNode, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PageScrollContext } from '../surroundings/PageScrollContext';
import { DrawnAnew } from './IntoView';
import { type RowsNear, rowsNear } from './rowsNear';

interface LongListProps<Row> {
  rows: readonly Row[];
  keyOf: (row: Row) => string;
  /** Return a memoised component, so that rows that stay are not drawn again. */
  renderRow: (row: Row) => ReactNode;
  /** About how high a row is, for those that were never drawn. */
  rowHeight: number;
  gap?: number;
  /** For a list that is drawn anew when its user comes back: it begins with the rows that were left, in their place. */
  memory?: ListMemory;
}

export interface ListMemory {
  near?: RowsNear;
  heights: Map<string, number>;
}

/**
 * The rows that are drawn before the list knows its place on the screen: as many as the window holds, or only some of
 * them if they are low.
 */
const firstNear = (window: number, rowHeight: number): RowsNear => ({
  from: 0,
  to: Math.min(1 + Math.floor(window / rowHeight), 8),
  above: 0,
  below: 0,
});

/**
 * A list that is part of a longer page and scrolls with it. Only the rows near the screen are drawn; the others keep
 * their room.
 */
export function LongList<Row>({ rows, keyOf, renderRow, rowHeight, gap = 12, memory }: LongListProps<Row>) {
  const window = useWindowDimensions().height;
  const { watch } = useContext(PageScrollContext);
  const list = useRef<View>(null);
  const [kept] = useState((): ListMemory => memory ?? { heights: new Map() });
  const { heights } = kept;
  const [near, setNear] = useState(kept.near ?? firstNear(window, rowHeight + gap));

  const look = useCallback(() => {
    list.current?.measureInWindow((_x, y, _width, height) => {
      if (!height) return; // Behind another screen the list has no place.
      const known = rows.map((row) => heights.get(keyOf(row)) ?? rowHeight + gap);
      // A screen's height more on both sides, so that a quick finger meets no gap.
      // A list whose rows are still loading must begin with some: without height, it would never look again.
      const next =
        rows.length > 0 ? rowsNear(known, [-y - window, -y + 2 * window]) : firstNear(window, rowHeight + gap);
      kept.near = next;
      setNear((now) => (isSame(now, next) ? now : next));
    });
  }, [rows, keyOf, kept, heights, rowHeight, gap, window]);

  useEffect(() => watch(look, true), [watch, look]);
  useEffect(look, [look]);

  return (
    <View ref={list} onLayout={look} style={{ marginBottom: -gap }}>
      <View style={{ height: near.above }} />
      {rows.slice(near.from, near.to).map((row) => {
        const key = keyOf(row);
        return (
          <View
            key={key}
            onLayout={({ nativeEvent }) => {
              // Behind another screen a row reports no height; it keeps the one that it will have again.
              if (nativeEvent.layout.height > 0) heights.set(key, nativeEvent.layout.height);
            }}
            style={[styles.row, { paddingBottom: gap }]}
          >
            <DrawnAnew>{renderRow(row)}</DrawnAnew>
          </View>
        );
      })}
      <View style={{ height: near.below }} />
    </View>
  );
}

const isSame = (a: RowsNear, b: RowsNear) =>
  a.from === b.from && a.to === b.to && a.above === b.above && a.below === b.below;

// The layout engine must not squeeze a row when the page is shorter than its content.
const styles = StyleSheet.create({ row: { flexShrink: 0 } });
