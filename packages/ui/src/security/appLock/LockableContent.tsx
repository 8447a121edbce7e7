import type { ReactNode } from 'react';
import { Platform, StyleSheet, View, type ViewStyle } from 'react-native';

/** The app's content. While locked it keeps its state, out of sight and out of reach. */
export function LockableContent({ locked, children }: { locked: boolean; children?: ReactNode }) {
  return (
    <View aria-hidden={locked} style={[styles.content, locked && HIDDEN]}>
      {children}
    </View>
  );
}

// In a browser the keyboard still reaches what is merely transparent. A phone knows no `visibility`.
const HIDDEN = (Platform.OS === 'web' ? { visibility: 'hidden' } : { opacity: 0 }) as ViewStyle;

const styles = StyleSheet.create({ content: { flex: 1 } });
