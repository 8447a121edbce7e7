/*
 * Plays a whole chat screen, with head, message list and composer, on made-up messages. Page picks
 * a view, and its key gives Conversation fresh state each time, filled by firstMessages from one
 * of two fixed lists. New messages, from the composer or the button in the head, are added at the
 * end; older ones come in blocks of 40 after a short delay. Nothing is stored, so a change of view
 * discards what was written.
 */
import {
  Avatar,
  ChatComposer,
  ChatIconButton,
  type ChatListMessage,
  ConversationHeader,
  EmptyState,
  InlineAlert,
  MessageList,
  RemoteImage,
  Tabs,
  TypingIndicator,
} from '@marevo/ui';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { drawnPicture } from '../../frame/drawnPicture';

export const bare = true;

const MINUTE = 60_000;
/**
 * The clock is read at each call, so messages made at load keep fixed times while new ones get the
 * present.
 */
const ago = (minutes: number) => new Date(Date.now() - minutes * MINUTE).toISOString();
const nothing = () => undefined;
/**
 * The author's side and label are spread into the messages; as const keeps 'them' a literal, which
 * the message type asks for.
 */
const them = { author: 'them', senderLabel: 'Nakato Sarah' } as const;
const me = { author: 'me' } as const;

const PHOTO = drawnPicture({ width: 200, height: 140, color: '#00A896' });

/**
 * Ordered from oldest to newest, with the minutes falling from 576,000, which is 400 days, to 1.
 * The gaps differ on purpose: a year, days, and runs a minute apart by one author. The entries by
 * "me" go through the states read, sent, failed, queued and sending.
 */
const STATES: ChatListMessage[] = [
  { ...them, id: 'a1', createdAt: ago(60 * 24 * 400), body: 'Good morning. Do you deliver to Mukono?' },
  { ...me, id: 'a2', createdAt: ago(60 * 24 * 3), body: 'We do, every Tuesday and Friday.', state: 'read' },
  { id: 'a3', author: 'system', createdAt: ago(60 * 24 * 3 - 1), body: 'Nakato Sarah chose another pickup point.' },
  { ...them, id: 'b1', createdAt: ago(60 * 25), context: 'Order 20418', body: 'Where is my order?' },
  { ...them, id: 'b2', createdAt: ago(60 * 25 - 1), body: 'The rider called me an hour ago.' },
  {
    ...them,
    id: 'b3',
    createdAt: ago(60 * 25 - 2),
    body: 'He said that he stands at the gate of the school behind the market, but nobody is there, and I have to leave for work in a quarter of an hour. https://example.com/a-very-long-address-without-any-space-that-must-break-somewhere',
  },
  { ...me, id: 'c1', createdAt: ago(40), body: 'I am calling him.', state: 'read' },
  { ...me, id: 'c2', createdAt: ago(39), body: 'He is two minutes away.', state: 'sent' },
  {
    ...them,
    id: 'c3',
    createdAt: ago(30),
    text: 'A photo of the parcel',
    body: <RemoteImage uri={PHOTO} accessibilityLabel="A parcel" style={{ width: 200, height: 140 }} />,
  },
  { ...me, id: 'd1', createdAt: ago(3), body: 'Ok', state: 'failed', onRetry: nothing, onEdit: nothing },
  { ...me, id: 'd2', createdAt: ago(2), body: 'Is it complete?', state: 'queued' },
  { ...me, id: 'd3', createdAt: ago(1), body: 'Please count the boxes.', state: 'sending' },
];

/**
 * In every seven messages the first three are theirs and the next four mine. The times are nine
 * minutes apart: the first is 18,000 minutes old, or 12.5 days, and the last 9 minutes. The
 * sentence is repeated zero to four times for rows of different height, and trim removes the space
 * that is left at the end.
 */
const MANY: ChatListMessage[] = Array.from({ length: 2000 }, (_, index) => ({
  ...(index % 7 < 3 ? them : { ...me, state: 'read' }),
  id: `m${index}`,
  createdAt: ago((2000 - index) * 9),
  body: `Message ${index + 1}. ${'The matooke is fresh today. '.repeat(index % 5)}`.trim(),
}));

const VIEWS = [
  { key: 'states', label: 'All states' },
  { key: 'comfortable', label: 'Comfortable' },
  { key: 'older', label: 'Older pages' },
  { key: 'many', label: '2,000' },
  { key: 'empty', label: 'Empty' },
];

export function Page() {
  const [view, setView] = useState('states');
  return (
    <View style={styles.page}>
      <Tabs tabs={VIEWS} active={view} onChange={setView} accessibilityLabel="View" />
      <Conversation key={view} view={view} />
    </View>
  );
}

function Conversation({ view }: { view: string }) {
  // Passed as a function so that the list is chosen on mount only and not on each render.
  const [messages, setMessages] = useState(() => firstMessages(view));
  const [draft, setDraft] = useState('');
  const [loadingOlder, setLoadingOlder] = useState(false);
  // Begins with 40 messages and grows by 40, so the fourth load reaches 200 and ends the paging,
  // though MANY holds more.
  const hasOlder = view === 'older' && messages.length < 200;
  const comfortable = view === 'comfortable';

  // Uses the updater form, so two quick additions both count. The id takes the list's length:
  // after twelve messages comes "new12", then "new13". The prefix keeps it apart from the ids in
  // MANY.
  const add = (message: Omit<ChatListMessage, 'id' | 'createdAt'>) =>
    setMessages((now) => [...now, { ...message, id: `new${now.length}`, createdAt: ago(0) }]);
  // The flag is raised at once and lowered together with the new messages, so the list can show
  // that it is loading for the 600 ms between.
  const loadOlder = () => {
    setLoadingOlder(true);
    setTimeout(() => {
      setLoadingOlder(false);
      // Takes a longer piece from the end of MANY: with 40 shown it is slice(-80), so the same 40
      // stay last and 40 older ones appear before them with their ids unchanged.
      setMessages((now) => MANY.slice(-now.length - 40));
    }, 600);
  };
  return (
    <>
      <ConversationHeader
        title="Nakato Sarah Namubiru of the Nakasero Market Traders"
        subtitle="Order 20418 · Customer"
        avatar={<Avatar name="Nakato Sarah" kind="customer" size={40} />}
        onBack={nothing}
        actions={
          <ChatIconButton
            icon="message"
            label="Let them write"
            onPress={() => add({ ...them, body: 'One more thing.' })}
          />
        }
      />
      <MessageList
        messages={messages}
        hasOlder={hasOlder}
        loadingOlder={loadingOlder}
        onLoadOlder={loadOlder}
        intro={<InlineAlert tone="info">Messages are for talking only.</InlineAlert>}
        empty={<EmptyState icon="chats" title="No messages yet" />}
        trailing={view === 'states' && <TypingIndicator label="Nakato Sarah is writing…" />}
        comfortable={comfortable}
      />
      <View style={styles.composer}>
        <ChatComposer
          value={draft}
          onChangeText={setDraft}
          onSend={() => {
            // The text is the draft of this render, so clearing the field afterwards doesn't touch
            // the message.
            add({ ...me, body: draft, state: 'sent' });
            setDraft('');
          }}
          placeholder="Write a message"
          comfortable={comfortable}
          leading={<ChatIconButton icon="camera" label="Add a photo" />}
        />
      </View>
    </>
  );
}

/**
 * The views "states" and "comfortable" share STATES, and "older" starts with messages 1961 to
 * 2000. The lists are returned without a copy, which works because the updates above build new
 * arrays instead of changing these.
 */
function firstMessages(view: string): ChatListMessage[] {
  if (view === 'empty') return [];
  if (view === 'many') return MANY;
  return view === 'older' ? MANY.slice(-40) : STATES;
}

const styles = StyleSheet.create({ page: { flex: 1, height: '100%' }, composer: { padding: 8 } });
