import type { ConsumerScreens } from '../navigation/ConsumerScreen';
import { comingLater } from '../navigation/comingLater';
import { needsId } from '../navigation/params/paramRules';

export const chatScreens = {
  ChatHistory: { load: comingLater },
  SupportThread: { load: comingLater, accepts: needsId('conversationId') },
  MerchantChat: { load: comingLater, accepts: needsId('threadId') },
  MerchantSearch: { load: comingLater },
  OpsChat: { load: comingLater, accepts: needsId('threadId') },
} satisfies Partial<ConsumerScreens>;
