import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageScrollContext } from '../../surroundings/PageScrollContext';
import { whenAtRest } from '../../surroundings/whenAtRest';
import { useTheme } from '../../theme/ThemeProvider';

interface TapShieldProps {
  /** For a button that has come by itself to where another one was: the user must have seen it before a tap counts. */
  forNewcomer?: boolean;
  /**
   * For a button that pays: if the page has moved it under the finger, a late second tap must not pay either. From that
   * movement on, the button is pale until it takes taps.
   */
  forPayment?: boolean;
}

/**
 * Lies over what has just opened, until the page around has come to rest: the second tap of a double tap must not answer
 * what nobody has read.
 */
export function TapShield({ forNewcomer, forPayment }: TapShieldProps) {
  const { elevated } = useTheme();
  const [up, setUp] = useState(true);
  const [isPale, setPale] = useState(false);
  const { watch, now } = useContext(PageScrollContext);
  useEffect(() => {
    const before = now();
    const stopWatching = watch(() => {
      if (forPayment && now() !== before) setPale(true);
    });
    const lower = () => {
      stopWatching();
      setUp(false);
    };
    let stop = whenAtRest(watch, DOUBLE_TAP_MS, () => {
      if (!forNewcomer && (!forPayment || now() === before)) return lower();
      stop = whenAtRest(watch, LOOK_MS, lower);
    });
    return () => {
      stopWatching();
      stop();
    };
  }, [watch, now, forNewcomer, forPayment]);
  // Android drops a view that draws nothing, unless it is told to keep it.
  return (
    up && <View collapsable={false} style={[styles.shield, isPale && [styles.veil, { backgroundColor: elevated }]]} />
  );
}

const DOUBLE_TAP_MS = 300;
/** How long it takes people to see that another button has come. */
const LOOK_MS = 500;

const styles = StyleSheet.create({
  shield: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, zIndex: 2 },
  // What lies below looks like a disabled button.
  veil: { opacity: 0.55 },
});
