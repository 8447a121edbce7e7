import { Card, formatDateTime, Stack, ThemedText } from '@marevo/ui';
import type { OrderTracking, TrackedParcel } from '../../records/orders/orderTracking';
import { EventLine } from '../../shared/EventLine';
import { windowText } from '../../texts/windowText';

/** Where the parcels of an order are, and what has happened so far. */
export function TrackingCard({ tracking }: { tracking: OrderTracking }) {
  const { arrives_separately, parcels, timeline } = tracking;
  return (
    <Card>
      <Stack gap={4}>
        <Stack gap={1}>
          <ThemedText variant="heading">Tracking</ThemedText>
          {arrives_separately && (
            <ThemedText tone="muted">
              This order comes from more than one merchant, so its parts arrive separately.
            </ThemedText>
          )}
        </Stack>
        {parcels.map((parcel, index) => (
          <Parcel key={parcel.parcel_id ?? index} parcel={parcel} />
        ))}
        <Stack gap={1}>
          {timeline.map(({ sequence, at, label, merchant }) => (
            <EventLine
              key={sequence}
              at={at}
              text={merchant && arrives_separately ? `${label} (${merchant})` : label}
            />
          ))}
        </Stack>
      </Stack>
    </Card>
  );
}

function Parcel({ parcel }: { parcel: TrackedParcel }) {
  const { merchant, label, service, estimate, note } = parcel;
  const position = positionText(parcel);
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading">{`${merchant || 'Merchant'}: ${label}`}</ThemedText>
      {service === 'STANDARD' && <ThemedText>Standard delivery</ThemedText>}
      {estimate?.earliest && estimate.latest && <ThemedText>{`Estimated: ${windowText(estimate)}`}</ThemedText>}
      {note && <ThemedText tone="muted">{note}</ThemedText>}
      {position && (
        <ThemedText variant="bodySmall" tone="muted">
          {position}
        </ThemedText>
      )}
    </Stack>
  );
}

function positionText({ finished, delivery_partner_assigned, live_location }: TrackedParcel) {
  if (finished || !delivery_partner_assigned || !live_location) return undefined;
  return live_location.available
    ? `Delivery Partner's position updated ${formatDateTime(live_location.updated_at)}.`
    : live_location.message;
}
