import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useFreshChats } from '../chatsQuery';
import { useBackToChats } from '../useBackToChats';
import { SupportConversation } from './SupportConversation';

export function SupportThread({ route }: ConsumerScreenProps<'SupportThread'>) {
  useFreshChats();
  return <SupportConversation conversationId={route.params.conversationId} onBack={useBackToChats()} />;
}
