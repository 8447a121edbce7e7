import { queryOptions } from '@tanstack/react-query';
import type { HumanChatApi } from '../humanChatApi';
import type { HumanChatThread } from '../humanChatThread';

/** The replies that suit a thread. They are read anew each time the list opens. */
export function savedRepliesQuery(api: HumanChatApi, thread: HumanChatThread) {
  const { thread_id, order_id, kind, counterpart_type, product_context } = thread;
  const read = async () => (await api.replyTemplates?.(thread))?.templates ?? [];
  return queryOptions({
    // New messages make a new thread record but no new replies.
    queryKey: ['reply-templates', thread_id, order_id, kind, counterpart_type, product_context?.merchant_product_id],
    queryFn: read,
    enabled: api.replyTemplates !== undefined,
    gcTime: 0,
    retry: false,
    refetchOnWindowFocus: false,
  });
}
