import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { AT_THE_END, IN_LINES, IN_ONE_LINE, RowContext } from '../surroundings/RowContext';
import { type Gap, gapSize } from './gapSize';

interface RowProps {
  gap?: Gap;
  /** Items that do not fit move to a new line. */
  wrap?: boolean;
  align?: ViewStyle['alignItems'];
  justify?: ViewStyle['justifyContent'];
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Parts beside each other. */
export function Row({
  gap = 3,
  wrap = false,
  align = 'center',
  justify = 'flex-start',
  children,
  style,
  testID,
}: RowProps) {
  const row: ViewStyle = {
    flexDirection: 'row',
    flexWrap: wrap ? 'wrap' : 'nowrap',
    alignItems: align,
    justifyContent: justify,
    gap: gapSize(gap),
  };
  return (
    <View testID={testID} style={[row, style]}>
      <RowContext.Provider value={placeInRow(align, wrap)}>{children}</RowContext.Provider>
    </View>
  );
}

function placeInRow(align: ViewStyle['alignItems'], wrap: boolean): ViewStyle | undefined {
  if (align === 'center') return wrap ? IN_LINES : IN_ONE_LINE;
  return align === 'flex-end' && !wrap ? AT_THE_END : undefined;
}
