import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import type { TypeVariant } from '../../theme/typeScale';
import { ThemedText } from '../text/ThemedText';

interface TableValueProps {
  variant?: TypeVariant;
  style?: StyleProp<TextStyle>;
  children: ReactNode;
}

/** What a column renders: a text or a number in the table's own type, anything else as it is. */
export function TableValue({ variant = 'bodySmall', style, children }: TableValueProps) {
  if (typeof children !== 'string' && typeof children !== 'number') return children;
  return (
    <ThemedText variant={variant} style={style}>
      {children}
    </ThemedText>
  );
}
