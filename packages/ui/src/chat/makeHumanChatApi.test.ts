import { isPermanentSendFailure } from './isPermanentSendFailure';
import { makeHumanChatApi } from './makeHumanChatApi';

const request = jest.fn(async (_path: string, _options?: { method?: string; body?: Record<string, unknown> }) => ({}));
const node = { type: 'STORE', id: '7/a' };
const plain = makeHumanChatApi(request, '/agents/commerce');
const forNode = makeHumanChatApi(request, '/merchants', () => node);

/** The last call, with its body as it is sent. */
function sent() {
  const [path, options] = request.mock.lastCall ?? [];
  return [options?.method ?? 'GET', path, options?.body && JSON.parse(JSON.stringify(options.body))];
}

it.each([
  ['inbox', () => plain.inbox(), ['GET', '/agents/commerce/chat/inbox?']],
  [
    'search',
    () => plain.inbox({ q: 'eggs & milk', kind: 'RIDER' }),
    ['GET', '/agents/commerce/chat/inbox?q=eggs%20%26%20milk&kind=RIDER'],
  ],
  [
    'inbox of a node',
    () => forNode.inbox({ q: 'x', kind: '' }),
    ['GET', '/merchants/chat/inbox?node=STORE%3A7%2Fa&q=x'],
  ],
  ['thread', () => plain.thread('a/b'), ['GET', '/agents/commerce/chat/threads/a%2Fb']],
  ['older page', () => plain.thread('t', { before: 'c=1' }), ['GET', '/agents/commerce/chat/threads/t?before=c%3D1']],
  [
    'text',
    () => plain.send('t', 'Hello', 'm-1', []),
    ['POST', '/agents/commerce/chat/threads/t/messages', { body: 'Hello', client_message_id: 'm-1' }],
  ],
  [
    'photo',
    () => plain.send('t', '', 'm-2', [{ dataBase64: 'AAAA' }]),
    [
      'POST',
      '/agents/commerce/chat/threads/t/messages',
      { body: '', client_message_id: 'm-2', photos: [{ dataBase64: 'AAAA' }] },
    ],
  ],
  [
    'photo refresh',
    () => plain.refreshPhoto?.('t', 'p/1'),
    ['POST', '/agents/commerce/chat/threads/t/photos/p%2F1/refresh'],
  ],
  ['read', () => plain.read('t'), ['POST', '/agents/commerce/chat/threads/t/read']],
  [
    'read up to a time',
    () => plain.read('t', '2026-03-01T08:00:00Z'),
    ['POST', '/agents/commerce/chat/threads/t/read', { through: '2026-03-01T08:00:00Z' }],
  ],
  [
    'support',
    () => plain.startSupport?.('Payment', 'sup-1'),
    ['POST', '/agents/commerce/chat/support', { subject: 'Payment', clientRequestId: 'sup-1' }],
  ],
  ['desk', () => forNode.openDesk?.('OFFICER'), ['POST', '/merchants/chat/desk', { to: 'OFFICER', node }]],
  ['delivery chat', () => forNode.open?.({ with: 'RIDER' }), ['POST', '/merchants/chat/open', { with: 'RIDER', node }]],
  [
    'chat of another node',
    () => forNode.open?.({ node: { type: 'HUB', id: '1' } }),
    ['POST', '/merchants/chat/open', { node: { type: 'HUB', id: '1' } }],
  ],
])('asks for: %s', async (_name, call, [method, path, body]) => {
  await call();
  expect(sent()).toEqual([method, path, body]);
});

it('sends nothing for an id that leads elsewhere', async () => {
  request.mockClear();
  await expect(plain.read('..')).rejects.toThrow('This link is not valid');
  expect(request).not.toHaveBeenCalled();
});

it('offers customers no desk', () => {
  expect(makeHumanChatApi(request, '/consumer').openDesk).toBeUndefined();
  expect(plain.openDesk).toBeDefined();
});

it.each([
  [true, [400, 403, 404, 409, 422]],
  [false, [401, 408, 425, 429, 500, 503, undefined]],
])('whether a message is refused for good is %s for %j', (isPermanent, statuses) => {
  const failures = statuses.map((status) => Object.assign(new Error('Failed'), { status }));
  expect(failures.map(isPermanentSendFailure)).toEqual(statuses.map(() => isPermanent));
});
