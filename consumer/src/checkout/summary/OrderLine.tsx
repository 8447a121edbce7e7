import { TapShield, ThemedText, useHasChanged } from '@marevo/ui';
import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { isLocating } from '../model/checkoutChoices';
import type { OrderProgress } from '../model/checkoutFacts';
import { checkoutTotal } from '../model/checkoutTotal';
import { orderLine } from '../model/orderLine';
import type { Checkout } from '../useCheckout';

/** Holds the height of a line that is not known yet. */
const NO_BREAK_SPACE = '\u00a0';

/** The last look before an order goes out, beside the button that sends it: where it goes, to whom and when. */
export function OrderLine({ checkout, progress }: { checkout: Checkout; progress: OrderProgress }) {
  const { choosing, cartKey, choices, isPlaceChanging, isNothingBrought } = checkout;
  const typed = useSyncExternalStore(choosing.subscribe, choosing.getView);
  const { text, address } = orderLine(checkout, typed);
  // The phone may learn late that only codes are bought: the steps go, and the button comes to where a place was.
  const hasComeUp = useHasChanged(isNothingBrought);
  return (
    <>
      <View>
        <ThemedText variant="label" style={styles.text}>
          {text || NO_BREAK_SPACE}
        </ThemedText>
        <ThemedText variant="caption" tone="muted" style={styles.text}>
          {address || NO_BREAK_SPACE}
        </ThemedText>
      </View>
      {/* A second tap must not order what has changed since the first, nor send to "Home" what was meant for where
          the agent stands. */}
      <TapShield
        key={`${cartKey} ${checkoutTotal(checkout, progress)} ${isLocating(choices)} ${isPlaceChanging} ${text}`}
      />
      {hasComeUp && <TapShield forNewcomer />}
    </>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
