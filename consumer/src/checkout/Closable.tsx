import { ClosedContext } from '@marevo/ui';
import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface ClosableProps {
  isClosed: boolean;
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** What can't be chosen now stays in its place: pale, and closed to fingers, keys and screen readers. */
export function Closable({ isClosed, children, style }: ClosableProps) {
  const isInClosed = useContext(ClosedContext);
  return (
    <View aria-hidden={isClosed} style={[styles.parts, style, isClosed && styles.closed]}>
      <ClosedContext value={isClosed || isInClosed}>{children}</ClosedContext>
    </View>
  );
}

const styles = StyleSheet.create({
  // The same gap as in the `StepSection` around these parts.
  parts: { gap: 12 },
  closed: { pointerEvents: 'none', opacity: 0.55 },
});
