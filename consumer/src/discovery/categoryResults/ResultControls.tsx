/*
 * Shows the category title above buttons for sort order, layout and filters. The parent holds the
 * chosen values and whether the sort menu is open; only the menu's position is kept here. Pressing
 * the sort button measures it first and then opens the menu at that spot.
 */
import { Button, Row, ThemedText } from '@marevo/ui';
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import type { ResultsLayout } from './resultSizes';
import { type ResultSort, sortLabel } from './resultSorts';
import { SortMenu } from './SortMenu';

interface ResultControlsProps {
  title: string;
  sort: string;
  sorts: readonly ResultSort[];
  onSort: (sort: string) => void;
  /** Whether the menu of sort orders is open. */
  isSorting: boolean;
  setSorting: (isSorting: boolean) => void;
  /** Left out if the layout can't be changed. */
  layout?: ResultsLayout;
  /**
   * Required even without a layout, though its button is then not drawn and it isn't called.
   */
  onLayout: () => void;
  /** How many filters are applied. */
  filters: number;
  /**
   * Called on each press of the filter button; the count in its text comes from filters and is
   * hidden at 0.
   */
  onFilter: () => void;
}

/** The name of the category, and what decides how its offers are shown. */
export function ResultControls({
  title,
  sort,
  sorts,
  onSort,
  isSorting,
  setSorting,
  layout,
  onLayout,
  filters,
  onFilter,
}: ResultControlsProps) {
  // Points at the plain view around the button. That view is marked as not collapsable, because
  // Android may otherwise drop a view that only wraps, leaving nothing to measure.
  const sortButton = useRef<View>(null);
  // Only a starting value: openSorts replaces it before it opens the menu.
  const [anchor, setAnchor] = useState({ x: 8, y: 0, height: 48 });
  const label = sortLabel(sort, sorts);
  const openSorts = () => {
    // Closing the keyboard leaves the space it covered to the menu.
    Keyboard.dismiss();
    // The measurement arrives in a callback, so the menu opens only once its anchor is known. The
    // position is relative to the window, not to the parent view, and is taken anew at each press
    // because the button may have moved.
    sortButton.current?.measureInWindow((x, y, _width, height) => {
      setAnchor({ x, y, height });
      setSorting(true);
    });
  };
  return (
    <View style={styles.head}>
      <ThemedText variant="heading" numberOfLines={2}>
        {title}
      </ThemedText>
      <Row wrap gap={2}>
        <View ref={sortButton} collapsable={false}>
          <Button
            variant="secondary"
            size="sm"
            accessibilityLabel={`Sort results: ${label}`}
            expanded={isSorting}
            onPress={openSorts}
          >
            {`${label} ⌄`}
          </Button>
        </View>
        {layout && (
          <Button
            variant="secondary"
            size="sm"
            accessibilityLabel={layout === 'grid' ? 'Switch to single-column list' : 'Switch to two-column grid'}
            onPress={onLayout}
          >
            {layout === 'grid' ? '☰' : '▦'}
          </Button>
        )}
        <Button variant="secondary" size="sm" accessibilityLabel="Filter" onPress={onFilter}>
          {filters > 0 ? `▽ Filter (${filters})` : '▽ Filter'}
        </Button>
      </Row>
      {isSorting && (
        <SortMenu
          anchor={anchor}
          sorts={sorts}
          chosen={sort}
          onClose={() => setSorting(false)}
          onChoose={(value) => {
            // The menu closes itself before the choice is passed on, so onSort needn't do it.
            // Choosing the current order again is passed on too.
            setSorting(false);
            onSort(value);
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ head: { paddingHorizontal: 12, paddingVertical: 8, gap: 8 } });
