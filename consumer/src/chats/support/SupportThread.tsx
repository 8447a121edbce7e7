import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useBackToChats } from '../useBackToChats';
import { useFreshChats } from '../useFreshChats';
import { SupportConversation } from './SupportConversation';

export function SupportThread({ route }: ConsumerScreenProps<'SupportThread'>) {
  useFreshChats();
  const { conversationId } = route.params;
  return <SupportConversation key={conversationId} conversationId={conversationId} onBack={useBackToChats()} />;
}
