import { useOfKeptForm } from '@marevo/ui/writes';
import { accountKey } from '../../api/clientSession';
import { useCustomerForm } from '../../shared/useCustomerForm';
import { NO_WORDS } from '../useNextMessage';

/** The support conversation in which something was typed last. If it is gone, its `words` wait for the next one. */
export const useLastConversation = () => useCustomerForm('written to support', { conversationId: '', words: '' });

/** The id of that conversation, if a half-written message still stands there. Another conversation would hide it. */
export function useHalfWritten(): string | false {
  const { conversationId } = useLastConversation().values;
  const words = [accountKey(`message ${supportRecord(conversationId)}`)];
  return useOfKeptForm(words, NO_WORDS, ({ text }) => text.trim() !== '') && conversationId;
}

export const supportRecord = (conversationId: string) => `support ${conversationId}`;
