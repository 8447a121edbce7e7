import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Lies over a dialog or screen that has just opened: the second tap of a double tap must not answer what nobody has read. */
export function TapShield() {
  const [up, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  // Android drops a view that draws nothing, unless it is told to keep it.
  return up && <View collapsable={false} style={styles.shield} />;
}

const DOUBLE_TAP_MS = 300;

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 2 },
});
