import { queryOptions } from '@tanstack/react-query';
import { getSupportConversation } from '../../api/calls/support';

export const supportThreadQuery = (conversationId: string) =>
  queryOptions({
    queryKey: ['support-thread', conversationId],
    queryFn: () => getSupportConversation(conversationId),
  });
