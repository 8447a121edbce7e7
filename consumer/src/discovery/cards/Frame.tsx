import { Card, TOKENS, useWideLayout } from '@marevo/ui';
import { useHighlight } from '@marevo/ui/useHighlight';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import { singleColumnCards } from '../singleColumnCards';

interface FrameProps {
  testID: string;
  /** Reads the whole card as a sentence. */
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The cell of a result card: two stand beside each other, or one where there is no room for two. */
export function Frame({ testID, label, onPress, children }: FrameProps) {
  const { focusRing, handlers } = useHighlight();
  const { width, fontScale } = useWindowDimensions();
  const isAlone = singleColumnCards(width, fontScale, useWideLayout());
  return (
    <Pressable
      {...handlers}
      testID={testID}
      accessibilityRole="link"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.cell, isAlone && styles.alone, pressed && styles.pressed, focusRing]}
    >
      <Card padding="sm" style={styles.card}>
        {children}
      </Card>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  cell: { flexGrow: 1, flexShrink: 1, flexBasis: 150, maxWidth: 240, borderRadius: TOKENS.radius.lg },
  alone: { flexBasis: '100%', maxWidth: '100%' },
  pressed: { opacity: 0.8 },
  card: { flexGrow: 1, gap: 4 },
});
