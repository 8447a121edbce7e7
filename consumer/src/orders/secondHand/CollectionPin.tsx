import { PickupQrCode, PinDigits, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import { PART_RECEIVE_NOTICE } from '../../cart/partNotices';
import { PIN_MISSING_COPY } from '../../texts/paymentTexts';
import type { OrderView } from '../detail/orderView';
import { AssistedPinHelp } from '../pin/AssistedPinHelp';
import { PinRoom } from '../pin/PinRoom';

const AT_THE_DOOR =
  'Check the item before giving this PIN to the delivery agent. If any parcel is at a pickup point, give the PIN to staff only upon receipt of that parcel.';
const AT_THE_POINT =
  'Check the item at the pickup point. Give this PIN to the staff only when you receive the item. It confirms collection.';

/** The PIN for things that wait for the customer, hidden while the order may have changed. */
export function CollectionPin({ view }: { view: OrderView }) {
  const { record, orderId, pin, failed, hasParts } = view;
  const states = (record.c2c_collection ?? []).map(({ state }) => state);
  const isReady = states.includes('READY');
  const isBrought = states.includes('DIRECT_HANDOVER_READY');
  if (!isReady && !isBrought) return null;
  return (
    <PinRoom title={isBrought ? 'Your delivery PIN' : 'Your collection PIN'} isWithheld={failed}>
      <ThemedText>{isBrought ? AT_THE_DOOR : hasParts ? PART_RECEIVE_NOTICE : AT_THE_POINT}</ThemedText>
      {pin === undefined && <ThemedText tone="muted">Loading your PIN…</ThemedText>}
      {pin === null &&
        (isAssistedCommerce() ? <AssistedPinHelp orderId={orderId} /> : <ThemedText>{PIN_MISSING_COPY}</ThemedText>)}
      {pin && <PinDigits pin={pin} name="Collection PIN" />}
      {pin && isReady && (
        <View style={styles.code}>
          <PickupQrCode orderId={orderId} pin={pin} testID="order-detail-pin-qr" />
        </View>
      )}
    </PinRoom>
  );
}

const styles = StyleSheet.create({ code: { alignItems: 'center' } });
