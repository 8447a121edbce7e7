import { queryOptions } from '@tanstack/react-query';
import {
  getMerchantChatState,
  getMerchantThread,
  type MerchantChatMessage,
  searchMerchantsToMessage,
} from '../../api/calls/messages';
import { unsentMerchantChat } from './UnsentMerchantChat';

export interface MerchantThread {
  messages: MerchantChatMessage[];
  /** The client ids of the customer's messages that had arrived before this read, so that `messages` has them. */
  includes: string[];
}

export const merchantThreadQuery = (threadId: string) =>
  queryOptions({
    queryKey: ['merchant-thread', threadId],
    queryFn: async (): Promise<MerchantThread> => {
      const includes = unsentMerchantChat(threadId).sentIds();
      // A kept answer may be older than the message that was just sent, which would then show nowhere.
      return { messages: await getMerchantThread(threadId, { live: includes.length > 0 }), includes };
    },
  });

export const merchantStateQuery = (threadId: string) =>
  queryOptions({ queryKey: ['merchant-thread-state', threadId], queryFn: () => getMerchantChatState(threadId) });

export const merchantSearchQuery = (words: string) =>
  queryOptions({ queryKey: ['merchant-search', words], queryFn: () => searchMerchantsToMessage(words) });
