/*
 * Checks the chat interfaces of shops and restaurants against a fake server: which replies are at
 * hand for a thread, when saved ones are fetched, how the inbox is paged and how a customer thread
 * is put together. The base address and token are set before each case, as the interfaces are kept
 * per sign-in. Most cases compare the list of requests sent with the one expected.
 */
import type { HumanChatThread } from '@marevo/ui';
import { type Answers, answerCalls } from '@marevo/ui/testing';
import { setAuthToken, setBaseUrl } from '../api/clientSession';
import { merchantChats } from './merchantChats';

/**
 * An open thread with a customer, unless the fields say otherwise. The cast covers what is left
 * out.
 */
const thread = (fields: Partial<HumanChatThread> = {}) =>
  ({ access: 'OPEN', kind: 'CUSTOMER_MERCHANT', counterpart_type: 'CUSTOMER', ...fields }) as HumanChatThread;

/**
 * The space in the id shows that it is encoded in the query, where it turns into o+1.
 */
const ABOUT_ORDER = { order_id: 'o 1' };
const PARCEL = { parcel_context: {} };
const TO_RIDER = { ...PARCEL, counterpart_type: 'RIDER' } as const;

beforeEach(() => {
  setBaseUrl('https://api.test');
  setAuthToken('merchant-token');
});

/**
 * Answers are listed without the /merchants prefix, and asked gives the requests in the order
 * sent, as call and query.
 */
const ask = (answers: Answers = {}) => {
  const server = answerCalls(answers, /^\/merchants/);
  return { ...server, chats: merchantChats(), asked: () => server.sent.map(({ call, query }) => `${call}?${query}`) };
};

// Each row gives the thread fields, then the first reply ids expected for a shop and for a
// restaurant. The order row also has a product, to show that the order goes first.
it.each([
  [
    'a customer',
    {},
    ['quick-check', 'quick-thanks', 'quick-pay'],
    ['food-check', 'food-delay', 'food-choice', 'food-pay'],
  ],
  ['an order, before a product', { ...ABOUT_ORDER, product_context: {} }, ['quick-order'], ['food-check']],
  ['a product', { product_context: {} }, ['quick-stock'], ['food-check']],
  ['a rider', TO_RIDER, ['pickup-time'], ['food-pickup-time']],
  ['a pickup point', { ...PARCEL, counterpart_type: 'FACILITY', kind: 'X' }, ['parcel-arrival'], ['parcel-arrival']],
  ['an officer', { kind: 'PARTNER_OFFICER' }, ['store-help'], ['store-help']],
  ['the support', { kind: 'PARTNER_SUPPORT' }, ['check-case'], ['check-case']],
  ['another business', { kind: 'WHOLESALE_ORDER' }, ['po-update'], ['po-update']],
  ['a closed chat', { access: 'READ_ONLY' }, [], []],
] as const)('has replies at hand for %s', (_, fields, shop, restaurant) => {
  const { chatApi, foodChatApi } = merchantChats();
  const ids = (api: typeof chatApi) =>
    api.quickReplies?.(thread(fields as Partial<HumanChatThread>)).map(({ id }) => id);
  // An empty expectation still looks at one id. Cutting to zero ids would let the closed chat pass
  // whatever replies it had.
  expect(ids(chatApi)?.slice(0, shop.length || 1)).toEqual(shop);
  expect(ids(foodChatApi)?.slice(0, restaurant.length || 1)).toEqual(restaurant);
});

it('asks the server for saved replies only where it has none at hand', async () => {
  const { chats, asked } = ask({ 'GET /reply-templates': { templates: [] } });
  await chats.chatApi.replyTemplates?.(thread());
  await chats.chatApi.replyTemplates?.(thread({ kind: 'WHOLESALE_ORDER', access: 'READ_ONLY' }));
  await chats.foodChatApi.replyTemplates?.(thread({ access: 'READ_ONLY' }));
  // None of the three calls above asks: the open thread has replies at hand, a wholesale thread
  // goes without saved ones even when closed, and a restaurant uses its own table.
  expect(asked()).toEqual([]);
  await chats.chatApi.replyTemplates?.(thread({ access: 'READ_ONLY' }));
  // The customer interface asks although this open thread has quick replies.
  await chats.customerPairApi.replyTemplates?.(thread(ABOUT_ORDER));
  expect(asked()).toEqual(['GET /reply-templates?', 'GET /reply-templates?orderId=o+1']);
});

it('reads the inbox in pages', async () => {
  const { chats, asked } = ask({ 'GET /chat/inbox': { entries: [] } });
  await chats.chatApi.inboxPage?.({});
  await chats.chatApi.inboxPage?.({ q: 'red box', kind: 'CUSTOMER', unread: true, after: 'c2' });
  // Filters that are not given stay out of the query, and unread is sent as 1.
  expect(asked()).toEqual([
    'GET /chat/inbox?paged=1&limit=40',
    'GET /chat/inbox?paged=1&limit=40&q=red+box&kind=CUSTOMER&unread=1&after=c2',
  ]);
});

it('puts a conversation with a customer together, without their name', async () => {
  // The two order ids differ, so the result tells which of them was used.
  const answer = { messages: [], has_older: false, order_id: 'o1', order_context: { order_id: 'o2' } };
  const { chats, asked } = ask({
    'GET /messages/thread-ab12c': answer,
    'GET /messages/thread-ab12c/state': { notice: 'Stay in Marevo.' },
    'GET /messages/t2': { ...answer, can_view_purchases: true },
    'GET /messages/t2/state': {},
  });
  // The last five characters of the thread id, ab12c, make up the label in capitals.
  expect(await chats.customerPairApi.thread('thread-ab12c', { before: 'c1' })).toMatchObject({
    ...{ thread_id: 'thread-ab12c', counterpart: 'Customer · AB12C', order_id: 'o1', access: 'OPEN' },
    ...{ notice: 'Stay in Marevo.', photos: null, blocked_notice: null },
  });
  expect(asked()[0]).toBe('GET /messages/thread-ab12c?paged=1&limit=100&context=1&before=c1');
  // Here can_view_purchases is present, so the order comes from the context.
  expect(await chats.customerPairApi.thread('t2')).toMatchObject({ order_id: 'o2' });
});

it('keeps unsent texts apart from those of the next sign-in', () => {
  const before = merchantChats();
  expect(merchantChats()).toBe(before);
  setAuthToken('of-somebody-else');
  expect(merchantChats()).not.toBe(before);
});
