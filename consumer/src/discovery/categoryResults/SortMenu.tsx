/*
 * Shows the sort orders in a modal menu beside the button that opened it. Size and position are
 * worked out from the button's place, the window and the number of orders. The menu keeps no
 * choice of its own: a row hands its value to the parent, and the backdrop, the cross and the
 * system's back request all ask the parent to close. Choosing does not close the menu by itself,
 * so the parent must see to that.
 */
import { Modal, Pressable, ThemedText, TOKENS, tintForeground, useTheme } from '@marevo/ui';
import { INNER_RING, useHighlight } from '@marevo/ui/useHighlight';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { sortMenuPlace } from './resultSizes';
import type { ResultSort } from './resultSorts';

interface SortMenuProps {
  /** Where the button that opens the menu stands in the window. */
  anchor: Parameters<typeof sortMenuPlace>[0];
  sorts: readonly ResultSort[];
  /**
   * The value of the present order, not its label. If no order has this value, no row gets the
   * mark.
   */
  chosen: string;
  onClose: () => void;
  onChoose: (sort: string) => void;
}

export function SortMenu({ anchor, sorts, chosen, onClose, onChoose }: SortMenuProps) {
  const { elevated, border } = useTheme();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  // The number of orders sets the height: five need 48 + 5 × 52 + 12 = 320. A window 300 high
  // allows only 276, and the rows then scroll under the fixed head. The window size is read by a
  // hook, so the place is worked out again when it changes.
  const place = sortMenuPlace(anchor, useWindowDimensions(), sorts.length);
  // The backdrop comes before the menu and so lies beneath it: a tap outside closes, a tap on the
  // menu does not reach it.
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      onRequestClose={onClose}
      accessibilityLabel="Sort by"
    >
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Close sort menu"
        onPress={onClose}
        style={styles.backdrop}
      />
      <View style={[styles.menu, place, { backgroundColor: elevated, borderColor: border }]}>
        <View style={styles.head}>
          <ThemedText variant="overline" tone="muted">
            SORT BY
          </ThemedText>
          <Pressable
            {...handlers}
            accessibilityRole="button"
            accessibilityLabel="Close sorting"
            onPress={onClose}
            style={[styles.close, focusRing]}
          >
            <ThemedText variant="heading">×</ThemedText>
          </Pressable>
        </View>
        <ScrollView keyboardShouldPersistTaps="handled">
          {sorts.map((sort) => (
            <SortRow
              key={sort.value}
              label={sort.label}
              selected={sort.value === chosen}
              onPress={() => onChoose(sort.value)}
            />
          ))}
        </ScrollView>
      </View>
    </Modal>
  );
}

interface SortRowProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

/**
 * A component of its own because each row needs its own highlight state, and hooks cannot be
 * called inside the map over the orders.
 */
function SortRow({ label, selected, onPress }: SortRowProps) {
  const theme = useTheme();
  const { focusRing, handlers } = useHighlight(INNER_RING);
  const accent = tintForeground(theme.primaryAction, theme);
  return (
    <Pressable
      {...handlers}
      accessibilityRole="button"
      accessibilityLabel={label}
      aria-selected={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && { backgroundColor: theme.neutralBg }, focusRing]}
    >
      <ThemedText style={styles.label}>{label}</ThemedText>
      <View style={[styles.mark, { borderColor: selected ? accent : theme.border }]}>
        {selected && <ThemedText variant="caption">✓</ThemedText>}
      </View>
    </Pressable>
  );
}

/**
 * The head's 48 and the row's 52 are also counted in resultSizes.ts to work out the menu's height.
 * Change them in both places, or the menu will be cut short or leave a gap.
 */
const styles = StyleSheet.create({
  backdrop: { position: 'absolute', inset: 0, backgroundColor: '#00000080' },
  menu: { position: 'absolute', overflow: 'hidden', borderWidth: 1, borderRadius: TOKENS.radius.lg },
  head: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: TOKENS.space[4],
  },
  close: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: TOKENS.space[4] },
  label: { flex: 1 },
  mark: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 12 },
});
