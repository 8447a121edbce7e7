import type { AssistantApi } from '@marevo/ui';
import { SessionChangedError } from '@marevo/ui';
import { orEmpty, path, query } from '@marevo/ui/client';
import { perSignIn, withRecord } from '@marevo/ui/writes';
import { signedInAgent } from '../session/bearerToken';
import { request } from '../session/request';

/** The assistant of the workspace whose paths begin with `base`. It remembers unsent questions. */
export const workspaceAssistant = perSignIn((base): AssistantApi => {
  const agent = signedInAgent();
  // A question may still be on its way when somebody else signs in.
  const isTheirs = () => signedInAgent() === agent && workspaceAssistant(base) === api;
  const call = async <Answer>(rest: string, body?: object, method = body ? 'POST' : 'GET') => {
    if (!isTheirs()) throw new SessionChangedError('Account changed.');
    return request<Answer>(`${base}/assistant${rest}`, { method, body });
  };
  const api: AssistantApi = {
    turn: ({ text, conversationId, newConversation }) =>
      withRecord(call('/turn', { text, conversation_id: conversationId, new_conversation: newConversation })),
    messages: async (id) => call(path`/threads/${id}/messages`),
    threads: (search = '') => orEmpty(call(`/threads${query({}, { q: search })}`)),
    markRead: async (id) => call(path`/threads/${id}/read`, undefined, 'POST'),
  };
  return api;
});
