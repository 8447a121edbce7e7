import { Card, formatDateTime, Stack, serverNow, ThemedText } from '@marevo/ui';
import type { FoodPickup } from '../../records/orders/orderRecord';
import { addressBeside } from '../addressBeside';
import type { FoodOrderView } from './foodOrderView';

/** Where a customer fetches the food, for a paid order. */
export function FoodCollection({ food }: { food: FoodOrderView }) {
  const { pickups, isDelivery, isOpen, isFresh } = food;
  if (pickups.length === 0) return !isDelivery && isOpen ? <CollectAtRestaurant food={food} /> : null;
  return pickups.map((pickup) => <CollectAtPlace key={pickup.group_id} pickup={pickup} isFresh={isFresh} />);
}

function CollectAtPlace({ pickup, isFresh }: { pickup: FoodPickup; isFresh: boolean }) {
  const { name, address } = pickup;
  const shownAddress = addressBeside(name, address);
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">{`Collect at ${name || 'the place Marevo confirms'}`}</ThemedText>
        {shownAddress && <ThemedText>{shownAddress}</ThemedText>}
        <ThemedText tone="muted">{collectionText(pickup, isFresh)}</ThemedText>
      </Stack>
    </Card>
  );
}

function collectionText({ state, deadline }: FoodPickup, isFresh: boolean): string {
  if (isFresh && state === 'READY' && deadline) {
    const until = formatDateTime(deadline);
    return Date.parse(deadline) > serverNow()
      ? `Ready to collect by ${until}`
      : `It had to be collected by ${until}. Contact Marevo about collection.`;
  }
  if (state === 'COLLECTED') return 'Collected';
  return state === 'REVIEW' ? 'Contact Marevo about collection' : 'Wait for a collection update';
}

function CollectAtRestaurant({ food: { lines, stage, isFresh } }: { food: FoodOrderView }) {
  const addresses = lines.flatMap(({ line }) => line.fulfillmentGroup?.pickup_address || []);
  return (
    <Card>
      <Stack gap={2}>
        <ThemedText variant="heading">Collect your food</ThemedText>
        {[...new Set(addresses)].map((address) => (
          <ThemedText key={address}>{address}</ThemedText>
        ))}
        <ThemedText tone="muted">
          {isFresh && stage === 'READY'
            ? 'Your food is ready for collection. Check the pickup details.'
            : 'Wait for confirmation that your food is ready.'}
        </ThemedText>
      </Stack>
    </Card>
  );
}
