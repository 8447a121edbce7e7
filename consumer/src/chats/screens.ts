import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { needsId } from '../navigation/params/paramRules';

export const chatScreens = {
  ChatHistory: { load: async () => (await import('./list/ChatHistory')).ChatHistory },
  SupportThread: {
    load: async () => (await import('./support/SupportThread')).SupportThread,
    accepts: needsId('conversationId'),
  },
  MerchantChat: {
    load: async () => (await import('./merchant/MerchantChat')).MerchantChat,
    accepts: needsId('threadId'),
  },
  MerchantSearch: { load: async () => (await import('./merchant/MerchantSearch')).MerchantSearch },
  OpsChat: {
    load: async () => (await import('./ops/OpsChatScreen')).OpsChatScreen,
    accepts: needsId('threadId'),
  },
} satisfies Partial<ConsumerScreens>;
