import {
  Badge,
  type BadgeTone,
  Card,
  countOf,
  formatDeadline,
  placeText,
  Row,
  Stack,
  serverNow,
  ThemedText,
} from '@marevo/ui';
import { useQuery } from '@tanstack/react-query';
import { StyleSheet } from 'react-native';
import { type OrderPickup, type PickupStage, pickupStage, USUAL_FREE_DAYS } from '../../records/orders/orderPickup';
import { closedText, type PackageStation } from '../../records/orders/packageStation';
import { READ_AHEAD_MS } from '../../shared/readAhead';
import { orderDetailQuery } from '../detail/orderDetailQuery';
import { isCancellable } from '../lines/useCancellations';
import { orderPackagesQuery } from '../parcels/orderPackagesQuery';
import { orderPickupQuery } from './orderPickupQuery';

/** The parcels of an order that wait, or will wait, at pickup points; nothing for other orders. */
export function PudoPickupSection({ orderId }: { orderId: string }) {
  const { data } = useQuery({ ...orderPickupQuery(orderId), staleTime: READ_AHEAD_MS });
  // Not read here: the section of the parcels, further down, reads where their pickup points are.
  const { data: parcels } = useQuery({ ...orderPackagesQuery(orderId), enabled: false });
  // Nor here: the page of the order reads it.
  const { data: order } = useQuery({ ...orderDetailQuery(orderId), enabled: false });
  // Until somebody has fetched the goods at their shop.
  const isAtShop = order?.lines.some((line) => isCancellable(line)) === true;
  const pointOf = ({ stationId }: OrderPickup) =>
    parcels?.packages?.find((one) => one.station?.station.id === stationId)?.station;
  if (!Array.isArray(data?.pickups) || data.pickups.length === 0) return null;
  return (
    <Stack gap={5}>
      {data.pickups.map((pickup) => (
        <PickupCard key={pickup.stationId} pickup={pickup} point={pointOf(pickup)} isAtShop={isAtShop} />
      ))}
    </Stack>
  );
}

const BADGES: Record<PickupStage, { label: string; tone?: BadgeTone }> = {
  collected: { label: 'Collected', tone: 'success' },
  goingBack: { label: 'Going back to the merchant', tone: 'alert' },
  waiting: { label: 'Waiting for you' },
  onTheWay: { label: 'On the way' },
};

interface PickupCardProps {
  pickup: OrderPickup;
  /** Where the pickup point is, once that is known. */
  point?: PackageStation | null;
  /** A part of the order has not left its shop. */
  isAtShop: boolean;
}

function PickupCard({ pickup, point, isAtShop }: PickupCardProps) {
  const stage = pickupStage(pickup, serverNow());
  const { label, tone } = BADGES[stage];
  const deadline = deadlineText(pickup, stage);
  const rule = ruleText(pickup, stage);
  const place = placeText(point?.station.name, point?.station.address);
  const closed = stage === 'waiting' && point && closedText(point);
  return (
    <Card testID={`pickup-${pickup.stationId}`}>
      <Stack gap={2}>
        <Row wrap justify="space-between">
          <ThemedText variant="heading" style={styles.title}>
            Collect at the pickup point
          </ThemedText>
          {!(isAtShop && stage === 'onTheWay') && <Badge tone={tone}>{label}</Badge>}
        </Row>
        {place && stage !== 'collected' ? <ThemedText>{place}</ThemedText> : null}
        {closed && <ThemedText tone="alert">{closed}</ThemedText>}
        {deadline && <ThemedText testID="pickup-deadline">{deadline}</ThemedText>}
        {rule && (
          <ThemedText variant="bodySmall" tone="muted" testID="pickup-return-deadline">
            {rule}
          </ThemedText>
        )}
      </Stack>
    </Card>
  );
}

function deadlineText({ deadline, daysRemaining, freeDays }: OrderPickup, stage: PickupStage): string | undefined {
  if (stage === 'waiting') {
    const left = daysRemaining ?? 0;
    return `Collect free by ${formatDeadline(deadline)} - ${countOf(left, 'day')} left`;
  }
  if (stage !== 'goingBack') return undefined;
  const days = freeDays ?? USUAL_FREE_DAYS;
  return `The ${days} free days ended ${formatDeadline(deadline)}. The parcel is going back to the merchant; your refund follows once they have it.`;
}

function ruleText({ freeDays }: OrderPickup, stage: PickupStage): string | undefined {
  if (stage === 'collected') return undefined;
  if (stage === 'onTheWay') {
    return `You can collect free for ${freeDays ?? USUAL_FREE_DAYS} days once it arrives. There is no storage fee.`;
  }
  if (stage === 'goingBack') {
    return 'You get the item price back minus the refund transaction cost (the delivery fee is not refunded).';
  }
  return 'Bring your delivery PIN. If it is not collected by then it goes back to the merchant, and you get the item price back minus the refund transaction cost (the delivery fee is not refunded). There is no storage fee.';
}

const styles = StyleSheet.create({ title: { flexShrink: 1 } });
