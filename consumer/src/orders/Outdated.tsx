import { ThemedText } from '@marevo/ui';
import { StyleSheet } from 'react-native';

/** That what is shown may have changed. It stands beside a button, where it moves nothing as it comes and goes by itself. */
export const Outdated = ({ text }: { text: string }) => (
  <ThemedText variant="caption" accessibilityLiveRegion="polite" style={styles.text}>
    {text}
  </ThemedText>
);

// Four lines are higher than the button, and take no room from what stands below.
const styles = StyleSheet.create({ text: { flex: 1, alignSelf: 'center', marginVertical: -10 } });
