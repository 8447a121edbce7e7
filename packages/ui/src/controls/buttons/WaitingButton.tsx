import { type ReactNode, useContext, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowContext } from '../../surroundings/RowContext';
import { KeptLine } from '../text/KeptLine';

interface WaitingButtonProps {
  waitsFor: string | false;
  children: ReactNode;
}

/** A button below the line that says what it waits for. In a row, that line stands above all of its buttons. */
export function WaitingButton({ waitsFor, children }: WaitingButtonProps) {
  const { showAbove } = useContext(RowContext);
  useLayoutEffect(() => {
    showAbove?.(waitsFor);
    return () => showAbove?.(undefined);
  }, [showAbove, waitsFor]);
  if (showAbove) return children;
  return (
    <View style={styles.column}>
      <KeptLine small>{waitsFor}</KeptLine>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 4 } });
