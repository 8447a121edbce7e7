import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface ClosableProps {
  isClosed: boolean;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** What can't be chosen now stays in its place: pale, and closed to fingers and screen readers. */
export const Closable = ({ isClosed, children, style }: ClosableProps) => (
  <View aria-hidden={isClosed} style={[styles.parts, style, isClosed && styles.closed]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  // As in a step, where it takes the place of its parts.
  parts: { gap: 12 },
  closed: { pointerEvents: 'none', opacity: 0.55 },
});
