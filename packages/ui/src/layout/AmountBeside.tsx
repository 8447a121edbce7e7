import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

/** What a label needs beside an amount, so that its words are not broken. */
const LABEL_ROOM = 88;

interface AmountBesideProps {
  /** Before the amount, such as a label with its hint. */
  children: ReactNode;
  amount: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A label and its amount at the end of the line; with large letters the amount moves below. */
export function AmountBeside({ children, amount, style }: AmountBesideProps) {
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.line, style]}>
      <View style={[styles.label, { flexBasis: LABEL_ROOM * fontScale }]}>{children}</View>
      <View style={styles.amount}>{amount}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 12 },
  label: { flexGrow: 1, maxWidth: '100%' },
  amount: { maxWidth: '100%', marginLeft: 'auto', alignItems: 'flex-end' },
});
