import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { EVEN_IN_A_STACK, IN_A_STACK, RowContext } from '../surroundings/RowContext';
import { type Gap, gapSize } from './gapSize';

interface StackProps {
  gap?: Gap;
  /** Its buttons are all as wide as the stack. */
  evenButtons?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Parts below each other. */
export function Stack({ gap = 4, evenButtons = false, children, style, testID }: StackProps) {
  return (
    <View testID={testID} style={[{ gap: gapSize(gap) }, style]}>
      <RowContext.Provider value={evenButtons ? EVEN_IN_A_STACK : IN_A_STACK}>{children}</RowContext.Provider>
    </View>
  );
}
