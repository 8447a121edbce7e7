import React, { isValidElement, type ReactNode, useState } from 'react';
import { type LayoutChangeEvent, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GridCellContext } from '../surroundings/GridCellContext';
import { type SpaceStep, TOKENS } from '../theme/tokens';

interface GridProps {
  minColumnWidth?: number;
  maxColumns?: number;
  gap?: SpaceStep;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** As many equal columns as the width allows. */
export function Grid({ minColumnWidth = 240, maxColumns = 4, gap: step = 3, children, style, testID }: GridProps) {
  const [width, setWidth] = useState(0);
  const gap = TOKENS.space[step];
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // Behind another screen the grid has no width. It keeps the one that it had, or the page would scroll.
    if (layout.width > 0) setWidth(Math.floor(layout.width));
  };
  const cell = { width: gridCellWidth({ width, gap, minColumnWidth, maxColumns }) };
  return (
    <View testID={testID} onLayout={measure} style={[styles.grid, { gap }, style]}>
      {React.Children.toArray(children)
        .filter(Boolean)
        .map((child, position) => (
          <View key={isValidElement(child) ? child.key : position} style={[styles.cell, cell]}>
            <GridCellContext.Provider value>{child}</GridCellContext.Provider>
          </View>
        ))}
    </View>
  );
}

interface GridSize {
  /** The laid out width; 0 before the first measurement. */
  width: number;
  gap: number;
  minColumnWidth: number;
  maxColumns: number;
}

/** The width of each cell of a grid with as many equal columns as fit. */
export function gridCellWidth({ width, gap, minColumnWidth, maxColumns }: GridSize): number | '100%' {
  if (width === 0) return '100%';
  const fitting = Math.floor((width + gap) / (minColumnWidth + gap));
  const columns = Math.max(1, Math.min(maxColumns, fitting));
  return (width - gap * (columns - 1)) / columns;
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  // The layout engine adds up rounded widths: without this hair of slack the last column can fall to the next line.
  cell: { marginRight: -0.01 },
});
