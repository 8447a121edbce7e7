import { StyleSheet, View } from 'react-native';
import { Spinner } from '../Spinner';

/** Fills its place while something short is under way. */
export function BusyView() {
  return (
    <View style={styles.view}>
      <Spinner size="large" />
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
