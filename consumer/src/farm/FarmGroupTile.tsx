import { Pressable, ThemedText, TOKENS } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import { StyleSheet, useWindowDimensions } from 'react-native';
import type { FarmGroup } from '../catalogue/farm/farmGroups';
import { FarmPicture } from './FarmPicture';

interface FarmGroupTileProps {
  group: FarmGroup;
  onPress: () => void;
}

export function FarmGroupTile({ group, onPress }: FarmGroupTileProps) {
  const { width, fontScale } = useWindowDimensions();
  const { focusRing, handlers } = useHighlight();
  return (
    <Pressable
      testID={`farm-category-${group.id}`}
      accessibilityRole="button"
      accessibilityLabel={group.name}
      onPress={onPress}
      {...handlers}
      style={({ pressed }) => [
        styles.tile,
        COLUMNS[farmTileColumns(width, fontScale)],
        pressed && styles.pressed,
        focusRing,
      ]}
    >
      <FarmPicture group={group} />
      <ThemedText variant="subheading" style={styles.name}>
        {group.name}
      </ThemedText>
    </Pressable>
  );
}

const COLUMNS = StyleSheet.create({
  1: { flexBasis: '100%' },
  2: { flexBasis: '47%' },
  // The last group may stand alone in its row, where it must not become three times as large.
  3: { flexBasis: '30%', maxWidth: '33%' },
});

const NARROW = 340;
const WIDE = 760;
const LARGE_TEXT = 1.4;

/** How many groups stand beside each other: one if the window is narrow or the letters are large. */
export function farmTileColumns(windowWidth: number, fontScale: number): 1 | 2 | 3 {
  if (windowWidth < NARROW || fontScale >= LARGE_TEXT) return 1;
  return windowWidth >= WIDE ? 3 : 2;
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    minHeight: 112,
    gap: TOKENS.space[2],
    alignItems: 'center',
    borderRadius: TOKENS.radius.md,
  },
  pressed: { opacity: 0.75 },
  name: { textAlign: 'center' },
});
