import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { type Gap, gapSize } from './gapSize';
import { IN_LINES, IN_ONE_LINE, RowContext } from './RowContext';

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
  const centred = wrap ? IN_LINES : IN_ONE_LINE;
  return (
    <View testID={testID} style={[row, style]}>
      <RowContext.Provider value={align === 'center' ? centred : undefined}>{children}</RowContext.Provider>
    </View>
  );
}
