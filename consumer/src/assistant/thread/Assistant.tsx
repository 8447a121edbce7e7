import { ConversationGround } from '@marevo/ui';
import { useState } from 'react';
import type { ConsumerScreenProps } from '../../navigation/ConsumerScreen';
import { isRouteValue, paramsOf } from '../../navigation/params/paramRules';
import { isAssistantUnavailable } from '../isAssistantUnavailable';
import { unansweredConversation } from '../talk/talks';
import { AssistantUnavailable } from './AssistantUnavailable';
import { NewChat } from './NewChat';
import { ThreadFooter } from './ThreadFooter';
import { ThreadMessages } from './ThreadMessages';
import { useShopTalk } from './useShopTalk';
import { useThread } from './useThread';

type AssistantRoute = 'Assistant' | 'FarmAssistant' | 'AssetAssistant' | 'AiCommerce';

/**
 * Opens the named conversation with the shopping assistant, the one with unanswered words, or the customer's latest.
 * With `latest`, unanswered words don't count: another screen has just asked something, and the latest has the answer.
 */
export function Assistant({ route }: ConsumerScreenProps<AssistantRoute>) {
  const { conversationId, latest } = paramsOf(route.params);
  const [unanswered] = useState(unansweredConversation);
  const opened = isRouteValue(conversationId) ? conversationId : latest ? undefined : unanswered;
  return <ShopAssistant key={opened} opened={opened} />;
}

function ShopAssistant({ opened }: { opened: string | undefined }) {
  const thread = useThread(opened);
  const shop = useShopTalk(thread);
  const { failed } = shop.view;
  // A turn may fail because the assistant is unavailable. It is back once the conversation can be read again.
  const isGone = isAssistantUnavailable(failed?.error) && thread.readAt < (failed?.at ?? 0);
  if (thread.isUnavailable || isGone) return <AssistantUnavailable />;
  return (
    <>
      <ConversationGround>
        <NewChat />
        <ThreadMessages thread={thread} shop={shop} />
      </ConversationGround>
      <ThreadFooter thread={thread} shop={shop} />
    </>
  );
}
