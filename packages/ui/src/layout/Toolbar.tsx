import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { TOKENS } from '../theme/tokens';

interface ToolbarProps {
  /** The controls, such as a search field and filters. */
  children?: ReactNode;
  actions?: ReactNode;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Controls above a list. The actions move below them if there is little room. */
export function Toolbar({ children, actions, style, testID }: ToolbarProps) {
  return (
    <View testID={testID} style={[styles.row, style]}>
      <View style={[styles.row, styles.controls]}>{children}</View>
      {actions && <View style={styles.row}>{actions}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: TOKENS.space[2], maxWidth: '100%' },
  controls: { flexGrow: 1, flexBasis: 260, maxWidth: '100%' },
});
