/*
 * Offers buttons for each delivery of an order that open a chat with its rider or its pickup
 * point. `ChatWithButtons` opens the thread with the session's client and hands its id to `show`,
 * which goes to the chat screen. Nothing is drawn without deliveries or while that route is not
 * open.
 */
import { Card, ChatWithButtons, Stack, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';
import { isRouteOpen } from '../../session/isRouteOpen';
import { sessionOpsChats } from './sessionOpsChats';

const PARTIES = [
  { with: 'RIDER', label: 'Delivery Partner' },
  { with: 'FACILITY', label: 'Pickup point / PUDO' },
] as const;

export interface ChattedDelivery {
  fulfillmentGroupId: string;
  /** The shops whose goods the delivery brings. */
  shops: string;
}

/** On an order's screen: a chat with those who carry or hold each part of it. */
export function OrderOpsChat({ deliveries }: { deliveries: readonly ChattedDelivery[] }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [client] = useState(sessionOpsChats);
  const isInFront = useIsInFront();
  const show = (threadId: string) => {
    // The chat may open late. If the customer has left the order by then, they stay where they
    // are.
    if (isInFront()) navigation.navigate('OpsChat', { threadId });
  };
  if (deliveries.length === 0 || !isRouteOpen('OpsChat')) return null;
  // Names are needed only to tell deliveries apart, so a single one gets neither a heading nor
  // `about`.
  const hasSeveral = deliveries.length > 1;
  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading">Chat about the delivery</ThemedText>
      {deliveries.map(({ fulfillmentGroupId, shops }, index) => {
        // Without shops, the place in the list gives the name: the second delivery is 'delivery
        // 2'. The heading makes it 'Delivery 2', as `replace` with a string changes only the first
        // 'd', which is the first letter here.
        const name = shops ? `delivery from ${shops}` : `delivery ${index + 1}`;
        return (
          <Stack key={fulfillmentGroupId} gap={2}>
            {hasSeveral && <ThemedText variant="label">{name.replace('d', 'D')}</ThemedText>}
            <ChatWithButtons
              client={client}
              fulfillmentGroupId={fulfillmentGroupId}
              options={PARTIES}
              about={hasSeveral ? name : undefined}
              onOpened={show}
            />
          </Stack>
        );
      })}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
