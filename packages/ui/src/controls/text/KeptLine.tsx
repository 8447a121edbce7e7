import { StyleSheet, View } from 'react-native';
import { TYPE } from '../../theme/typeScale';
import { ThemedText } from './ThemedText';

interface KeptLineProps {
  small?: boolean;
  children?: string | false;
}

/** A line that comes and goes by itself, such as why a button is closed. It keeps its room, so that nothing below moves. */
export const KeptLine = ({ small = false, children }: KeptLineProps) => (
  <View style={small ? styles.smallLine : styles.line}>
    {children ? (
      <ThemedText variant={small ? 'bodySmall' : 'body'} tone="muted" accessibilityLiveRegion="polite">
        {children}
      </ThemedText>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  line: { minHeight: TYPE.body.lineHeight },
  smallLine: { minHeight: TYPE.bodySmall.lineHeight },
});
