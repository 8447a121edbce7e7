import { findLeftMessagesIn, repeatLeftMessages } from '../thread/unsent/useUnsentChat';
import type { ChatInboxProps } from './chatInboxProps';
import type { InboxFilter } from './inboxFilter';
import { useConversationPages } from './useConversationPages';

interface InboxReads extends Pick<ChatInboxProps, 'api' | 'pairApi' | 'assistant' | 'queryKey'> {
  search: string;
  filter: InboxFilter;
}

/** The lists behind the inbox, as far as the filter shows them: conversations with people, and with Marevo AI. */
export function useInboxReads({ api, pairApi, assistant, queryKey, search, filter }: InboxReads) {
  const unread = filter === 'NEW';
  const ofPeople = filter !== 'AI';
  const kind = ofPeople && !unread ? filter : '';
  const wanted = { q: search || undefined, kind: kind || undefined };

  const people = useConversationPages({
    enabled: ofPeople,
    queryKey: api.inboxPage ? [...queryKey, 'pages', search, kind, unread] : [...queryKey, search, kind],
    read: async (after) => {
      const page = api.inboxPage
        ? await api.inboxPage({ ...wanted, unread, after })
        : { entries: await api.inbox(wanted) };
      void findLeftMessagesIn(
        api,
        page.entries.filter(({ source }) => source !== 'MERCHANT_PAIR').map(({ id }) => id),
      );
      repeatLeftMessages(api);
      if (pairApi) repeatLeftMessages(pairApi);
      return page;
    },
  });

  const ofAssistant = useConversationPages({
    enabled: Boolean(assistant) && ['', 'AI', 'NEW'].includes(filter),
    queryKey: assistant?.threadPage
      ? [...queryKey, 'assistant-pages', search, unread]
      : [...queryKey, 'assistant', search],
    read: async (after) =>
      assistant?.threadPage
        ? assistant.threadPage(wanted.q, after, { unreadOnly: unread })
        : { entries: (await assistant?.threads(wanted.q)) ?? [] },
  });

  return { people, ofAssistant };
}
