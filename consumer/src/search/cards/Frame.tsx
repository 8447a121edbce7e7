import { useWideLayout } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { CardLink } from '../../shared/CardLink';
import { singleColumnCards } from './singleColumnCards';

interface FrameProps {
  testID: string;
  /** What screen readers say for the whole card, as one sentence. */
  label: string;
  onPress: () => void;
  children: ReactNode;
}

/** The cell of a result card: two stand beside each other, or one where there is no room for two. */
export function Frame({ testID, label, onPress, children }: FrameProps) {
  const { width, fontScale } = useWindowDimensions();
  const isAlone = singleColumnCards(width, fontScale, useWideLayout());
  return (
    <CardLink testID={testID} label={label} onPress={onPress} style={[styles.cell, isAlone && styles.alone]}>
      {children}
    </CardLink>
  );
}

const styles = StyleSheet.create({
  cell: { flexGrow: 1, flexShrink: 1, flexBasis: 150, maxWidth: 240 },
  alone: { flexBasis: '100%', maxWidth: '100%' },
});
