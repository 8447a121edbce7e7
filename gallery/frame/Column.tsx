import { FrameWidthContext } from '@marevo/ui';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const WIDTH = 680;

/** Pages that are made for phones, in a window of any width. */
export const Column = ({ children }: { children: ReactNode }) => (
  <FrameWidthContext value={WIDTH}>
    <View style={styles.column}>{children}</View>
  </FrameWidthContext>
);

const styles = StyleSheet.create({ column: { flex: 1, width: '100%', maxWidth: WIDTH, alignSelf: 'center' } });
