import {
  Button,
  Card,
  formatDateTime,
  Icon,
  type IconName,
  IntoView,
  Stack,
  ThemedText,
  TYPE,
  useNetworkStatus,
  useTheme,
} from '@marevo/ui';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PurchaseOrderDelivery, WholesalePurchaseOrder } from '../../records/PurchaseOrder';
import { useMayBePaying } from '../payment/useMayBePaying';
import type { useOrderRead } from '../useOrderRead';
import { BuyerOrderSteps } from './BuyerOrderSteps';
import { type BuyerTracking, hasEndedEarly } from './buyerTracking';

export interface BuyerTrackingCardProps {
  order: WholesalePurchaseOrder;
  tracking: BuyerTracking;
  query: ReturnType<typeof useOrderRead>['query'];
  /** The last answer still holds, though a newer one may be on its way. */
  isCurrent: boolean;
  /** How many steps the buyer has taken themselves. After each, the card comes into view, since it shows the result. */
  ownSteps: number;
  /** Leads to the payment that the order waits for. */
  onPay?: () => void;
}

const STEP_ICONS: Partial<Record<number, IconName>> = { 3: 'truck', 4: 'package-check' };

/** Where a sent order stands, in five steps. */
export function BuyerTrackingCard({ order, tracking, query, isCurrent, ownSteps, onPay }: BuyerTrackingCardProps) {
  const { online } = useNetworkStatus();
  const { alert, text } = useTheme();
  const { title, instruction, step, issue } = tracking;
  const { dataUpdatedAt: checkedAt, isFetching, isFetchedAfterMount, refetch } = query;
  // What is shown counts as old during the first read, but not during those that follow by the minute.
  const isStale = !isCurrent || (isFetching && !isFetchedAfterMount);
  const [newsFound, setNewsFound] = useState(0);
  const queries = useQueryClient();
  const isPaying = useMayBePaying(order);
  const check = async () => {
    // The goods check and the problems may be open below, and are read again, too.
    for (const name of ['receiving', 'claims']) void queries.invalidateQueries({ queryKey: [name] });
    const { data } = await refetch();
    if (data && data.detail.lifecycle !== order.lifecycle) setNewsFound((count) => count + 1);
  };
  return (
    <Card>
      <Stack>
        <IntoView on={ownSteps + newsFound}>
          <View style={styles.head}>
            <Icon
              name={issue ? 'alert-circle' : (STEP_ICONS[step] ?? 'clock')}
              size={40}
              color={issue ? alert : text}
            />
            <View style={styles.words}>
              <ThemedText variant="title">{title}</ThemedText>
              <ThemedText>{instruction}</ThemedText>
            </View>
          </View>
        </IntoView>
        {onPay && (
          <Button block onPress={onPay}>
            {isPaying ? 'See payment' : 'Go to payment'}
          </Button>
        )}
        {step >= 0 && <BuyerOrderSteps step={step} isComplete={order.lifecycle === 'COMPLETED'} />}
        {!hasEndedEarly(order.lifecycle) && <Destination delivery={order.delivery} />}
        <Stack gap={2}>
          <Button
            variant="secondary"
            icon="refresh"
            disabled={!online}
            loading={isFetching}
            onPress={() => void check()}
          >
            Check order status
          </Button>
          <ThemedText variant="caption" tone="muted" style={styles.news}>
            {`Last checked ${formatDateTime(checkedAt)}`}
            {isStale && '. '}
            {isStale && (
              <ThemedText variant="caption">Last known status. Check for a new update before acting.</ThemedText>
            )}
          </ThemedText>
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
  // Room for two lines: the warning comes and goes by itself, and must not move the buttons below.
  news: { minHeight: 2 * TYPE.caption.lineHeight },
});
