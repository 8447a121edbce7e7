/*
 * Runs the workspace's chats against faked server answers and checks what outlives a closed
 * screen, a new sign-in and a change of conversation. The first two tests deal with unsent text,
 * which belongs to one agent. The other two deal with the inbox, which stays mounted under an open
 * conversation. All of them share one query cache, so the inbox tests clear it before they begin.
 */
import { answers } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { answerCalls, press, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { startAgentStorage } from '../session/startAgentStorage';
import { WorkspaceChat } from './WorkspaceChat';

const THREAD = {
  thread_id: 't1',
  counterpart: 'Marevo Support',
  counterpart_type: 'SUPPORT',
  access: 'OPEN',
  messages: [],
};

/**
 * Comes from the other side, so opening Ruth's conversation has something to mark as read.
 */
const NEWS = { message_id: 'm1', body: 'It is here.', mine: false, created_at: '2026-05-05T10:00:00Z' };

/**
 * Without `chatToOpen` the chats begin at the inbox. Rendering again with a higher `askedAgain`
 * stands for a second tap on "Chats".
 */
const chats = ({ askedAgain = 0, chatToOpen = '' }) => (
  <QueryClientProvider client={queryCache}>
    <WorkspaceChat base="/agents/commerce" commerce chatToOpen={chatToOpen || undefined} askedAgain={askedAgain} />
  </QueryClientProvider>
);

/**
 * Resolves once the message box is there, which means that the thread has been read.
 */
async function openThread() {
  render(chats({ chatToOpen: 't1' }));
  return screen.findByLabelText('Message');
}

it('shows the next agent nothing of what the last one wrote', async () => {
  // Each POST fails with 503 while the thread can still be read, so the message stays on the phone
  // as unsent.
  jest
    .spyOn(globalThis, 'fetch')
    .mockImplementation(async (_, options) =>
      options?.method === 'POST' ? new Response('{}', { status: 503 }) : new Response(JSON.stringify(THREAD)),
    );
  setBearerToken('grace');
  const box = await openThread();
  fireEvent.changeText(box, 'Where is it?');
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Send' })));
  fireEvent.changeText(box, 'And the rice');
  screen.unmount();
  // Both must survive the closed screen: the draft in the box and the failed message in the
  // thread.
  expect(await openThread()).toHaveProp('value', 'And the rice');
  screen.getByText('Where is it?');

  screen.unmount();
  setBearerToken('moses');
  expect(await openThread()).toHaveProp('value', '');
  expect(screen.queryByText('Where is it?')).toBeNull();
});

it('still has what an agent typed after the app has ended, and for them alone', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(JSON.stringify(THREAD)));
  startAgentStorage();
  // The second argument names the agent. Grace has the token t1 here and t3 below, and still
  // counts as the same person.
  setBearerToken('t1', 'grace');
  fireEvent.changeText(await openThread(), 'Where is it?');
  expect(screen.queryByText(/storage/i)).toBeNull();
  // The write is not immediate, so the test waits for it before it leaves. The one stored item
  // must carry the `enc2:` prefix and not the bare text.
  await waitFor(() => expect([...answers.storedItems.values()]).toEqual([expect.stringMatching(/^enc2:/)]));
  screen.unmount();

  // A new sign-in forgets all that memory holds, as the end of the app does.
  setBearerToken('t2', 'moses');
  expect(await openThread()).toHaveProp('value', '');
  screen.unmount();
  setBearerToken('t3', 'grace');
  const box = await openThread();
  // The box can appear before the stored draft has been read, so its value is waited for.
  await waitFor(() => expect(box).toHaveProp('value', 'Where is it?'));
  screen.unmount();
});

it('keeps the inbox as it was behind a conversation, and leads back to it when the chats are asked for again', async () => {
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  // Holds back the answer about the Master Agent until the test calls it, after Ruth's
  // conversation has opened.
  let findMasterAgent: (answer: unknown) => void = () => undefined;
  const entry = (title: string, unread_count: number) => ({
    id: title,
    source: 'CHAT',
    kind: 'AGENT',
    title,
    unread_count,
  });
  const INBOX = 'GET /agents/commerce/chat/inbox';
  const MARK = 'POST /agents/commerce/chat/threads/Ruth/read';
  setBaseUrl('https://api.test');
  queryCache.clear();
  const { calls } = answerCalls({
    [INBOX]: [entry('Ruth', 2), entry('Moses', 0)],
    'GET /agents/commerce/chat/threads/Ruth': { ...THREAD, counterpart: 'Ruth', messages: [NEWS] },
    [MARK]: {},
    'POST /agents/commerce/chat/network': () => new Promise((resolve) => (findMasterAgent = resolve)),
  });
  const search = () => screen.getByLabelText('Find a chat');
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss');
  render(chats({}));
  fireEvent.changeText(search(), 'order');
  fireEvent.press(screen.getByRole('tab', { name: 'New' }));
  await pass(300);
  // Moses has nothing unread, so the tab "New" leaves him out, while Ruth with her 2 stays and can
  // be pressed below.
  expect(screen.queryByText('Moses')).toBeNull();
  // The count before a conversation covers the inbox. It must stay the same until the agent is
  // back, and then go up by one.
  const read = calls(INBOX).length;
  for (const name of ['Message your Master Agent', /^Open conversation with Ruth/]) {
    fireEvent.press(screen.getByRole('button', { name }));
    await pass(500);
  }
  // The query skips hidden elements, so the inbox is not found here although it is still mounted.
  expect(screen.queryByRole('tab', { name: 'New' })).toBeNull();

  expect(closeKeyboard).toHaveBeenCalledTimes(1);
  expect(calls(MARK)).toHaveLength(1);
  // The late answer names t1, but Ruth's conversation is open by now and must stay.
  await act(async () => findMasterAgent({ thread_id: 't1' }));
  // Neither a minute of waiting nor a connection that is lost and found again may make the covered
  // inbox read anew.
  await pass(60_000);
  for (const online of [false, true]) act(() => setOnline(online));
  await pass(500);
  screen.getByRole('header', { name: 'Ruth' });
  expect(calls(INBOX)).toHaveLength(read);
  screen.rerender(chats({ askedAgain: 1 }));
  await pass(1);
  // The search text and the chosen tab are state inside the inbox, so they are only still there if
  // it was never unmounted.
  expect(search()).toHaveProp('value', 'order');
  screen.getByRole('tab', { name: 'New', selected: true });
  expect(calls(INBOX)).toHaveLength(read + 1);
  jest.useRealTimers();
});

it('keeps the question for the support until its user is back from the conversation that has opened meanwhile', async () => {
  let findMasterAgent: (answer: unknown) => void = () => undefined;
  setBaseUrl('https://api.test');
  queryCache.clear();
  answerCalls({
    'GET /agents/commerce/chat/inbox': [],
    'GET /agents/commerce/chat/threads/t1': THREAD,
    'POST /agents/commerce/chat/network': () => new Promise((resolve) => (findMasterAgent = resolve)),
  });
  // Hidden elements count here, so false means that the question is gone from the tree, not merely
  // covered by the conversation.
  const question = () => screen.queryByText('What do you need help with?', { includeHiddenElements: true }) !== null;
  render(chats({}));
  await press('Message your Master Agent');
  await press('Chat with Support');
  expect(question()).toBe(true);
  await act(async () => findMasterAgent({ thread_id: 't1' }));
  await settle();
  expect(question()).toBe(false);
  screen.rerender(chats({ askedAgain: 1 }));
  expect(question()).toBe(true);
});
