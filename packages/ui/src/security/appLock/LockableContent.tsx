import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { OUT_OF_SIGHT } from '../../layout/outOfSight';

/** The app's content. While locked it keeps its state, out of sight and out of reach. */
export function LockableContent({ locked, children }: { locked: boolean; children?: ReactNode }) {
  return (
    <View aria-hidden={locked} style={[styles.content, locked && OUT_OF_SIGHT]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
