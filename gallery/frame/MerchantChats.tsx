import { CommerceThreadContext, merchantChats, SUPPORT_TOPICS } from '@marevo/merchants/parts';
import { ChatThread, ChatWorkspace } from '@marevo/ui';
import { useState } from 'react';

const KINDS = ['CUSTOMER', 'MERCHANT', 'SUPPORT'] as const;

interface MerchantChatsProps {
  /** Opens this conversation alone. */
  threadId?: string;
  /** Shows the chats of a restaurant: they have replies of their own for meals, and none goes to an officer. */
  restaurant?: boolean;
  onBack: () => void;
}

/** The chats of a business. The chats with its customers have calls of their own. */
export function MerchantChats({ threadId, restaurant = false, onBack }: MerchantChatsProps) {
  const { chatApi, customerPairApi, foodMessageOnlyApi, foodPairApi } = merchantChats();
  const [chosen, setChosen] = useState(threadId ? { id: threadId, isPair: false } : undefined);
  const api = restaurant ? foodMessageOnlyApi : chatApi;
  const pairApi = restaurant ? foodPairApi : customerPairApi;
  if (chosen) {
    return (
      <ChatThread
        simple
        api={chosen.isPair ? pairApi : api}
        threadId={chosen.id}
        onBack={threadId ? onBack : () => setChosen(undefined)}
        renderThreadContext={(thread) => <CommerceThreadContext thread={thread} />}
      />
    );
  }
  return (
    <ChatWorkspace
      simple
      directStart
      title="Chats"
      api={api}
      pairApi={pairApi}
      restaurant={restaurant}
      queryKey={['merchant-chats', restaurant]}
      kinds={KINDS}
      supportTopics={SUPPORT_TOPICS}
      onOpen={(id) => setChosen({ id, isPair: false })}
      onOpenMerchantPair={(id) => setChosen({ id, isPair: true })}
    />
  );
}
