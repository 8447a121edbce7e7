import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useKeyboardOverlap } from '../surroundings/useKeyboardOverlap';

/** Fills its place and keeps what is in it above the keyboard. Every form that scrolls stands in one. */
export function KeyboardFrame({ children }: { children?: ReactNode }) {
  const { view, overlap, onLayout } = useKeyboardOverlap();
  return (
    <View ref={view} onLayout={onLayout} style={[styles.frame, { paddingBottom: overlap }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, minHeight: 0 } });
