/*
 * Asks the server for the thread with a shop, then refreshes the chats and goes to the
 * conversation. The whole run goes through `useOneAction`, so that a second tap meanwhile starts
 * no second chat.
 */
import { useOneAction } from '@marevo/ui/writes';
import { useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import { openMerchantThread } from '../../api/calls/messages';
import type { ConsumerNavigation } from '../../navigation/ConsumerScreen';
import type { ConsumerRouteParams } from '../../navigation/routes';
import { useIsInFront } from '../../navigation/useIsInFront';
import { refreshChats } from '../chatsQuery';

type MerchantChatStart = Omit<ConsumerRouteParams['MerchantChat'], 'threadId' | 'parts'> & {
  merchantId: string;
  /** The product is a spare part. */
  parts?: boolean;
};

/** Opens the conversation with a shop, and starts it when there is none. The caller shows `busy` and `error`. */
export function useOpenMerchantChat() {
  const navigation = useNavigation<ConsumerNavigation>();
  const queries = useQueryClient();
  const isInFront = useIsInFront();
  const { busy, run } = useOneAction();
  const [error, setError] = useState<unknown>();

  const openChat = ({ merchantId, productId, orderId, title, parts }: MerchantChatStart) =>
    run('open', async () => {
      setError(undefined);
      let threadId: string;
      try {
        ({ thread_id: threadId } = await openMerchantThread({ merchantId, productId, orderId }));
      } catch (failure) {
        // Kept for the caller to show, not thrown. Without a thread id there is nothing to go to,
        // so the run ends here.
        setError(failure);
        return;
      }
      refreshChats(queries);
      // The answer may come after the customer has moved on, and navigating then would pull them
      // away. The thread exists all the same, so the chats are refreshed before this check.
      if (!isInFront()) return;
      navigation.navigate('MerchantChat', {
        threadId,
        title,
        merchantId,
        productId,
        orderId,
        parts: parts || undefined,
      });
    });

  return { openChat, busy, error };
}
