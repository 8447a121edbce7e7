import { useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { openContextThread } from '../../api/calls/assistant';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import { useIsInFront } from '../../navigation/useIsInFront';

/** Opens the assistant's conversation about an order. */
export function useAskAboutOrder(orderId: string) {
  const navigation = useNavigation<ConsumerNavigation>();
  const isInFront = useIsInFront();
  const { busy, run } = useOneAction();

  const ask = async () => {
    try {
      const { conversation_id: conversationId, label } = await openContextThread({ type: 'ORDER', id: orderId });
      if (isInFront()) {
        navigation.navigate('ContextChat', { conversationId, label, contextType: 'ORDER', contextId: orderId });
      }
    } catch {
      if (isInFront()) navigation.navigate('Assistant');
    }
  };
  return { open: () => void run('ask', ask), busy };
}
