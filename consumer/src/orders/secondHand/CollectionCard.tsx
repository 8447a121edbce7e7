import { Badge, Card, formatDeadline, formatUgx, lookUp, Row, Stack, ThemedText } from '@marevo/ui';
import { purchasePartRows } from '../../cart/line/purchasePartRows';
import type { C2cCollectionEntry, PurchasedItem } from '../../records/orders/orderRecord';
import { addressBeside } from '../addressBeside';
import { Muted } from '../Muted';

interface BoughtThingProps {
  entry: C2cCollectionEntry;
  /** All items of the order. */
  items: readonly PurchasedItem[];
  /** It was paid, and its page shows fewer refunds than cancelled things. */
  isRefundMissing?: boolean;
}

export const CollectionCard = (props: BoughtThingProps) => (
  <Card>
    <BoughtThing {...props} />
  </Card>
);

/** A thing bought from a person, and where the customer gets it. */
export function BoughtThing({ entry, items, isRefundMissing }: BoughtThingProps) {
  const { name, price, state, deadline } = entry;
  const isGood = state === 'READY' || state === 'COLLECTED';
  const parts = items.filter(({ order_line_id }) => order_line_id === entry.line_id);
  return (
    <Stack gap={2}>
      <ThemedText variant="heading">{name}</ThemedText>
      <Row gap={2} wrap>
        <ThemedText variant="numeric">{formatUgx(price)}</ThemedText>
        <Badge tone={isGood ? 'success' : 'neutral'}>
          {lookUp(C2C_COLLECTION_LABEL, state) ?? 'Check with Marevo'}
        </Badge>
      </Row>
      {parts.map(({ order_line_item_id, motors_purchase }) =>
        purchasePartRows(motors_purchase).map(({ label, value }) => (
          <ThemedText key={`${order_line_item_id} ${label}`} variant="caption" tone="muted">
            {`${label}: ${value}`}
          </ThemedText>
        )),
      )}
      {!IS_OVER.has(state) && <Station station={entry.station} />}
      {state === 'READY' && deadline && <ThemedText>{`Collect by ${formatDeadline(deadline)}`}</ThemedText>}
      {state === 'CANCELLED' && isRefundMissing && (
        <ThemedText>Check with Marevo if the money has not arrived.</ThemedText>
      )}
      {state === 'COLLECTION_REVIEW' && (
        <ThemedText>Marevo will check the parcel and your payment. No automatic refund is promised.</ThemedText>
      )}
    </Stack>
  );
}

/** Nothing waits at the pickup point any more. */
const IS_OVER: ReadonlySet<string> = new Set(['COLLECTED', 'CANCELLED']);

function Station({ station }: Pick<C2cCollectionEntry, 'station'>) {
  if (!station) return null;
  const { name, address } = station;
  return (
    <Stack gap={0}>
      <ThemedText>{`Collect at ${name}`}</ThemedText>
      <Muted text={addressBeside(name, address)} />
    </Stack>
  );
}

/** Where a second-hand thing is. Those that begin with "DIRECT" are brought to the customer. */
const C2C_COLLECTION_LABEL: Record<string, string> = {
  PAYMENT_REQUIRED: 'Waiting for payment',
  WAITING_FOR_SELLER: 'Waiting for seller to drop it off',
  ON_THE_WAY: 'On the way to your pickup point',
  READY: 'Ready to collect',
  COLLECTED: 'Collected',
  CANCELLED: 'Order closed',
  COLLECTION_REVIEW: 'Collection time passed — contact Marevo',
  DIRECT_WAITING_FOR_SELLER: 'Seller preparing your item',
  DIRECT_WAITING_FOR_AGENT: 'Arranging a delivery agent',
  DIRECT_HANDOVER_READY: 'On the way to your location',
  DIRECT_DELIVERED: 'Delivered',
  DIRECT_RECOVERY: 'Delivery recovery — contact Marevo',
};
