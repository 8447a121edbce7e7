import { PickupQrCode, PinDigits, ThemedText } from '@marevo/ui';
import { StyleSheet, View } from 'react-native';
import { isAssistedCommerce } from '../../api/clientSession';
import { PART_RECEIVE_NOTICE } from '../../cart/line/partNotices';
import type { C2cCollectionEntry } from '../../records/orders/orderRecord';
import { PIN_MISSING_COPY } from '../../texts/paymentTexts';
import type { OrderView } from '../detail/orderView';
import { Muted } from '../Muted';
import { AssistedPinHelp } from '../pin/AssistedPinHelp';
import { PinCard } from '../pin/PinCard';
import { PinForCustomer } from '../pin/PinForCustomer';
import { BoughtThing } from './CollectionCard';

const AT_THE_DOOR =
  'Check the item before giving this PIN to the delivery agent. If any parcel is at a pickup point, give the PIN to staff only upon receipt of that parcel.';
const AT_THE_POINT =
  'Check the item at the pickup point. Give this PIN to the staff only when you receive the item. It confirms collection.';

interface CollectionPinProps {
  view: OrderView;
  /** What waits for the customer. */
  things: readonly C2cCollectionEntry[];
}

/** Things that wait for the customer, with their PIN, which is hidden while the order may have changed. */
export function CollectionPin({ view, things }: CollectionPinProps) {
  const { orderId, items, pin, failed, hasParts } = view;
  if (things.length === 0) return null;
  const isReady = things.some(({ state }) => state === 'READY');
  const isBrought = things.some(({ state }) => state !== 'READY');
  return (
    <PinCard
      title={isBrought ? 'Your delivery PIN' : 'Your collection PIN'}
      pin={
        pin === undefined ? <Muted text="Loading your PIN…" /> : pin && <PinDigits pin={pin} name="Collection PIN" />
      }
      goods={things.map((entry) => <BoughtThing key={entry.line_id} entry={entry} items={items} />)}
      isWithheld={failed}
    >
      {pin && <PinForCustomer />}
      <ThemedText>{isBrought ? AT_THE_DOOR : hasParts ? PART_RECEIVE_NOTICE : AT_THE_POINT}</ThemedText>
      {pin === null &&
        (isAssistedCommerce() ? <AssistedPinHelp orderId={orderId} /> : <ThemedText>{PIN_MISSING_COPY}</ThemedText>)}
      {pin && isReady && (
        <View style={styles.code}>
          <PickupQrCode orderId={orderId} pin={pin} testID="order-detail-pin-qr" />
        </View>
      )}
    </PinCard>
  );
}

const styles = StyleSheet.create({ code: { alignItems: 'center' } });
