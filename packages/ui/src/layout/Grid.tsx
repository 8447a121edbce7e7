import React, { isValidElement, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { GridCellContext } from '../surroundings/GridCellContext';
import { type SpaceStep, TOKENS } from '../theme/tokens';
import { gridCellWidth } from './gridCellWidth';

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
  const cell = { width: gridCellWidth({ width, gap, minColumnWidth, maxColumns }) };
  return (
    <View
      testID={testID}
      onLayout={(event) => setWidth(Math.floor(event.nativeEvent.layout.width))}
      style={[styles.grid, { gap }, style]}
    >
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

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  // The layout engine adds up rounded widths: without this hair of slack the last column can fall to the next line.
  cell: { marginRight: -0.01 },
});
