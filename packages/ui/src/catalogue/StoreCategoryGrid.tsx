import { type ReactNode, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Button } from '../controls/buttons/Button';
import { Pressable } from '../controls/Pressable';
import { Text } from '../controls/text/Text';
import { useHighlight } from '../controls/useHighlight';
import type { Theme } from '../theme/buildTheme';
import { TOKENS } from '../theme/tokens';
import { TYPE } from '../theme/typeScale';
import { CategoryPicture } from './CategoryPicture';

interface StoreCategoryTile {
  id: string;
  name: string;
  /** How many goods it holds. */
  count: number;
  image?: string | null;
}

interface TileLook {
  colors: Theme;
  disabled: boolean;
  /** Turns a picture's reference into its address. */
  resolveImage: (reference: string) => string;
  /** A new value tries every picture again. */
  retryKey?: string | number;
  /** Stands where a tile has no picture. */
  fallback?: ReactNode;
  onOpen: (id: string) => void;
  tileTestIDPrefix: string;
  /** What a screen reader says of a tile, in place of its name and count. */
  accessibilityLabel?: (tile: StoreCategoryTile) => string;
}

interface StoreCategoryGridProps extends TileLook {
  tiles: readonly StoreCategoryTile[];
  testID: string;
}

const ROWS = 8;

/** The number of columns by the least width of the window, for usual letters and for large ones. */
const COLUMNS = [
  { from: 1440, usual: 8, large: 4 },
  { from: 1024, usual: 6, large: 4 },
  { from: 600, usual: 5, large: 3 },
  { from: 0, usual: 3, large: 2 },
];

export function storeCategoryColumns(width: number, fontScale = 1): number {
  const { usual, large } = COLUMNS.find(({ from }) => width >= from) ?? { usual: 3, large: 2 };
  return fontScale > 1.3 ? large : usual;
}

/** The categories of a seller's goods, a page of tiles at a time. */
export function StoreCategoryGrid({ tiles, testID, ...look }: StoreCategoryGridProps) {
  const { width, fontScale } = useWindowDimensions();
  // Other tiles, or the same in another order, begin at the first page.
  const identity = JSON.stringify(tiles.map(({ id }) => id));
  const [turned, setTurned] = useState({ identity: '', page: 0 });
  const columns = storeCategoryColumns(width, fontScale);
  const size = columns * ROWS;
  const lastPage = Math.max(Math.ceil(tiles.length / size) - 1, 0);
  const page = turned.identity === identity ? Math.min(turned.page, lastPage) : 0;

  const first = page * size;
  const shown = tiles.slice(first, first + size);
  const rows = Array.from({ length: Math.ceil(shown.length / columns) }, (_, row) =>
    shown.slice(row * columns, (row + 1) * columns),
  );
  const turn = (to: number, label: string) => (
    <Button
      block
      variant="secondary"
      disabled={look.disabled}
      onPress={() => setTurned({ identity, page: to })}
      style={styles.turn}
    >
      {label}
    </Button>
  );
  return (
    <View testID={testID} style={styles.grid}>
      {rows.map((row, place) => (
        <View key={row[0]?.id} testID={`${testID}-row-${place}`} style={styles.row}>
          {row.map((tile) => (
            <View key={tile.id} style={[styles.cell, { width: `${100 / columns}%` }]}>
              <CategoryTile tile={tile} {...look} />
            </View>
          ))}
        </View>
      ))}
      {tiles.length > size && (
        <View style={styles.footer}>
          <Text accessibilityLiveRegion="polite" style={[TYPE.bodySmall, { color: look.colors.textMuted }]}>
            {`${first + 1}–${first + shown.length} of ${tiles.length} categories`}
          </Text>
          {page > 0 && turn(page - 1, 'Previous categories')}
          {page < lastPage && turn(page + 1, 'More categories')}
        </View>
      )}
    </View>
  );
}

function CategoryTile({ tile, colors, disabled, ...look }: TileLook & { tile: StoreCategoryTile }) {
  const { id, name, count, image } = tile;
  const { focusRing, handlers } = useHighlight();
  const scale = Math.min(useWindowDimensions().fontScale, 2);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={look.accessibilityLabel?.(tile) ?? `${name} (${count})`}
      testID={look.tileTestIDPrefix + id}
      disabled={disabled}
      aria-disabled={disabled}
      onPress={() => look.onOpen(id)}
      {...handlers}
      style={({ pressed }) => [
        styles.tile,
        { backgroundColor: colors.elevated, borderColor: colors.border },
        (pressed || disabled) && styles.pale,
        focusRing,
      ]}
    >
      <CategoryPicture
        node={{ id, image_url: image }}
        resolveUri={look.resolveImage}
        retryKey={look.retryKey}
        fallback={look.fallback}
        style={[styles.picture, { backgroundColor: colors.neutralBg }]}
      />
      <Text numberOfLines={2} style={[styles.name, { color: colors.text, minHeight: 2 * NAME.lineHeight * scale }]}>
        {name}
      </Text>
      <Text numberOfLines={1} style={[styles.count, { color: colors.textMuted }]}>
        {count}
      </Text>
    </Pressable>
  );
}

const NAME = TYPE.bodySmall;

const styles = StyleSheet.create({
  grid: { gap: TOKENS.space[2] },
  row: { flexDirection: 'row', marginHorizontal: -TOKENS.space[1] },
  cell: { paddingHorizontal: TOKENS.space[1] },
  tile: { flex: 1, borderWidth: 1, borderRadius: TOKENS.radius.md, overflow: 'hidden', paddingBottom: TOKENS.space[2] },
  pale: { opacity: 0.6 },
  picture: { height: 72 },
  name: { ...NAME, fontWeight: '700', textAlign: 'center', margin: TOKENS.space[1] },
  count: { ...TYPE.caption, textAlign: 'center' },
  footer: { gap: TOKENS.space[2], alignItems: 'center' },
  turn: { minHeight: 48 },
});
