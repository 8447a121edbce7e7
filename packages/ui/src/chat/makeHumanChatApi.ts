import { orEmpty } from '../client/orEmpty';
import { pathSegment } from '../network/pathSegment';
import { withRecord } from '../writes/records/withRecord';
import type { ChatNode, HumanChatApi } from './humanChatApi';

/** Returns the parsed JSON. Any status but 2xx fails with an error that carries `status` and `body`. */
type ChatRequest = (path: string, options?: { method?: 'POST'; body?: Record<string, unknown> }) => Promise<unknown>;

const encode = encodeURIComponent;

/** The chats below a base path, such as "/agents/commerce". */
export function makeHumanChatApi(request: ChatRequest, base: string, node?: () => ChatNode | undefined): HumanChatApi {
  const get = <Answer>(path: string) => request(`${base}/chat${path}`) as Promise<Answer>;
  const post = <Answer>(path: string, body?: Record<string, unknown>) =>
    request(`${base}/chat${path}`, { method: 'POST', ...(body && { body }) }) as Promise<Answer>;
  const thread = (threadId: string) => `/threads/${pathSegment(threadId)}`;
  const photo = (threadId: string, photoId: string) => `${thread(threadId)}/photos/${pathSegment(photoId)}`;

  // Calls with an id in their path are async: an id that `pathSegment` refuses then fails the call, and not the screen.
  return {
    inbox: ({ q, kind } = {}) => orEmpty(get(`/inbox?${inboxQuery({ node: node?.(), q, kind })}`)),
    thread: async (threadId, { before } = {}) => get(thread(threadId) + (before ? `?before=${encode(before)}` : '')),
    send: async (threadId, body, clientMessageId, photos = []) =>
      post(`${thread(threadId)}/messages`, {
        body,
        client_message_id: clientMessageId,
        ...(photos.length > 0 && { photos: photos.map(({ dataBase64 }) => ({ dataBase64 })) }),
      }),
    refreshPhoto: async (threadId, photoId) => withRecord(post(`${photo(threadId, photoId)}/refresh`)),
    reportPhoto: async (threadId, photoId, reason) => post(`${photo(threadId, photoId)}/report`, { reason }),
    read: async (threadId, through) => post(`${thread(threadId)}/read`, through ? { through } : undefined),
    remove: async (threadId) => post(`${thread(threadId)}/delete`),
    startSupport: (subject, clientRequestId) =>
      withRecord(post('/support', { subject, clientRequestId, node: node?.() })),
    // Customers have no desk of their own to write to.
    openDesk: base === '/consumer' ? undefined : (to) => withRecord(post('/desk', { to, node: node?.() })),
    open: (chat) => withRecord(post('/open', { ...chat, node: chat.node ?? node?.() })),
  };
}

function inboxQuery({ node, q, kind }: { node?: ChatNode; q?: string; kind?: string }): string {
  const parts = [node && `node=${encode(`${node.type}:${node.id}`)}`, q && `q=${encode(q)}`, kind && `kind=${kind}`];
  return parts.filter(Boolean).join('&');
}
