/*
 * Runs the whole assistant thread against sample APIs, one view at a time. VIEWS pairs each tab
 * with an API and the extra props for it, and Page looks up the active one and mounts the thread
 * with it. Views that show trouble take a working sample API and replace a single method. The
 * query client and the APIs are created once, when the module loads, so they outlast a change of
 * tabs.
 */
import { type AssistantApi, StaffAssistantThread, Tabs, ThemedText } from '@marevo/ui';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { answerSoon, assistantMessage, sampleAssistant } from '../../frame/sampleAssistant';

export const bare = true;

const QUERIES = new QueryClient();
const SUGGESTIONS = ['Where is my order?', 'How do I add a customer?', 'When is my money paid out?'];

/**
 * Alternates between user and assistant by position, and ends with an address that has no space to
 * break at, to test the wrapping.
 */
const TALK = [
  assistantMessage(0, 'Where is the order of Nakato Sarah Namubiru?'),
  assistantMessage(1, 'MRV-104229 is ready for pickup at Wandegeya since this morning. Shall I open it?', {
    proposals: [
      { kind: 'navigate', action: 'order', label: 'Open the order' },
      { kind: 'endpoint', action: 'remind', label: 'Remind the customer by SMS that the parcel is waiting' },
    ],
  }),
  assistantMessage(2, 'Yes'),
  assistantMessage(3, 'https://example.com/a-very-long-address-without-any-space-that-must-break-somewhere'),
];
/**
 * The ids run from 0 to 1999 and the texts from "Message 1" to "Message 2000", so a gap or a wrong
 * order shows while scrolling.
 */
const MANY = Array.from({ length: 2000 }, (_, id) => assistantMessage(id, `Message ${id + 1}`));

/**
 * Typed as a promise of never, it fits any method of the API whatever that should return.
 */
const nothing = () => new Promise<never>(() => undefined);
/**
 * Waits for answerSoon before it throws, so the question is pending for a while first. The status
 * is attached to the error because a plain Error has none; 422 is the HTTP code for a request that
 * was understood but can't be processed.
 */
const refusal = async (): Promise<never> => {
  await answerSoon(undefined);
  throw Object.assign(new Error('I can only answer questions about your work.'), { status: 422 });
};
const failure = async (): Promise<never> => {
  throw new Error('The assistant is being updated. Try again in a few minutes.');
};

type Props = Omit<ComponentProps<typeof StaffAssistantThread>, 'api'>;

/**
 * Each replacement must come after the spread, or the sample's own method would win. The last view
 * sets messagePage to undefined, so the thread has to do without pages and take all 2,000 messages
 * at once. Tabs gets this same array, hence the key and label in each entry.
 */
const VIEWS: { key: string; label: string; api: AssistantApi; props?: Props }[] = [
  { key: 'talk', label: 'Conversation', api: sampleAssistant(TALK), props: { confirmActions: true, newChat: true } },
  { key: 'new', label: 'First question', api: sampleAssistant(), props: { suggestions: SUGGESTIONS } },
  { key: 'guidance', label: 'Guidance only', api: sampleAssistant(TALK), props: { guidanceOnly: true } },
  {
    key: 'newGuidance',
    label: 'First question, guidance only',
    api: sampleAssistant(),
    props: { guidanceOnly: true, suggestions: SUGGESTIONS },
  },
  { key: 'lost', label: 'Answer gets lost', api: sampleAssistant([], { loseAnswer: true }) },
  { key: 'refused', label: 'Refused', api: { ...sampleAssistant(), turn: refusal } },
  { key: 'loading', label: 'Loading', api: { ...sampleAssistant(), threads: nothing } },
  { key: 'failed', label: 'Failed', api: { ...sampleAssistant(), threads: failure } },
  { key: 'many', label: '2,000', api: sampleAssistant(MANY) },
  { key: 'whole', label: '2,000 at once', api: { ...sampleAssistant(MANY), messagePage: undefined } },
];

export function Page() {
  // Has to be the key of an entry in VIEWS; with an unknown key no thread is drawn. The key also
  // goes to the thread, so each tab starts a fresh one instead of carrying over the state of the
  // last.
  const [active, setActive] = useState('talk');
  const [chosen, setChosen] = useState('');
  const view = VIEWS.find(({ key }) => key === active);
  return (
    <QueryClientProvider client={QUERIES}>
      <View style={styles.page}>
        <Tabs tabs={VIEWS} active={active} onChange={setActive} accessibilityLabel="View" />
        {chosen !== '' && <ThemedText variant="label">Chosen: {chosen}</ThemedText>}
        {view && (
          <StaffAssistantThread
            key={active}
            api={view.api}
            onProposal={({ label }) => setChosen(label)}
            back={{ label: 'All chats', onPress: () => undefined }}
            {...view.props}
          />
        )}
      </View>
    </QueryClientProvider>
  );
}

/**
 * The thread fills the page by itself, so the page needs a full height and its own padding.
 */
const styles = StyleSheet.create({ page: { flex: 1, height: '100%', padding: 16, gap: 8 } });
