/*
 * Shows where an order's parcels are and lists its events below them. The card takes a finished
 * `tracking` record and reads nothing itself; each parcel is drawn by `Parcel`, which gets its
 * position line from `positionText`. Both the card's news mark and that line depend on
 * `isOnTheWay`, so a change there moves both.
 */
import { formatDateTime, Stack, ThemedText } from '@marevo/ui';
import type { OrderTracking, TrackedParcel } from '../../records/orders/orderTracking';
import { EventLine } from '../../shared/EventLine';
import { QuietPart } from '../../shared/QuietPart';
import { windowText } from '../../texts/windowText';

/**
 * A parcel that is finished no longer counts, even if its delivery partner is still set.
 */
const isOnTheWay = ({ finished, delivery_partner_assigned }: TrackedParcel) => delivery_partner_assigned && !finished;

/** Where the parcels of an order are, and what has happened so far. */
export function TrackingCard({ tracking }: { tracking: OrderTracking }) {
  const { arrives_separately, parcels, timeline } = tracking;
  // A note is news even for a finished parcel. A parcel without an id is keyed by its place in the
  // list, and a merchant's name follows an event only when the parts arrive separately.
  return (
    <QuietPart title="Tracking" hasNews={parcels.some((parcel) => parcel.note || isOnTheWay(parcel))}>
      {arrives_separately && (
        <ThemedText tone="muted">
          This order comes from more than one merchant, so its parts arrive separately.
        </ThemedText>
      )}
      {parcels.map((parcel, index) => (
        <Parcel key={parcel.parcel_id ?? index} parcel={parcel} />
      ))}
      <Stack gap={1}>
        {timeline.map(({ sequence, at, label, merchant }) => (
          <EventLine key={sequence} at={at} text={merchant && arrives_separately ? `${label} (${merchant})` : label} />
        ))}
      </Stack>
    </QuietPart>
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

/**
 * Undefined leaves the line out. A finished parcel gets none even if a location is still sent with
 * it; when the location is not available, the server's own message stands in for the time.
 */
function positionText(parcel: TrackedParcel) {
  const { live_location } = parcel;
  if (!isOnTheWay(parcel) || !live_location) return undefined;
  return live_location.available
    ? `Delivery Partner's position updated ${formatDateTime(live_location.updated_at)}.`
    : live_location.message;
}
