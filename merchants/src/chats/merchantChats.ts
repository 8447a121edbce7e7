/*
 * Builds the chat interfaces for shops and restaurants and keeps one set per sign-in. The general
 * interface comes first, the customer one borrows its inbox, and the restaurant ones are copies
 * with other replies laid over them. Callers should ask for the set when they need it, since a
 * stored one goes on belonging to the earlier session.
 */
import { type HumanChatApi, makeHumanChatApi } from '@marevo/ui';
import { formQuery } from '@marevo/ui/client';
import { apiFetchLive } from '../api/apiFetch';
import { getLive } from '../api/call';
import { sessionRevision } from '../api/clientSession';
import { customerPairApi as pairsWithCustomers } from './customerPairApi';
import { foodQuickReplies, merchantQuickReplies } from './quickReplies';
import { savedReplies } from './savedReplies';

const PAGE = 40;

type InboxPage = Awaited<ReturnType<NonNullable<HumanChatApi['inboxPage']>>>;

function makeMerchantChats() {
  const chatApi: HumanChatApi = {
    ...makeHumanChatApi(apiFetchLive, '/merchants'),
    quickReplies: merchantQuickReplies,
    // The server is asked for saved replies when the thread has none at hand. Wholesale threads
    // are left out of that, so a closed one gets an empty list.
    replyTemplates: async (thread) => {
      const templates = merchantQuickReplies(thread);
      return templates.length > 0 || thread.kind === 'WHOLESALE_ORDER' ? { templates } : savedReplies(thread);
    },
    inboxPage: ({ q, kind, unread, after }) =>
      getLive<InboxPage>(
        `/merchants/chat/inbox${formQuery({ paged: 1, limit: PAGE, q, kind, unread: unread ? 1 : undefined, after })}`,
      ),
  };
  const customerPairApi = pairsWithCustomers(chatApi.inbox);
  // Has to be spread last, or the replies of the shop would win.
  const ofRestaurant: Pick<HumanChatApi, 'quickReplies' | 'replyTemplates'> = {
    quickReplies: foodQuickReplies,
    replyTemplates: async (thread) => ({ templates: foodQuickReplies(thread) }),
  };
  const foodChatApi = { ...chatApi, ...ofRestaurant };
  return {
    chatApi,
    customerPairApi,
    foodChatApi,
    foodPairApi: { ...customerPairApi, ...ofRestaurant },
    /** Offers neither support nor an officer. */
    foodMessageOnlyApi: { ...foodChatApi, startSupport: undefined, openDesk: undefined },
  };
}

let kept: { revision: number; chats: ReturnType<typeof makeMerchantChats> } | undefined;

/** The chats of the member who is signed in. They hold unsent texts, so each sign-in gets new ones. */
export function merchantChats() {
  const revision = sessionRevision();
  // Nothing is kept at first, so the first call builds a set too. Later calls return the same
  // object until the revision changes.
  if (kept?.revision !== revision) kept = { revision, chats: makeMerchantChats() };
  return kept.chats;
}
