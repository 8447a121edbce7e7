import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { RowContext } from '../surroundings/RowContext';
import { type Gap, gapSize } from './gapSize';

interface StackProps {
  gap?: Gap;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Parts below each other. */
export function Stack({ gap = 4, children, style, testID }: StackProps) {
  return (
    <View testID={testID} style={[{ gap: gapSize(gap) }, style]}>
      <RowContext.Provider value={undefined}>{children}</RowContext.Provider>
    </View>
  );
}
