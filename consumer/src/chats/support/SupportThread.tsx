import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { useBackToChats } from '../useBackToChats';
import { useFreshChats } from '../useFreshChats';
import { SupportConversation } from './SupportConversation';

export function SupportThread({ route }: ConsumerScreenProps<'SupportThread'>) {
  useFreshChats();
  return <SupportConversation conversationId={route.params.conversationId} onBack={useBackToChats()} />;
}
