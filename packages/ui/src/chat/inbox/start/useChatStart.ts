import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { errorMessage } from '../../../network/errorMessage';
import { useIsMounted } from '../../../writes/useIsMounted';
import { useOneAction } from '../../../writes/useOneAction';
import type { ChatInboxProps } from '../chatInboxProps';
import { useSupportRequest } from './useSupportRequest';

/** Starts a chat with the support, after a question, or with the partner officer. */
export function useChatStart(inbox: ChatInboxProps) {
  const { queryKey, onOpen, restaurant, requestSupport, onSupportShown } = inbox;
  const { startSupport, openDesk } = inbox.api;
  const queries = useQueryClient();
  const isMounted = useIsMounted();
  const { running, run } = useOneAction();
  const request = useSupportRequest(inbox.api, Boolean(inbox.supportTopics));
  const [asking, setAsking] = useState(false);
  const [error, setError] = useState<string>();

  const start = (name: 'support' | 'officer', open: () => Promise<{ thread_id: string }>) =>
    void run(name, async () => {
      setError(undefined);
      const opened = await open().catch((failure: unknown) => setError(errorMessage(failure)));
      if (!opened) return;
      setAsking(false);
      void queries.invalidateQueries({ queryKey });
      if (isMounted()) onOpen(opened.thread_id);
    });

  const ask = (asks: boolean) => {
    setError(undefined);
    setAsking(asks);
  };

  const asksAtOnce = restaurant && requestSupport && startSupport !== undefined;
  const askAtOnce = useEffectEvent(() => {
    ask(true);
    onSupportShown?.();
  });
  useEffect(() => {
    if (asksAtOnce) askAtOnce();
  }, [asksAtOnce]);

  return {
    running,
    request,
    asking,
    ask,
    /** Why the last attempt failed. */
    error,
    startSupport: startSupport && (() => start('support', () => request.send(startSupport))),
    openOfficer: openDesk && (() => start('officer', () => openDesk('OFFICER'))),
  };
}

export type ChatStart = ReturnType<typeof useChatStart>;
