import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';

/** The thinnest line that the display draws, across its container. */
export const Divider = memo(function Divider({ style }: { style?: StyleProp<ViewStyle> }) {
  const { border } = useTheme();
  return <View aria-hidden style={[styles.line, { backgroundColor: border }, style]} />;
});

const styles = StyleSheet.create({ line: { height: StyleSheet.hairlineWidth, alignSelf: 'stretch' } });
