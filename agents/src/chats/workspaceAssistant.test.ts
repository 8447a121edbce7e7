/*
 * Checks the requests that the assistant of a workspace sends, and whom it works for. An `api`
 * belongs to the agent who was signed in when it was made: it refuses calls for anybody else, and
 * works again when that agent returns.
 */
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { workspaceAssistant } from './workspaceAssistant';

it('sends what the server takes, and nothing once somebody else has signed in', async () => {
  const calls: string[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (url, options) => {
    calls.push([options?.method, url, options?.body].join(' ').trim());
    return new Response('{}');
  });
  setBaseUrl('');
  setBearerToken('t1');
  const api = workspaceAssistant('/agents/commerce');
  // The `clientRequestId` is for the app alone: neither of the expected bodies below contains it.
  const question = { text: 'Eggs?', clientRequestId: 'ai-1' };
  await api.turn(question);
  await api.turn({ ...question, conversationId: 'c/1' });
  // The slash in `c/1` must arrive as `%2F`, or it would split the path in two.
  await api.messages('c/1');
  await api.threads();
  await api.threads('eggs & milk');
  await api.markRead('c/1', '2026-03-01T08:00:00Z');
  expect(calls).toEqual([
    'POST /agents/commerce/assistant/turn {"text":"Eggs?"}',
    'POST /agents/commerce/assistant/turn {"text":"Eggs?","conversation_id":"c/1"}',
    'GET /agents/commerce/assistant/threads/c%2F1/messages',
    'GET /agents/commerce/assistant/threads?q=',
    'GET /agents/commerce/assistant/threads?q=eggs%20%26%20milk',
    'POST /agents/commerce/assistant/threads/c%2F1/read',
  ]);

  expect(workspaceAssistant('/agents/commerce')).toBe(api);
  setBearerToken('t2');
  await expect(api.turn(question)).rejects.toThrow('Account changed.');
  // Still 6 calls, so the refused question never reached `fetch`.
  expect(calls).toHaveLength(6);
  expect(workspaceAssistant('/agents/commerce')).not.toBe(api);
});

it('goes on for an agent who signs in again', async () => {
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response('[]'));
  setBearerToken('t3', 'grace');
  const api = workspaceAssistant('/agents/commerce');
  setBearerToken(undefined);
  await expect(api.threads()).rejects.toThrow('Account changed.');
  setBearerToken('t4', 'grace');
  // The same `api` answers again, although it was made under the token t3 and the agent now has
  // t4.
  expect(await api.threads()).toEqual([]);
});
