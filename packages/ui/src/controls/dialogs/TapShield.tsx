import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollWatchContext } from '../../surroundings/ScrollWatchContext';

/**
 * Lies over what has just opened, until the page around has come to rest: the second tap of a double tap must not answer
 * what nobody has read.
 */
export function TapShield() {
  const [up, setUp] = useState(true);
  const watchScrolling = useContext(ScrollWatchContext);
  useEffect(() => {
    const timeUp = () => {
      stopWatching();
      setUp(false);
    };
    let timer = setTimeout(timeUp, DOUBLE_TAP_MS);
    const stopWatching = watchScrolling(() => {
      clearTimeout(timer);
      timer = setTimeout(timeUp, DOUBLE_TAP_MS);
    });
    return () => {
      clearTimeout(timer);
      stopWatching();
    };
  }, [watchScrolling]);
  // Android drops a view that draws nothing, unless it is told to keep it.
  return up && <View collapsable={false} style={styles.shield} />;
}

const DOUBLE_TAP_MS = 300;

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 2 },
});
