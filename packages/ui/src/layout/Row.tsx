import { type ReactNode, useMemo, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { KeptLine } from '../controls/text/KeptLine';
import {
  AT_THE_END,
  EVEN_IN_LINES,
  IN_A_STACK,
  IN_LINES,
  IN_ONE_LINE,
  type PlaceInRow,
  RowContext,
} from '../surroundings/RowContext';
import { type Gap, gapSize } from './gapSize';

interface RowProps {
  gap?: Gap;
  /** Items that do not fit move to a new line. */
  wrap?: boolean;
  /** The row wraps, its buttons share each line, and a filled one has a line of its own. */
  evenButtons?: boolean;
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
  evenButtons = false,
  align = 'center',
  justify = 'flex-start',
  children,
  style,
  testID,
}: RowProps) {
  /** What one of the row's buttons waits for. It stands above all of them. */
  const [above, showAbove] = useState<string | false>();
  const wraps = wrap || evenButtons || above !== undefined;
  const place = evenButtons ? EVEN_IN_LINES : placeInRow(align, wraps);
  const placing = useMemo(() => ({ ...place, showAbove }), [place]);
  const row: ViewStyle = {
    flexDirection: 'row',
    flexWrap: wraps ? 'wrap' : 'nowrap',
    alignItems: align,
    justifyContent: justify,
    gap: gapSize(gap),
  };
  return (
    <View testID={testID} style={[row, style]}>
      {above !== undefined && (
        <View style={styles.line}>
          <KeptLine small>{above}</KeptLine>
        </View>
      )}
      <RowContext.Provider value={placing}>{children}</RowContext.Provider>
    </View>
  );
}

function placeInRow(align: ViewStyle['alignItems'], wrap: boolean): PlaceInRow {
  if (align === 'center') return wrap ? IN_LINES : IN_ONE_LINE;
  return align === 'flex-end' && !wrap ? AT_THE_END : IN_A_STACK;
}

const styles = StyleSheet.create({ line: { width: '100%' } });
