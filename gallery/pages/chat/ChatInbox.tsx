/*
 * Shows the chat inbox in a set of named states, one tab for each. STATES maps a name to a
 * function that builds the inbox's props: agent and merchant give the two basic sets, and the
 * entries change single calls or flags on top. State runs that function once when its tab opens
 * and hands the result to ChatWorkspace, or to ChatInbox or ChatWithButtons for the two extra
 * tabs. Calls go to a sandbox world unless a state replaces them with fixed entries, an error or a
 * promise that stays pending.
 */
import {
  ChatInbox,
  ChatWithButtons,
  ChatWorkspace,
  type HumanChatApi,
  makeHumanChatApi,
  Tabs,
  ThemedText,
} from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { openSandboxWorld } from '../../frame/openSandboxWorld';

export const bare = true;

type Inbox = ComponentProps<typeof ChatInbox>;
type Entry = Awaited<ReturnType<HumanChatApi['inbox']>>[number];

/** The agent's chats in a world of the local platform API. */
function chats(situation: string): HumanChatApi {
  // The world is opened once per api and kept as a promise. Requests made before it is ready wait
  // for it, and later ones get the same world.
  const world = openSandboxWorld(situation);
  return makeHumanChatApi(async (path, options) => (await world)(path, options), '/agents/commerce');
}

/**
 * A promise that doesn't settle holds a call in its loading state for as long as the tab is open.
 */
const never = () => new Promise<never>(() => undefined);
/**
 * Rejects with a TypeError that carries no status, the way fetch reports a lost connection, in
 * contrast to the refusal with status 422 below.
 */
const fail = async () => {
  throw new TypeError('Network request failed');
};
/**
 * Times are counted back from now, so the samples keep their age whenever the gallery is loaded.
 */
const ago = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

/**
 * The index drives the id, title, time and order: entry(2) is "Customer 2", last active 14 hours
 * ago, with order-104202. The fields are spread last and so win over these defaults.
 */
const entry = (index: number, fields: Partial<Entry> = {}): Entry => ({
  id: `${index}`,
  source: 'CHAT',
  kind: 'CUSTOMER',
  thread_kind: null,
  title: `Customer ${index}`,
  preview: 'Is it ready?',
  last_activity_at: ago(index * 7),
  unread_count: 0,
  avatar_url: null,
  order_id: `order-${104200 + index}`,
  case_status: null,
  access: 'OPEN',
  ...fields,
});

/**
 * Covers the extremes as well as the kinds: a long name with 120 unread messages, an empty
 * preview, a chat without an order, and one that is resolved and read-only. The rising index puts
 * the newest first.
 */
const OF_ALL_KINDS: Entry[] = [
  entry(1, {
    title: 'Nakato Sarah Namubiru Kyomuhendo Businge',
    unread_count: 120,
    preview: 'Good morning! '.repeat(12),
  }),
  entry(2, { kind: 'RIDER', title: 'Brian Ssali', preview: '' }),
  entry(3, {
    kind: 'MERCHANT',
    thread_kind: 'WHOLESALE_ORDER',
    title: 'Kasozi General Store',
    source: 'MERCHANT_PAIR',
  }),
  entry(4, { kind: 'SUPPORT', thread_kind: 'PARTNER_OFFICER', title: 'Ruth Akello', order_id: null }),
  entry(5, { kind: 'SUPPORT', title: 'Marevo Support', case_status: 'RESOLVED', access: 'READ_ONLY' }),
  entry(6, { kind: 'FACILITY', title: 'Wandegeya collection point' }),
];

const ASSISTANT: Inbox['assistant'] = {
  threads: async () => [
    {
      conversation_id: 'a',
      label: 'Stock for the weekend',
      context_type: null,
      preview: 'Order 20 more bags of rice.',
      last_message_at: ago(3),
      unread_count: 1,
    },
  ],
  onOpen: () => undefined,
  onNew: () => undefined,
};

/** Three pages of conversations. */
const inPages: HumanChatApi['inboxPage'] = async ({ after = '0' }) => {
  // The cursor is the number of entries already given. '0' yields 1 to 8 and the cursor '8', '8'
  // yields 9 to 16 and '16', and '16' yields 17 to 24 with null, which ends the list.
  const first = Number(after);
  return {
    entries: Array.from({ length: 8 }, (_, index) => entry(first + index + 1)),
    next_cursor: first < 16 ? `${first + 8}` : null,
  };
};

/**
 * The order of the spreads counts: openDesk is taken out of the sandbox api first, and the change
 * of a state comes last, so it can replace any call.
 */
const agent = (change: Partial<HumanChatApi> = {}, situation = 'agent with customers and orders') => ({
  api: { ...chats(situation), openDesk: undefined, ...change },
  simple: true,
  directStart: true,
  kinds: ['SUPPORT', 'AGENT'] as const,
  supportTopics: [
    { label: 'Order problem', icon: 'package' },
    { label: 'Money problem', icon: 'wallet' },
  ] as const,
});
/**
 * The fixed entries stand in for the inbox call only; other calls still reach the sandbox unless a
 * state changes them.
 */
const merchant = (change: Partial<HumanChatApi> = {}) => ({
  api: { ...chats('agent'), inbox: async () => OF_ALL_KINDS, ...change },
  kinds: ['CUSTOMER', 'MERCHANT', 'RIDER', 'FACILITY', 'SUPPORT'] as const,
  assistant: ASSISTANT,
  alerts: <ThemedText>Switches for alerts stand here.</ThemedText>,
});

/**
 * The values are functions, so a state's api and its sandbox world are made when its tab is opened
 * and not for all tabs at load.
 */
const STATES: Record<string, () => Pick<Inbox, 'api' | 'kinds'> & Partial<Inbox>> = {
  Agent: agent,
  Merchant: merchant,
  'In pages': () => merchant({ inboxPage: inPages }),
  'Simple merchant': () => ({ ...merchant(), simple: true }),
  // Only the topics are borrowed from agent; the api that agent() makes along the way is dropped.
  Restaurant: () => ({ ...merchant(), restaurant: true, supportTopics: agent().supportTopics }),
  'Restaurant that asks for help': () => ({
    ...merchant(),
    restaurant: true,
    requestSupport: true,
    supportTopics: agent().supportTopics,
  }),
  'Direct start only': () => ({ ...merchant(), simple: true, directStartOnly: true }),
  Empty: () => agent({ inbox: async () => [] }),
  Loading: () => agent({ inbox: never }),
  Failed: () => agent({ inbox: fail }),
  'Start refused': () =>
    agent({
      // The error carries a message and a status, as an answer from the server would, so this
      // start is refused rather than lost.
      startSupport: async () => Promise.reject(Object.assign(new Error('Choose another topic.'), { status: 422 })),
    }),
  'Start not answered': () => agent({ startSupport: fail }),
  '500 chats': () => agent({}, 'busy chats'),
};

/**
 * Without retries the failed state shows at once. A gcTime of 0 drops a result as soon as nothing
 * uses it, so coming back to a tab loads afresh.
 */
const QUERIES = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });
const PARTIES = [
  { with: 'RIDER', label: 'Chat with delivery partner' },
  { with: 'FACILITY', label: 'Chat with collection point' },
];

export function Page() {
  const [name, setName] = useState('Agent');
  // The last two tabs have no entry in STATES; State falls back to agent for them and changes only
  // what is drawn around the api.
  const tabs = [...Object.keys(STATES), 'In a page', 'Delivery'].map((label) => ({ key: label, label }));
  return (
    <QueryClientProvider client={QUERIES}>
      <View style={styles.page}>
        <Tabs tabs={tabs} active={name} onChange={setName} accessibilityLabel="State" />
        <State key={name} name={name} />
      </View>
    </QueryClientProvider>
  );
}

function State({ name }: { name: string }) {
  // The initialiser runs once per mount, so the api stays the same object over renders. The key
  // that Page sets to the name forces a new mount, and with it a new api, when the tab changes.
  const [inbox] = useState(() => (STATES[name] ?? agent)());
  const [opened, setOpened] = useState('');
  // The name is in the query key because all states share one client; under a common key they
  // would show each other's results.
  const shared = { ...inbox, queryKey: [name], onOpen: setOpened };
  // This return has to stay below the hooks, which React needs to run in the same order on every
  // render.
  if (name === 'Delivery') {
    return (
      <View style={styles.part}>
        <ChatWithButtons client={inbox.api} fulfillmentGroupId="none" options={PARTIES} onOpened={setOpened} />
      </View>
    );
  }
  return (
    <>
      {opened !== '' && <ThemedText>{`Opened: ${opened}`}</ThemedText>}
      {name === 'In a page' ? (
        <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.part}>
          <ChatInbox {...shared} />
        </ScrollView>
      ) : (
        <ChatWorkspace {...shared} />
      )}
    </>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, height: '100%' }, part: { padding: 16 } });
