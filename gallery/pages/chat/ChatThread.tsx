/*
 * Shows one chat thread in many conditions, chosen by tab. An entry in STATES makes an api over a
 * signed-in sandbox world, with single calls replaced to slow down, fail, close or reshape the
 * conversation. Conversation first asks that api's inbox for a chat and then gives the id of the
 * first hit to ChatThread. The apis are kept in a map outside the components, so they outlive a
 * change of tab, while query results do not.
 */
import {
  ChatThread,
  configureFileLinks,
  type HumanChatApi,
  ListGroup,
  ListRow,
  makeHumanChatApi,
  Tabs,
  ThemedText,
} from '@marevo/ui';
import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { signInToSandbox } from '../../frame/openSandboxWorld';

export const bare = true;

type Thread = Awaited<ReturnType<HumanChatApi['thread']>>;

/** The agent's chats in a world of the local platform API, with something changed. */
function chats(
  situation = 'agent with customers and orders',
  change: (api: HumanChatApi) => Partial<HumanChatApi> = () => ({}),
) {
  // Signing in starts at once, and its promise is shared by all requests of this api.
  const world = signInToSandbox(situation);
  const api = makeHumanChatApi(async (path, options) => {
    const { address, request } = await world;
    // The address is known only after signing in, so the links are set up here, before the request
    // whose answer may contain them.
    configureFileLinks((link) => address + link);
    return request(path, options);
  }, '/agents/commerce');
  // The change receives the untouched api, so a replacement can call the real method and alter its
  // answer. Calls it doesn't name stay as they are.
  return { ...api, ...change(api) };
}

type RenderContext = ComponentProps<typeof ChatThread>['renderMessageContext'];

const PRODUCTS = ['Super Rice 5 kg', 'Phone with radio and torch, black, with a charger for the car'];

/** The first half of a conversation is about one product, the rest about another. */
const aboutProducts =
  (api: HumanChatApi): HumanChatApi['thread'] =>
  async (id, options) => {
    const page = await api.thread(id, options);
    // The split is made for each page on its own. With five messages the middle is 2.5, so indexes
    // 0 to 2 get the first product and 3 and 4 the second.
    const messages = page.messages.map((message, index, { length }) => {
      const product_id = String(PRODUCTS[index < length / 2 ? 0 : 1]);
      return { ...message, product_id, product_context: {} };
    });
    return { ...page, messages };
  };

const productMeant: RenderContext = ({ product_id: name }) => (
  <ListGroup>
    <ListRow title={name ?? 'An order'} subtitle="In stock" icon="package" />
  </ListGroup>
);

/**
 * What a tab needs: how to make its api, and optionally which chat to open and how to draw it.
 * Without a find text the first chat of the inbox is taken.
 */
interface State {
  api: () => HumanChatApi;
  /** A text by which the inbox finds the thread. */
  find?: string;
  simple?: boolean;
  renderMessageContext?: RenderContext;
}

/**
 * Stays pending, which holds a thread in loading or a message on its way.
 */
const never = () => new Promise<never>(() => undefined);
const fail = async () => {
  throw new TypeError('Network request failed');
};
/**
 * Builds a call that rejects with status 403 and the given body, so a state can choose the reason
 * the chat gets to read.
 */
const refuse = (body: object) => async () => {
  throw Object.assign(new Error('Not allowed'), { status: 403, body });
};

/** The first answer arrives, and none after it. */
function answersOnce(api: HumanChatApi): HumanChatApi['thread'] {
  // The count sits in the closure and lives as long as the api. The first call sees 0 and is
  // passed on; each later one fails.
  let count = 0;
  return (id) => (count++ === 0 ? api.thread(id) : fail());
}

/** The other side closes the chat after the first answer. */
function closes(api: HumanChatApi): HumanChatApi['thread'] {
  let count = 0;
  // The real answer is awaited before the count is raised, so a request that fails doesn't use up
  // the one open answer.
  return async (id) => ({ ...(await api.thread(id)), access: count++ === 0 ? 'OPEN' : 'READ_ONLY' });
}

/** The whole thread, all its pages in one. */
async function whole(api: HumanChatApi, id: string): Promise<Thread> {
  const newest = await api.thread(id);
  // A copy, since the loop below adds to the front and must not change the array inside the
  // answer.
  const messages = [...newest.messages];
  // Walks back from the newest page until a page has no older cursor. If the newest holds messages
  // 81 to 100 and the next 61 to 80, unshift puts that block in front and keeps the order within
  // it.
  for (let cursor = newest.older_cursor; cursor; ) {
    const page = await api.thread(id, { before: cursor });
    messages.unshift(...page.messages);
    cursor = page.older_cursor;
  }
  // The cursor is cleared along with the flag, so the thread has no reason to ask for pages it
  // already holds.
  return { ...newest, messages, has_older: false, older_cursor: null };
}

const reply = (label: string, missing: string[] = []) => ({
  id: label,
  label,
  text: label,
  missing,
  own: false,
  category: null,
});

/**
 * Each api is a function, so a tab's world is opened on its first visit only.
 */
const STATES: Record<string, State> = {
  Support: { api: () => chats(), find: 'Order problem' },
  Simple: {
    api: () =>
      chats(undefined, () => ({
        // The arrow passes the label alone. Given reply directly, map would hand over the index as
        // well, and it would land in missing.
        quickReplies: () => ['On my way', 'Where is [store name]?', 'Thank you'].map((label) => reply(label)),
        replyTemplates: async () => ({ templates: [reply('Your order is ready for pickup.')] }),
      })),
    find: 'Order problem',
    simple: true,
  },
  'Customer, guarded': { api: () => chats(), find: 'MRV-104226', simple: true },
  'About products': {
    api: () => chats(undefined, (api) => ({ thread: aboutProducts(api) })),
    find: 'Order problem',
    renderMessageContext: productMeant,
  },
  Closed: { api: () => chats(), find: 'Account problem' },
  'Closed while writing': { api: () => chats(undefined, (api) => ({ thread: closes(api) })) },
  Restricted: {
    api: () =>
      chats(undefined, () => ({
        send: refuse({ reason: 'MESSAGING_RESTRICTED', error: 'You cannot send messages at present.' }),
      })),
  },
  'On the way': { api: () => chats(undefined, () => ({ send: never })) },
  'Not sent': { api: () => chats(undefined, () => ({ send: fail })) },
  'Not refreshed': { api: () => chats(undefined, (api) => ({ thread: answersOnce(api) })) },
  Empty: {
    // The real thread is loaded and only its messages are emptied, so the head and the rights of
    // the chat remain real.
    api: () => chats(undefined, (api) => ({ thread: async (id) => ({ ...(await api.thread(id)), messages: [] }) })),
  },
  Loading: { api: () => chats(undefined, () => ({ thread: never })) },
  Failed: { api: () => chats(undefined, () => ({ thread: fail })) },
  'Long, in pages': { api: () => chats('busy chats') },
  '2,000': { api: () => chats('busy chats', (api) => ({ thread: (id) => whole(api, id) })) },
};

/**
 * No retries, so a failure shows at once; and no kept results, so a thread is loaded again when
 * its tab is reopened.
 */
const QUERIES = new QueryClient({ defaultOptions: { queries: { retry: false, gcTime: 0 } } });

/** Kept, as an app keeps them: what is typed is still there after a look at another state. */
const apis = new Map<string, HumanChatApi>();

export function Page() {
  const [name, setName] = useState('Support');
  return (
    <QueryClientProvider client={QUERIES}>
      <View style={styles.page}>
        <Tabs
          tabs={Object.keys(STATES).map((label) => ({ key: label, label }))}
          active={name}
          onChange={setName}
          accessibilityLabel="State"
        />
        <Conversation key={name} name={name} />
      </View>
    </QueryClientProvider>
  );
}

function Conversation({ name }: { name: string }) {
  const [left, setLeft] = useState(false);
  const { api: make, find, simple, renderMessageContext } = STATES[name] ?? { api: chats };
  // make runs only if the map has no api for this name yet. Setting it again on later renders
  // stores the same object.
  const api = apis.get(name) ?? make();
  apis.set(name, api);
  // The name belongs in the key because the tabs share one client but ask different apis, several
  // of them with the same find text.
  const { data: inbox } = useQuery({ queryKey: ['inbox', name, find], queryFn: () => api.inbox({ q: find }) });
  const thread = inbox?.[0]?.id;
  // Going back takes ChatThread off the screen, and the tap mounts it anew with the same api and
  // id.
  if (left) return <ThemedText onPress={() => setLeft(false)}>The inbox. Tap to open the chat again.</ThemedText>;
  // Covers an inbox that is still loading, has failed or has no hit. The Loading and Failed tabs
  // replace only the thread call, so they still get past this point.
  if (!thread) return null;
  return (
    <ChatThread
      api={api}
      threadId={thread}
      simple={simple}
      onBack={() => setLeft(true)}
      onOpenOrder={() => undefined}
      renderMessageContext={renderMessageContext}
    />
  );
}

const styles = StyleSheet.create({ page: { flex: 1, height: '100%' } });
