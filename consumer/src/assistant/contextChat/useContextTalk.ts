/*
 * Runs the chat about one order or refund: the stored thread comes from a query, while the words
 * being written and sent live in a talk object shared by conversation id. useTalk joins the two
 * into the view. sendText turns words into a turn, hands it to the talk to send, and has the
 * thread read again once an answer came. The ctx it returns lets blocks in an answer send text and
 * follow links, but gives them empty handlers for everything that would act.
 */
import { shortRequestKey } from '@marevo/ui/writes';
import { queryOptions, useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useMemo } from 'react';
import { getAssistantThread } from '../../api/calls/assistant';
import type { ShopAssistantMessage } from '../../records/assistant/ShopAssistantMessage';
import type { ShopAssistantBlockContext } from '../blocks/BlockContext';
import { sendTurn } from '../talk/sendTurn';
import { talkAbout } from '../talk/talks';
import { useTalk } from '../talk/useTalk';
import { useWaitingDrafts } from '../talk/useWaitingDrafts';
import { useBlockLinks } from '../useBlockLinks';
import type { ContextChatParams } from './resolvedContext';

/** The newest messages, oldest first. */
async function readThread(conversationId: string): Promise<ShopAssistantMessage[]> {
  const { messages } = await getAssistantThread({ conversationId, limit: 50 });
  // reverse() works in place, so the copy keeps the answer of the call as it came.
  return [...messages].reverse();
}

const contextThreadQuery = (conversationId: string) =>
  queryOptions({
    queryKey: ['assistant-context-thread', conversationId],
    queryFn: () => readThread(conversationId),
    retry: false,
  });

/**
 * One shared array, so that a thread without data hands useTalk the same reference on every
 * render.
 */
const NO_MESSAGES: ShopAssistantMessage[] = [];
const nothing = () => undefined;

/** The customer's questions about one order or refund. */
export function useContextTalk({ conversationId, contextType: type, contextId: id }: ContextChatParams) {
  const queries = useQueryClient();
  const thread = useQuery(contextThreadQuery(conversationId));
  const { data: messages = NO_MESSAGES } = thread;
  const talk = useMemo(() => talkAbout(conversationId), [conversationId]);
  const view = useTalk(talk, messages);
  // Rebuilt only when type or id changes; a new object on each render would also renew sendText
  // and ctx.
  const context = useMemo(() => ({ type, id }), [type, id]);
  // Undefined while the thread has not loaded, '' when it loaded empty, otherwise the id of its
  // last message, so an empty thread can be told from an unread one.
  const after = thread.data && (messages.at(-1)?.message_id ?? '');

  const readAgain = useCallback(
    () => queries.invalidateQueries({ queryKey: contextThreadQuery(conversationId).queryKey }),
    [queries, conversationId],
  );
  const hasWaitingDraft = useWaitingDrafts({ context }, readAgain);

  const sendText = useCallback(
    (words: string) => {
      const text = words.trim();
      if (text === '') return;
      // The turn is passed as a function, so a new request key is made only if the talk asks for
      // one.
      const turn = talk.turnFor(text, () => ({ id: shortRequestKey(), text, after }));
      void talk.say(turn, async () => {
        const answer = await sendTurn(turn, { context, readNow: () => readThread(conversationId) });
        // Awaited inside the work given to say, so that work ends after the thread was read again.
        if (answer) await readAgain();
      });
    },
    [talk, after, context, conversationId, readAgain],
  );

  const links = useBlockLinks();
  const busy = view.sending !== undefined;
  // The assistant only speaks of the order here: no part of an answer acts.
  const ctx = useMemo<ShopAssistantBlockContext>(
    () => ({
      ...links,
      sendText,
      sendAction: nothing,
      saveProduct: nothing,
      requestCancel: nothing,
      busy,
      isLive: false,
    }),
    [links, sendText, busy],
  );
  return { thread, messages, view, setDraft: talk.setDraft, busy, sendText, ctx, hasWaitingDraft };
}
