import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';

export const chatScreens = {
  ChatHistory: { load: async () => (await import('./list/ChatHistory')).ChatHistory },
  SupportThread: {
    load: async () => (await import('./support/SupportThread')).SupportThread,
    ids: ['conversationId'],
    accepts: needsId('conversationId'),
  },
  MerchantChat: {
    load: async () => (await import('./merchant/MerchantChat')).MerchantChat,
    ids: ['threadId'],
    accepts: needsId('threadId'),
  },
  MerchantSearch: { load: async () => (await import('./merchant/MerchantSearch')).MerchantSearch },
  OpsChat: {
    load: async () => (await import('./ops/OpsChatScreen')).OpsChatScreen,
    ids: ['threadId'],
    accepts: needsId('threadId'),
  },
} satisfies Partial<ConsumerScreens>;
