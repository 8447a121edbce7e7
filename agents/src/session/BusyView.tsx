import { useTheme } from '@marevo/ui';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

/** Fills its place while something short is under way. */
export function BusyView() {
  return (
    <View style={styles.view}>
      <ActivityIndicator size="large" color={useTheme().primaryAction} accessibilityLabel="Loading" />
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
