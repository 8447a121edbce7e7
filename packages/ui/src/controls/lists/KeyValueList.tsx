import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useIsWide } from '../../surroundings/breakpoints';
import { LargeLettersContext } from '../../theme/ThemeProvider';
import { ThemedText } from '../text/ThemedText';

export interface KeyValueItem {
  /** Names the item; unique within a list. */
  label: string;
  value?: ReactNode;
  /** Takes a whole line even in two columns. */
  wide?: boolean;
  testID?: string;
}

interface KeyValueListProps {
  items: readonly KeyValueItem[];
  /** Left out, the width of the window decides. With large letters, there is always one. */
  columns?: 1 | 2;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Facts: each a small label over its value. */
export function KeyValueList({ items, columns, style, testID }: KeyValueListProps) {
  const isWide = useIsWide('medium');
  // With large letters, half a line would break an amount within its digits.
  const isLarge = useContext(LargeLettersContext);
  const inPairs = !isLarge && (columns ?? (isWide ? 2 : 1)) === 2;
  return (
    <View testID={testID} style={[styles.list, style]}>
      {items.map(({ label, value, wide, testID: itemID }) => (
        <View key={label} testID={itemID} style={[styles.item, inPairs && !wide ? styles.half : styles.whole]}>
          <ThemedText variant="caption" tone="muted">
            {label}
          </ThemedText>
          <Value value={value} />
        </View>
      ))}
    </View>
  );
}

function Value({ value }: { value: ReactNode }) {
  const text = value == null || value === '' ? '—' : value;
  if (typeof text !== 'string' && typeof text !== 'number') return value;
  return <ThemedText selectable>{text}</ThemedText>;
}

const styles = StyleSheet.create({
  list: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
  item: { paddingVertical: 8, gap: 2 },
  half: { flexBasis: '40%', flexGrow: 1 },
  whole: { width: '100%' },
});
