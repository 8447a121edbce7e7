import { useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { openContextThread } from '../../api/calls/assistant';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { isRouteOpen } from '../../navigation/routes';
import { useIsInFront } from '../../navigation/useIsInFront';
import { useOptionalAuth } from '../../session/ConsumerAuthContext';

/** Opens the assistant's conversation about an order. */
export function useAskAboutOrder(orderId: string) {
  const navigation = useNavigation<ConsumerNavigation>();
  const assisted = useOptionalAuth()?.assisted;
  const isInFront = useIsInFront();
  const { busy, run } = useOneAction();

  const ask = async () => {
    const context = { contextType: 'ORDER', contextId: orderId };
    // The closed screen says so itself, and needs no conversation for that.
    if (!isRouteOpen('ContextChat', assisted)) {
      navigation.navigate('ContextChat', { conversationId: orderId, ...context });
      return;
    }
    try {
      const { conversation_id: conversationId, label } = await openContextThread({ type: 'ORDER', id: orderId });
      if (isInFront()) navigation.navigate('ContextChat', { conversationId, label, ...context });
    } catch {
      if (isInFront()) navigation.navigate('Assistant');
    }
  };
  return { open: () => void run('ask', ask), busy };
}
