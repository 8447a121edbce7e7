/*
 * Renders the agent list against a fake server and checks chats, paging and invitations. Before
 * each test the device, the query cache and the clock are reset and the first page is loaded. The
 * fake fetch logs each call in `calls` and fails those whose path contains `failing`, so a test
 * steers the server through that one variable.
 */
import { share } from '@marevo/device';
import { resetDevice } from '@marevo/device/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setBaseUrl } from '../session/apiAddress';
import { queryCache } from '../session/queryCache';
import { AgentNetwork } from './AgentNetwork';

const agent = (id: string, status = 'ACTIVE') => ({ id, name: id, ward: { name: 'Bukoto' }, status });
const first = [agent('Allan'), agent('Brenda'), agent('Doreen', 'SUSPENDED'), agent('Gerald', 'REVOKED')];

let calls: string[];
/**
 * No path in these tests contains "none", so that value lets the calls through.
 */
let failing: string;
const onChat = jest.fn();

const settle = () => act(() => jest.advanceTimersByTimeAsync(0));
const tap = async (name: string) => {
  fireEvent.press(screen.getByRole('button', { name }));
  await settle();
};

beforeEach(async () => {
  jest.useFakeTimers();
  resetDevice();
  [calls, failing] = [[], 'none'];
  onChat.mockReset();
  queryCache.clear();
  setBaseUrl('https://api.test');
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    // What remains is short enough to compare, such as "/agents?after=p%202". A call for another
    // business would keep its full address and fail the comparison.
    const path = String(url).replace('https://api.test/agents/master/b%2F1', '');
    calls.push(`${options?.method} ${path}`);
    if (path.includes(failing)) return new Response('{"message":"Not now."}', { status: 503 });
    // A call with a cursor gets the last page: one agent and no `next`.
    const next = path.includes('after') ? undefined : 'p 2';
    const agents = next ? first : [agent('Hellen')];
    const page = { counts: { active: 3, suspended: 1 }, agents, next };
    return new Response(JSON.stringify(options?.method === 'POST' ? { thread_id: 't1' } : page));
  });
  render(
    <QueryClientProvider client={queryCache}>
      <AgentNetwork businessId="b/1" onChat={onChat} />
    </QueryClientProvider>,
  );
  await settle();
});

it('opens one chat, with an active agent', async () => {
  expect(screen.getByText('Bukoto · suspended')).toBeOnTheScreen();
  expect(screen.getByText('Bukoto · Access removed')).toBeOnTheScreen();
  expect(screen.getAllByRole('button', { name: /^Chat with/ })).toHaveLength(2);

  failing = 'chat';
  await tap('Chat with Brenda');
  expect(screen.getByRole('alert')).toHaveTextContent('Could not open chat. Refresh and try again.');
  failing = 'none';
  // Both buttons are pressed before an answer arrives. The second press starts nothing, so one
  // thread opens and the log holds two posts, both for Brenda: the failed one and this one.
  fireEvent.press(screen.getByRole('button', { name: 'Chat with Brenda' }));
  fireEvent.press(screen.getByRole('button', { name: 'Chat with Allan' }));
  await settle();
  expect(onChat.mock.calls).toEqual([['t1']]);
  const post = 'POST /agents/Brenda/chat';
  expect(calls).toEqual(['GET /agents', post, post]);
});

it('turns pages, and leads back from one that fails', async () => {
  failing = 'after';
  await tap('Next page');
  expect(calls.at(-1)).toBe('GET /agents?after=p%202');
  expect(screen.getByText('Not now.')).toBeOnTheScreen();
  // The button stands outside the list's query state, so it is there although the second page
  // failed.
  await tap('First page');
  failing = 'none';
  await tap('Next page');
  expect(screen.getByText('Hellen')).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Next page' })).toBeNull();
});

it('shares an invitation', async () => {
  jest.mocked(share.text).mockRejectedValueOnce(new Error('No app'));
  await tap('Invite someone to become an Agent');
  expect(screen.getByRole('alert')).toHaveTextContent('Could not share. Try again.');
  await tap('Invite someone to become an Agent');
  expect(screen.queryByRole('alert')).toBeNull();
  expect(share.text).toHaveBeenLastCalledWith({
    message: 'Become a Marevo Agent. Sign in and request approval: https://agents.marevo.test',
  });
});
