import { Button, PickupQrCode, PinDigits, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import { PIN_MISSING_COPY } from '../../texts/paymentTexts';
import { AssistedPinHelp } from '../pin/AssistedPinHelp';
import { PinRoom } from '../pin/PinRoom';

interface FoodHandoverProps {
  orderId: string;
  /** Null: not kept on this device. Undefined while it is being read. */
  pin: string | null | undefined;
}

/** The PIN that hands the food over. It is hidden whenever this card has been away. */
export const FoodHandover = ({ isWithheld, ...rest }: FoodHandoverProps & { isWithheld: boolean }) => (
  <PinRoom title="Receive your food" isWithheld={isWithheld}>
    <ThemedText>
      Check that you have received the correct food before giving your PIN to the person handing it over. If someone
      else is receiving your food, share it only with that named recipient.
    </ThemedText>
    <Pin {...rest} />
  </PinRoom>
);

function Pin({ orderId, pin }: FoodHandoverProps) {
  const [isShown, setShown] = useState(false);
  if (pin === undefined) return <ThemedText tone="muted">Loading your PIN…</ThemedText>;
  if (pin === null && isAssistedCommerce()) return <AssistedPinHelp orderId={orderId} />;
  if (!pin || !/^\d{4}$/.test(pin)) return <ThemedText>{PIN_MISSING_COPY}</ThemedText>;
  return (
    <>
      <Button block variant="secondary" expanded={isShown} onPress={() => setShown(!isShown)}>
        {isShown ? 'Hide my PIN' : 'Show my PIN'}
      </Button>
      {isShown && (
        <>
          <PinDigits pin={pin} name="Handover PIN" />
          <View style={styles.code}>
            <PickupQrCode orderId={orderId} pin={pin} />
          </View>
        </>
      )}
    </>
  );
}

const styles = StyleSheet.create({ code: { alignItems: 'center' } });
