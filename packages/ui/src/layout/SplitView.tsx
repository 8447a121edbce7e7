import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsWide } from '../surroundings/breakpoints';
import { useTheme } from '../theme/ThemeProvider';
import { TOKENS } from '../theme/tokens';

interface SplitViewProps {
  list: ReactNode;
  detail: ReactNode;
  /** Which of the two a narrow window shows. */
  showDetail?: boolean;
  listWidth?: number;
  testID?: string;
}

/** A list and the detail of its chosen entry: side by side in a wide window, otherwise one at a time. */
export function SplitView({ list, detail, showDetail = false, listWidth = 380, testID }: SplitViewProps) {
  const { border } = useTheme();
  const wide = useIsWide();
  if (!wide) return <View testID={testID}>{showDetail ? detail : list}</View>;
  return (
    <View testID={testID} style={styles.panes}>
      <View style={{ width: listWidth, flexShrink: 0 }}>{list}</View>
      <View style={[styles.detail, { borderLeftColor: border }]}>{detail}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  panes: { flexDirection: 'row', alignItems: 'flex-start', gap: TOKENS.space[5] },
  detail: { flex: 1, minWidth: 0, borderLeftWidth: 1, paddingLeft: TOKENS.space[5] },
});
