/*
 * Shows the delivery chat named by the route, and joins the shared thread view to the session's
 * client, the way back and the order's screen.
 */
import { ChatThread } from '@marevo/ui';
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ComponentProps, useState } from 'react';
import type { ConsumerNavigation, ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useBackToChats } from '../useBackToChats';
import { sessionOpsChats } from './sessionOpsChats';

export function OpsChatScreen({ route }: ConsumerScreenProps<'OpsChat'>) {
  return <OpsConversation threadId={route.params.threadId} />;
}

/** A conversation with the delivery partner or the pickup point of an order. */
function OpsConversation({ threadId }: { threadId: string }) {
  const navigation = useNavigation<ConsumerNavigation>();
  // The function itself is passed, so React calls it once, and the conversation keeps one client
  // for as long as it is mounted.
  const [api] = useState(sessionOpsChats);
  const openOrder: ComponentProps<typeof ChatThread>['onOpenOrder'] = ({ order_id: orderId }) => {
    if (orderId) navigation.navigate('OrderDetail', { orderId });
  };
  // The screen stays mounted below another one; `covered` tells the thread that nobody sees it
  // then.
  return (
    <ChatThread
      api={api}
      threadId={threadId}
      covered={!useIsFocused()}
      onBack={useBackToChats()}
      onOpenOrder={openOrder}
    />
  );
}
