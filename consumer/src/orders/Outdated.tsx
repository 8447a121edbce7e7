import { ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';

/** Says that what is shown may have changed. Stands beside a button, where it comes and goes and moves nothing. */
export const Outdated = ({ text }: { text: string }) => (
  <ThemedText variant="caption" accessibilityLiveRegion="polite" style={styles.text}>
    {text}
  </ThemedText>
);

// Four lines of text are higher than the button: the margin keeps them from pushing down what stands below.
const styles = StyleSheet.create({ text: { flex: 1, alignSelf: 'center', marginVertical: -10 } });
