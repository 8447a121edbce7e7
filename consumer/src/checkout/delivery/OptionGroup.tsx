import { IntoView, ThemedText, TOKENS } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Closable } from '../Closable';

interface OptionGroupProps {
  title: string;
  /** How often the user was led here, to a choice that is missing. */
  taps?: number;
  isClosed: boolean;
  children: ReactNode;
}

/** One choice about the delivery, apart from what stands above it. */
export const OptionGroup = ({ title, taps = 0, isClosed, children }: OptionGroupProps) => (
  <IntoView on={taps}>
    <Closable isClosed={isClosed} style={styles.apart}>
      <ThemedText variant="label">{title}</ThemedText>
      {children}
    </Closable>
  </IntoView>
);

const styles = StyleSheet.create({ apart: { marginTop: TOKENS.space[2] } });
