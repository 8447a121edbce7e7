/*
 * Shows the conversation named by the route's `leadId`, and calls `useFreshChats` alongside it.
 */
import { useFreshChats } from '../../chats/chatsQuery';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { AssetConversation } from './AssetConversation';

export function AssetLead({ route }: ConsumerScreenProps<'AssetLead'>) {
  useFreshChats();
  return <AssetConversation id={route.params.leadId} />;
}
