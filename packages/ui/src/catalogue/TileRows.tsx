import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Skeleton } from '../states/Skeleton';
import { useIsWide } from '../surroundings/breakpoints';
import { TOKENS } from '../theme/tokens';

/** Holds tiles, as many to a row as fit. */
export function TileRows({ children }: { children: ReactNode }) {
  const isWide = useIsWide();
  return <View style={[styles.rows, isWide && styles.wide]}>{children}</View>;
}

/** Stands where tiles will be. */
export function TilePlaceholders({ count, label = 'Loading categories' }: { count: number; label?: string }) {
  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel={label} aria-busy style={styles.rows}>
      {Array.from({ length: count }, (_, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <View key={place} style={styles.placeholder}>
          <Skeleton radius={TOKENS.radius.md} style={styles.fill} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  // The two gaps share what three tiles of 30% leave of a row.
  rows: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '4.9%', rowGap: TOKENS.space[3] },
  wide: { columnGap: TOKENS.space[3] },
  placeholder: { width: '30%', aspectRatio: 1 },
  fill: { flex: 1 },
});
