import { useChatDraft } from '@marevo/ui';
import { accountKey } from '../api/clientSession';

/** The message being written in a conversation: the buyer's and the seller's are served on one phone. */
export const useUnsentWords = (conversation: string) => useChatDraft(accountKey(conversation));
