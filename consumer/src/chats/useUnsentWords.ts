import { useChatDraft } from '@marevo/ui';
import { accountKey } from '../api/clientSession';

/** The message being written in a conversation. Kept by account: buyer and seller may be served on one phone. */
export const useUnsentWords = (conversation: string) => useChatDraft(accountKey(conversation));
