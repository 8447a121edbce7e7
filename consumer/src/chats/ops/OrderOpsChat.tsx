import { Card, ChatWithButtons, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../navigation/routes';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';
import { sessionOpsChats } from './sessionOpsChats';

const PARTIES = [
  { with: 'RIDER', label: 'Delivery Partner' },
  { with: 'FACILITY', label: 'Pickup point / PUDO' },
] as const;

/** The closed screen says so itself, and needs no conversation for that. */
const openNothing = async () => ({ thread_id: '' });

/** On an order's screen: a chat with those who carry or hold each part of it. */
export function OrderOpsChat({ fulfillmentGroupIds }: { fulfillmentGroupIds: readonly string[] }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const assisted = useOptionalAuth()?.assisted;
  const [client] = useState(sessionOpsChats);
  const isInFront = useIsInFront();
  const show = (threadId: string) => {
    if (isInFront()) navigation.navigate('OpsChat', { threadId });
  };
  if (fulfillmentGroupIds.length === 0) return null;
  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading">Chat about the delivery</ThemedText>
      {fulfillmentGroupIds.map((group, index) => (
        <ChatWithButtons
          key={group}
          client={isRouteOpen('OpsChat', assisted) ? client : { ...client, open: openNothing }}
          fulfillmentGroupId={group}
          options={PARTIES}
          about={fulfillmentGroupIds.length > 1 ? `delivery ${index + 1}` : undefined}
          onOpened={show}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
