import { useState } from 'react';
import { InlineAlert } from '../../controls/cards/InlineAlert';
import { SearchWhileTyping } from '../../controls/inputs/SearchWhileTyping';
import { Tabs } from '../../controls/tabs/Tabs';
import { ASSISTANT_FAB_CLEARANCE } from '../../layout/navigation/floatingAssistant';
import { useNetworkStatus } from '../../network/useNetworkStatus';
import { EmptyState } from '../../states/EmptyState';
import { LoadError } from '../../states/LoadError';
import { LoadingSkeleton } from '../../states/LoadingSkeleton';
import { useIsWide } from '../../surroundings/breakpoints';
import { TOKENS } from '../../theme/tokens';
import { formatChatTime } from '../conversation/chatTimes';
import { useWaitingChat } from '../thread/unsent/useUnsentChat';
import { AssistantItem, PersonItem } from './ConversationItem';
import { ConversationList } from './ConversationList';
import type { ChatInboxProps } from './chatInboxProps';
import { type Conversation, conversationsOf } from './conversations';
import { emptyInbox } from './emptyInbox';
import { InboxEnd } from './InboxEnd';
import { InboxHead } from './InboxHead';
import { type InboxFilter, inboxTabs } from './inboxFilter';
import { StartButtons } from './start/StartButtons';
import { SupportDialog } from './start/SupportDialog';
import { useChatStart } from './start/useChatStart';
import { useInboxReads } from './useInboxReads';

/** The user's conversations, newest first, and the ways to start one. */
export function ChatInbox(inbox: ChatInboxProps) {
  const { api, assistant, fill = false, simple = false, restaurant = false } = inbox;
  const startsDirectly = Boolean(inbox.directStart || inbox.directStartOnly);
  const wide = useIsWide('large');
  const { online } = useNetworkStatus();
  const [search, setSearch] = useState('');
  const [filter, setFilter] = useState<InboxFilter>('');
  const reads = useInboxReads({ ...inbox, search, filter });
  const start = useChatStart(inbox);
  const waitingChat = useWaitingChat(api, inbox.selectedId);
  const { people, ofAssistant } = reads;
  const rows = conversationsOf({
    entries: people.entries,
    assistantEntries: ofAssistant.entries,
    onlyNew: filter === 'NEW',
  });

  const renderRow = ({ time, entry, assistantEntry }: Conversation) => {
    const shared = { time: formatChatTime(time), simple };
    if (assistantEntry) return <AssistantItem {...shared} entry={assistantEntry} onOpen={assistant?.onOpen} />;
    const isPair = entry.source === 'MERCHANT_PAIR';
    const open = (isPair && inbox.onOpenMerchantPair) || inbox.onOpen;
    const calls = (isPair && inbox.pairApi) || api;
    return <PersonItem {...shared} api={calls} entry={entry} selected={entry.id === inbox.selectedId} onOpen={open} />;
  };

  const head = (
    <>
      <InboxHead title={inbox.title ?? 'Chat'} alerts={inbox.alerts} />
      {waitingChat && (
        <InlineAlert tone="warning" action={{ label: 'Open chat', onPress: () => inbox.onOpen(waitingChat) }}>
          A message of yours is not sent yet.
        </InlineAlert>
      )}
      <StartButtons inbox={inbox} start={start} offersAssistant={startsDirectly || wide || !fill} />
      <SearchWhileTyping
        label={simple ? 'Find a chat' : 'Search conversations'}
        placeholder="Name, message or order"
        onSearch={setSearch}
      />
      <Tabs
        variant="pill"
        accessibilityLabel="Show conversations"
        tabs={inboxTabs(inbox)}
        active={filter}
        onChange={(key) => setFilter(key as InboxFilter)}
      />
      {!online && (
        <InlineAlert tone="warning">
          You are offline. Conversations shown may be out of date. A message that waits is sent when you open its chat
          with a connection.
        </InlineAlert>
      )}
      <ReadFailure title="Could not refresh messages." list={people} />
      <ReadFailure title="Could not refresh Marevo AI chats." list={ofAssistant} />
    </>
  );

  const foot = (
    <>
      {rows.length === 0 &&
        (people.isFirstRead || ofAssistant.isFirstRead ? (
          <LoadingSkeleton rows={5} label="Loading conversations" />
        ) : (
          !people.error &&
          !ofAssistant.error && (
            <EmptyState
              {...emptyInbox({
                search,
                filter,
                restaurant,
                kinds: inbox.kinds,
                hasSupport: Boolean(api.startSupport),
                hasContacts: Boolean(assistant || api.startSupport || api.openDesk),
              })}
            />
          )
        ))}
      <InboxEnd {...reads} />
    </>
  );

  return (
    <>
      <ConversationList
        rows={rows}
        renderRow={renderRow}
        fill={fill}
        bottomSpace={wide || startsDirectly ? TOKENS.space[5] : ASSISTANT_FAB_CLEARANCE}
        head={head}
        foot={foot}
      />
      <SupportDialog start={start} topics={inbox.supportTopics} restaurant={restaurant} />
    </>
  );
}

type List = ReturnType<typeof useInboxReads>['people' | 'ofAssistant'];

function ReadFailure({ title, list }: { title: string; list: List }) {
  return (
    list.error && (
      <LoadError compact title={title} error={list.error} onRetry={list.refresh} retrying={list.isReading} />
    )
  );
}
