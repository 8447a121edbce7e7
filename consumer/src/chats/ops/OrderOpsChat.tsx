import { Card, ChatWithButtons, ThemedText } from '@marevo/ui';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { sessionOpsChats } from './sessionOpsChats';

const PARTIES = [
  { with: 'RIDER', label: 'Delivery Partner' },
  { with: 'FACILITY', label: 'Pickup point / PUDO' },
] as const;

/** On an order's screen: a chat with those who carry or hold each part of it. */
export function OrderOpsChat({ fulfillmentGroupIds }: { fulfillmentGroupIds: readonly string[] }) {
  const navigation = useNavigation<ConsumerNavigation>();
  const [client] = useState(sessionOpsChats);
  if (fulfillmentGroupIds.length === 0) return null;
  return (
    <Card style={styles.card}>
      <ThemedText variant="subheading">Chat about the delivery</ThemedText>
      {fulfillmentGroupIds.map((group) => (
        <ChatWithButtons
          key={group}
          client={client}
          fulfillmentGroupId={group}
          options={PARTIES}
          onOpened={(threadId) => navigation.navigate('OpsChat', { threadId })}
        />
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
