/*
 * Checks what the merchant calls send: address, query and body, and the cases in which nothing may
 * leave the phone. `answerCalls` stands in for the network and collects the requests in `sent`,
 * which the tests then compare. The base URL and the token are shared state, set before each test;
 * a test that changes the network flag has to put it back itself.
 */
import { setOnline } from '@marevo/ui';
import { answerCalls } from '@marevo/ui/testing';
import { beginAssistedWholesale, setAuthToken, setBaseUrl } from '../clientSession';
import { sendBuyerMessage } from './buyerMessages';
import { batchWaybillsRequest, shippingDocumentsRequest } from './documents';
import { callMerchant, MERCHANT_OPERATIONS } from './merchantApi';
import { findCatalogueMatches, getListingWorkspace, getTransitModes } from './products';
import { reportAssistantEvent, salesReport } from './reports';
import { acceptMany, acceptOrder, listOrdersPage, orderCounts, rejectOrder, searchOrders } from './retailOrders';

/** Answers every call with an empty record. */
const anyAnswer = () =>
  answerCalls(new Proxy({}, { get: () => ({}), getOwnPropertyDescriptor: () => ({ configurable: true, value: {} }) }));

/**
 * Gives a value for whatever name a row asks for: `orderId` reads as "a/orderId". The slash shows
 * whether ids are escaped. Only `body` is a real record.
 */
const IDS = new Proxy(
  { body: { note: 'b' } },
  { get: (given, name) => Reflect.get(given, name) ?? `a/${String(name)}` },
);

beforeEach(() => {
  setBaseUrl('https://api.test');
  setAuthToken('merchant-token');
});

afterEach(() => setAuthToken(null));

it('makes a whole path and body of each row', async () => {
  const { sent } = anyAnswer();
  for (const name of MERCHANT_OPERATIONS) await callMerchant(name, IDS);
  expect(sent).toHaveLength(MERCHANT_OPERATIONS.length);
  // A ":", "?" or "{" left over from the table is outside the allowed characters, so a badly split
  // row shows up here.
  expect(sent.filter(({ call }) => !/^[A-Z]+ \/merchants\/[\w%./-]+$/.test(call))).toEqual([]);
  // Only POST, PUT and PATCH may carry a body.
  expect(sent.filter(({ call, body }) => body && !/^P/.test(call))).toEqual([]);
  // Finds a request by its place in the table, which works because the loop above awaits one call
  // before the next.
  const of = (name: (typeof MERCHANT_OPERATIONS)[number]) => sent[MERCHANT_OPERATIONS.indexOf(name)];
  expect(of('startVideoUpload')).toEqual({
    call: 'POST /merchants/products/a%2FproductId/video/uploads',
    query: '',
    body: { totalBytes: 'a/totalBytes', contentType: 'a/contentType', note: 'b' },
  });
  expect(of('clearDateOverride')?.query).toBe('date=a%2Fdate');
  // `{}` in a row sends an empty record; a row without braces sends no body.
  expect([of('acceptVideoTerms')?.body, of('startPreparing')?.body]).toEqual([{}, null]);
});

it('sends nothing without an id, without a network where it matters, or for an agent', async () => {
  const { sent } = anyAnswer();
  await expect(callMerchant('markReady')).rejects.toThrow('This call needs its orderId.');
  setOnline(false);
  await expect(callMerchant('verifyPickupPin', IDS)).rejects.toThrow('confirm the pickup');
  // Needed before the loop below: offline, the guarded rows would fail for want of a network and
  // not with status 403.
  setOnline(true);
  setAuthToken(null);
  const close = beginAssistedWholesale('agent-token', 'context-1', 'https://api.test');
  for (const name of MERCHANT_OPERATIONS) await expect(callMerchant(name, IDS)).rejects.toMatchObject({ status: 403 });
  reportAssistantEvent('shown', 'p1');
  close();
  expect(sent).toEqual([]);
});

// Each row holds a call, the address it should ask, and its body or null. A zero `prepMinutes` is
// left out, while a zero `weight` is sent by `getTransitModes` but dropped by
// `findCatalogueMatches`.
it.each<[() => unknown, string, object | null]>([
  [() => acceptOrder('o1', { prepMinutes: 0 }), 'POST /merchants/orders/o1/accept?', {}],
  [
    () => acceptOrder('o1', { prepMinutes: 20, reaccept: { expectedVersion: 3 } }),
    'POST /merchants/orders/o1/accept?',
    { prepMinutes: 20, reaccept: true, expectedVersion: 3 },
  ],
  [() => rejectOrder('o1'), 'POST /merchants/orders/o1/reject?', { reasonCode: 'CANNOT_FULFILL' }],
  [() => searchOrders(''), 'GET /merchants/orders?', null],
  [() => searchOrders('q=a'), 'GET /merchants/orders?q=a', null],
  [() => orderCounts(), 'GET /merchants/orders/counts?', null],
  [() => listOrdersPage({ group: 'new', filters: 'q=a' }), 'GET /merchants/orders?group=new&limit=50&q=a', null],
  [() => getTransitModes('p1', { weight: 0, city: '' }), 'GET /merchants/products/p1/transit-modes?weight=0', null],
  [() => findCatalogueMatches({ weight: 0, q: 'a b' }), 'GET /merchants/catalogue-matches?q=a%20b', null],
  [() => getListingWorkspace('p1'), 'GET /merchants/products/p1/workspace?', null],
  [() => salesReport('all'), 'GET /merchants/reports/sales?period=all', null],
  [() => salesReport(30), 'GET /merchants/reports/sales?days=30', null],
  [
    () => sendBuyerMessage('t1', { text: 'Hi', clientMessageId: 'c1', photos: [] }),
    'POST /merchants/messages/t1?',
    { body: 'Hi', client_message_id: 'c1' },
  ],
])('%s asks %s', async (send, address, body) => {
  const { sent } = anyAnswer();
  await send();
  // The "?" is there even when the query is empty. Comparing the whole list also proves that only
  // one request went out.
  expect(sent.map(({ call, query, body: given }) => [`${call}?${query}`, given])).toEqual([[address, body]]);
});

it('accepts one order after the other, and tells which were refused', async () => {
  // The refusal of o2 must not keep o3 from being tried.
  const accept = jest.fn(async (id: string) => {
    if (id === 'o2') throw new Error('Sold out.');
  });
  expect(await acceptMany(['o1', 'o2', 'o3'], accept)).toEqual({
    succeeded: ['o1', 'o3'],
    failed: [{ orderId: 'o2', error: 'Sold out.' }],
  });
});

it('names files after ids that lead nowhere else', () => {
  expect(shippingDocumentsRequest('../o1')).toEqual({
    path: '/merchants/orders/..%2Fo1/documents.pdf',
    filename: 'waybill-o1.pdf',
  });
  expect(batchWaybillsRequest(['o1', 'o/2'])).toEqual({
    path: '/merchants/documents.pdf?orderIds=o1,o%2F2',
    filename: 'waybills-2.pdf',
  });
});
