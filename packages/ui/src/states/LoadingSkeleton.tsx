import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Card } from '../controls/cards/Card';
import { TOKENS } from '../theme/tokens';
import { Skeleton } from './Skeleton';

export type SkeletonShape = 'list' | 'tiles' | 'detail' | 'cards';

interface LoadingSkeletonProps {
  shape?: SkeletonShape;
  rows?: number;
  /** Spoken in place of the blocks. */
  label?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Shows the outline of a list or page while it loads. */
export function LoadingSkeleton({ shape = 'list', rows = 4, label = 'Loading', style, testID }: LoadingSkeletonProps) {
  return (
    <View
      testID={testID}
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      aria-busy
      style={[styles.column, style]}
    >
      {(SHAPES[shape] ?? SHAPES.list)(Array.from({ length: rows }, (_, row) => row))}
    </View>
  );
}

const SHAPES: Record<SkeletonShape, (rows: number[]) => ReactNode> = {
  list: (rows) =>
    rows.map((row) => (
      <View key={row} style={styles.row}>
        <Skeleton width={36} height={36} radius={TOKENS.radius.md} />
        <View style={styles.texts}>
          <Skeleton width={row % 2 ? '55%' : '75%'} />
          <Skeleton width="40%" height={11} />
        </View>
      </View>
    )),
  tiles: (rows) => (
    <View style={styles.tiles}>
      {rows.map((row) => (
        <Card key={row} style={styles.tile}>
          <Skeleton width="50%" height={12} />
          <Skeleton width="70%" height={28} />
        </Card>
      ))}
    </View>
  ),
  detail: (rows) => (
    <Card style={styles.column}>
      <Skeleton width="40%" height={20} />
      {rows.map((row) => (
        <View key={row} style={styles.pair}>
          <Skeleton width="25%" height={10} />
          <Skeleton width={row % 2 ? '60%' : '80%'} />
        </View>
      ))}
    </Card>
  ),
  cards: (rows) =>
    rows.map((row) => (
      <Card key={row} style={styles.card}>
        <Skeleton height={120} radius={TOKENS.radius.md} />
        <Skeleton width="70%" />
        <Skeleton width="40%" height={12} />
      </Card>
    )),
};

const styles = StyleSheet.create({
  column: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 6 },
  pair: { gap: 6 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  tile: { flexGrow: 1, flexBasis: 168, gap: 8 },
  card: { gap: 8 },
});
