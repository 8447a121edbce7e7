import {
  Button,
  Card,
  formatDateTime,
  Icon,
  type IconName,
  InlineAlert,
  Stack,
  ThemedText,
  useNetworkStatus,
  useTheme,
} from '@marevo/ui';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PurchaseOrderDelivery, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { BuyerOrderSteps } from './BuyerOrderSteps';
import type { BuyerTracking } from './buyerTracking';

export interface BuyerTrackingCardProps {
  order: WholesalePurchaseOrder;
  tracking: BuyerTracking;
  /** When the order was last read; 0 for never. */
  checkedAt: number;
  isFresh: boolean;
  onCheck: () => void;
}

const STEP_ICONS: Partial<Record<number, IconName>> = { 3: 'truck', 4: 'package-check' };

/** Most reads take less. Their end must not move what the buyer is about to tap. */
const SHORT_READ_MS = 800;

function useIsStale(isFresh: boolean): boolean {
  const [isStale, setIsStale] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsStale(!isFresh), isFresh ? 0 : SHORT_READ_MS);
    return () => clearTimeout(timer);
  }, [isFresh]);
  return isStale && !isFresh;
}

/** Where a sent order stands, in five steps. */
export function BuyerTrackingCard({ order, tracking, checkedAt, isFresh, onCheck }: BuyerTrackingCardProps) {
  const { online } = useNetworkStatus();
  const { alert, text } = useTheme();
  const { title, instruction, step, issue } = tracking;
  const isStale = useIsStale(isFresh);
  return (
    <Card>
      <Stack>
        <View style={styles.head}>
          <Icon name={issue ? 'alert-circle' : (STEP_ICONS[step] ?? 'clock')} size={40} color={issue ? alert : text} />
          <View style={styles.words}>
            <ThemedText variant="title">{title}</ThemedText>
            <ThemedText>{instruction}</ThemedText>
          </View>
        </View>
        {isStale && <InlineAlert tone="warning">Last known status. Check for a new update before acting.</InlineAlert>}
        {step >= 0 && <BuyerOrderSteps step={step} isComplete={order.lifecycle === 'COMPLETED'} />}
        <Destination delivery={order.delivery} />
        <Stack gap={2}>
          {checkedAt > 0 && (
            <ThemedText variant="bodySmall" tone="muted">{`Last checked ${formatDateTime(checkedAt)}`}</ThemedText>
          )}
          <Button variant="secondary" icon="refresh" disabled={!online} onPress={onCheck}>
            Check order status
          </Button>
        </Stack>
      </Stack>
    </Card>
  );
}

function Destination({ delivery }: { delivery: PurchaseOrderDelivery }) {
  const { label, address } = delivery.destination ?? {};
  if (!label) return null;
  return (
    <Stack gap={1}>
      <ThemedText variant="subheading" accessibilityRole="header">
        {delivery.destination_type === 'PUDO_STATION' ? 'Pickup point' : 'Deliver to'}
      </ThemedText>
      <ThemedText>{label}</ThemedText>
      {address && address !== label && <ThemedText>{address}</ThemedText>}
      <ThemedText variant="bodySmall" tone="muted">
        {delivery.fulfilment_party === 'WHOLESALER' ? 'Shop delivers' : 'Marevo delivers'}
      </ThemedText>
    </Stack>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  words: { flex: 1, gap: 4 },
});
