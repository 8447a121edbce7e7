import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../../theme/ThemeProvider';
import { TOKENS } from '../../../theme/tokens';

/** The line between two rows of a section. */
export function SecurityDivider() {
  return <View aria-hidden style={[styles.line, { backgroundColor: useTheme().border }]} />;
}

const styles = StyleSheet.create({ line: { height: 1, marginVertical: TOKENS.space[1] } });
