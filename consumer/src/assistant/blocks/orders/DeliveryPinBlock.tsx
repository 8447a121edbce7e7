/*
 * Looks up the delivery PIN saved for the order of the block and shows it in large digits. The
 * lookup is asynchronous, so its result is kept together with the order id it belongs to.
 */
import { Stack, ThemedText } from '@marevo/ui';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { textOf } from '../../../records/assistant/blockFields';
import { getDeliveryPin } from '../../../session/savedDeliveryPins';
import type { BlockProps } from '../BlockContext';

/** The PIN for the handover, which only the phone that placed the order knows. */
export function DeliveryPinBlock({ block }: BlockProps) {
  const orderId = textOf(block.order_id);
  const [found, setFound] = useState<{ orderId: string; pin: string | null }>();
  useEffect(() => {
    if (!orderId) return undefined;
    let isShown = true;
    // An answer that arrives after unmounting or after a change of order is dropped here.
    const show = (pin: string | null) => isShown && setFound({ orderId, pin });
    // A failed lookup is treated like a PIN that is not saved: both end as null.
    getDeliveryPin(orderId).then(show, () => show(null));
    return () => {
      isShown = false;
    };
  }, [orderId]);
  // Undefined means still looking and shows neither PIN nor hint; null shows the hint. Comparing
  // the ids keeps the PIN of the previous order off the screen in the render before the effect
  // runs again.
  const pin = found?.orderId === orderId ? found.pin : undefined;
  return (
    <Stack gap={2} testID="block-delivery-pin">
      <ThemedText tone="muted">Your delivery PIN. Give it only to the person handing you your goods.</ThemedText>
      {pin && (
        <ThemedText
          variant="display"
          selectable
          testID="order-chat-pin"
          accessibilityLabel={`Delivery PIN ${[...pin].join(' ')}`}
          style={styles.pin}
        >
          {pin}
        </ThemedText>
      )}
      {pin === null && <ThemedText tone="muted">The PIN is shown on the phone this order was placed from.</ThemedText>}
    </Stack>
  );
}

const styles = StyleSheet.create({ pin: { letterSpacing: 8, fontVariant: ['tabular-nums'] } });
