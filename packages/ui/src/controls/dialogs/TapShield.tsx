import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageScrollContext } from '../../surroundings/PageScrollContext';
import { whenAtRest } from '../../surroundings/whenAtRest';

/**
 * Lies over what has just opened, until the page around has come to rest: the second tap of a double tap must not answer
 * what nobody has read.
 */
export function TapShield() {
  const [up, setUp] = useState(true);
  const { watch } = useContext(PageScrollContext);
  useEffect(() => whenAtRest(watch, DOUBLE_TAP_MS, () => setUp(false)), [watch]);
  // Android drops a view that draws nothing, unless it is told to keep it.
  return up && <View collapsable={false} style={styles.shield} />;
}

const DOUBLE_TAP_MS = 300;

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 2 },
});
