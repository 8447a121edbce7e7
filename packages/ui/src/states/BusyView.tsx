import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from './Spinner';

/** Most waits are over sooner, and a sign that only flashes up disturbs. */
const SIGN_AFTER_MS = 200;

/** Fills its place while something short is under way. */
export function BusyView() {
  const [long, setLong] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLong(true), SIGN_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.view}>{long && <Spinner size="large" />}</View>;
}

const styles = StyleSheet.create({ view: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
