import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { markMerchantThreadRead } from '../../api/calls/messages';
import { refreshChats } from '../chatsQuery';

/** Tells the server that the customer has seen the messages, once they are there and whenever their number changes. */
export function useMerchantReadMark(threadId: string, count: number | undefined): void {
  const queries = useQueryClient();
  useEffect(() => {
    if (count === undefined) return;
    markMerchantThreadRead(threadId).then(
      () => refreshChats(queries),
      () => undefined,
    );
  }, [threadId, count, queries]);
}
