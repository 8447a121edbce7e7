/*
 * Checks what the calls send: method, path, query and body. answerCalls is given the answers by
 * method and path and lists in sent what reached it; comparing that list whole makes an extra
 * request fail too. The token and the assisted session are module state, so each test clears or
 * closes the one it set.
 */
import { answerCalls } from '@marevo/ui/testing';
import { beginAssistedWholesale, setAuthToken, setBaseUrl } from '../clientSession';
import { listClaims } from './claims';
import { listSectorOffers } from './offers';
import { createRfqs } from './priceRequests';
import { getPurchaseOrder, submitPurchaseOrder } from './purchaseOrders';
import { postReceiptLine, receivingQueue } from './receiving';
import { rejectSale } from './sales';
import { listMyListingsPage } from './sellerShop';
import { getCatalogue, listWholesalers, requestRelationship } from './shops';

const WHOLESALE = '/merchants/wholesale';

// The rows also show what is sent for options left out. Without an offset the shop list asks for
// no page, but with offset 30 it adds limit=30; the catalogue fills in offset=0 and an empty
// categoryId. An undefined order id leaves the claims without a query.
it.each([
  [() => listWholesalers({ q: 'rice' }), 'GET', '/wholesalers', 'q=rice&scope=all'],
  [
    () => listWholesalers({ q: '', scope: 'local', offset: 30 }),
    'GET',
    '/wholesalers',
    'q=&scope=local&offset=30&limit=30',
  ],
  [
    () => getCatalogue({ merchantId: 'm1', q: 'a b' }),
    'GET',
    '/wholesalers/m1/catalogue',
    'q=a+b&offset=0&categoryId=',
  ],
  [
    () => listSectorOffers({ q: '', maxMoq: '5', sort: 'name', scope: 'all', offset: 0 }),
    'GET',
    '/sectors/offers',
    'q=&maxMoq=5&sort=name&scope=all&limit=30&offset=0',
  ],
  [() => listClaims(), 'GET', '/claims', ''],
  [() => listClaims('p1'), 'GET', '/claims', 'purchase_order_id=p1'],
  [() => listMyListingsPage({ q: '', filter: 'offered' }), 'GET', '/seller/offers', 'paged=1&q=&filter=offered'],
  // An id with slashes stays one segment of the path.
  [() => getPurchaseOrder('p1/../../me?a'), 'GET', '/purchase-orders/p1%2F..%2F..%2Fme%3Fa', ''],
])('%s asks %s %s?%s', async (send, method, path, query) => {
  setBaseUrl('https://api.test');
  setAuthToken('merchant-token');
  // The answer is keyed without the query, which sent reports apart from the path.
  const { sent } = answerCalls({ [`${method} ${WHOLESALE}${path}`]: {} });
  await send();
  expect(sent).toEqual([{ call: `${method} ${WHOLESALE}${path}`, query, body: null }]);
  setAuthToken(null);
});

// An empty expected_total is left out of the body, not sent as an empty string. rejectSale adds
// its own reason when the caller gives none.
it('names what the buyer or the shop saw, and no total where there is none', async () => {
  setAuthToken('merchant-token');
  const { sent } = answerCalls({
    [`POST ${WHOLESALE}/purchase-orders/p1/submit`]: {},
    [`POST ${WHOLESALE}/sales/p1/reject`]: {},
  });
  await submitPurchaseOrder('p1', { expected_total: '', expected_version: 3 });
  await rejectSale('p1', { expected_version: 3 });
  expect(sent.map(({ body }) => body)).toEqual([
    { expected_version: 3 },
    { reason: 'Cannot supply this order', expected_version: 3 },
  ]);
  setAuthToken(null);
});

// None of these routes is among those open to an agent, so each call is refused with 403 before
// any request, and sent stays empty.
it('sends nothing of what only members of the business may do', async () => {
  const close = beginAssistedWholesale('agent-token', 'context-1', 'https://api.test');
  const { sent } = answerCalls({});
  const closed = [
    () => requestRelationship('m1', ''),
    receivingQueue,
    () => postReceiptLine('r1'),
    () => createRfqs({ seller_merchant_ids: ['m1'], lines: [] }),
    () => rejectSale('p1', { expected_version: 1 }),
  ];
  for (const send of closed) await expect(send()).rejects.toMatchObject({ status: 403 });
  expect(sent).toEqual([]);
  close();
});
