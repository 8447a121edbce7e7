import { Button, PickupQrCode, PinDigits, ThemedText } from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import { PIN_MISSING_COPY } from '../../texts/paymentTexts';
import { Muted } from '../Muted';
import { AssistedPinHelp } from '../pin/AssistedPinHelp';
import { PinCard } from '../pin/PinCard';
import { PinForCustomer } from '../pin/PinForCustomer';
import { CollectionPlace } from './FoodCollection';
import type { FoodOrderView } from './foodOrderView';
import { foodPlaces } from './foodPlaces';

interface FoodHandoverProps {
  food: FoodOrderView;
  /** Null: not kept on this device. Undefined while it is being read. */
  pin: string | null | undefined;
}

/**
 * The PIN that hands the food over, and where the food waits. The PIN is hidden again each time this card comes back.
 */
export function FoodHandover({ food, pin }: FoodHandoverProps) {
  const { orderId, needsPin } = food;
  const places = foodPlaces(food).filter(({ isThere }) => isThere);
  const isKept = pin != null && /^\d{4}$/.test(pin);
  return (
    <PinCard
      title="Receive your food"
      pin={pin === undefined ? <Muted text="Loading your PIN…" /> : isKept && <Pin orderId={orderId} pin={pin} />}
      goods={
        places.length > 0 &&
        places.map((place) => <CollectionPlace key={place.id} place={place} variant="subheading" />)
      }
      isWithheld={!needsPin}
    >
      {isKept && <PinForCustomer />}
      <ThemedText>
        Check that you have received the correct food before giving your PIN to the person handing it over. If someone
        else is receiving your food, share it only with that named recipient.
      </ThemedText>
      {pin === null && isAssistedCommerce() ? (
        <AssistedPinHelp orderId={orderId} />
      ) : (
        pin !== undefined && !isKept && <ThemedText>{PIN_MISSING_COPY}</ThemedText>
      )}
    </PinCard>
  );
}

/** The button stands beside the title, and what it shows below both. */
function Pin({ orderId, pin }: { orderId: string; pin: string }) {
  const [isShown, setShown] = useState(false);
  return (
    <>
      <Button variant="secondary" size="sm" expanded={isShown} onPress={() => setShown(!isShown)}>
        {isShown ? 'Hide my PIN' : 'Show my PIN'}
      </Button>
      {isShown && (
        <View style={styles.shown}>
          <PinDigits pin={pin} name="Handover PIN" />
          <PickupQrCode orderId={orderId} pin={pin} />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({ shown: { width: '100%', alignItems: 'center', gap: 12 } });
