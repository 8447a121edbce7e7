/*
 * Checks two decisions that rest on the text of a path: whether an agent who shops for a customer
 * may send a call, and whether a read counts as always live. Each table row is one case, and its
 * last value is the expected answer.
 */
import { isOpenToAssisted } from './assistedPaths';
import { isAlwaysLive } from './keptAnswers';

// Escapes and dots matter only before the "?": `%2F` and `..` pass inside the query of
// `/consumer/search`, yet `/consumer/a%2Fb` is refused. A prefix must end at a slash, so
// `/consumers/1` stays closed.
it.each([
  ['GET', '/wards?city=kampala', true],
  ['POST', '/wards', false],
  ['GET', '/wardship', false],
  ['GET', '/catalogue/tree', true],
  ['GET', '/catalogue/tree/1', false],
  ['POST', '/consumer/cart/items', true],
  ['GET', '/consumer/search?q=a%2Fb/../c', true],
  ['GET', '/consumer/files/photo.v2.jpg', true],
  ['GET', '/consumer', false],
  ['GET', '/consumers/1', false],
  ['GET', '/agents/me', false],
  ['GET', '/consumer/../agents/me', false],
  ['GET', '/consumer/orders/..', false],
  ['GET', '/consumer/./cart', false],
  ['GET', '/consumer/a%2Fb', false],
  ['GET', '/consumer/%2e%2E/agents', false],
  ['GET', '/consumer/%5cagents', false],
  ['GET', '/consumer/..\\agents', false],
  // The phone drops these before it reads the dots.
  ['GET', '/consumer/.\t./agents', false],
  ['GET', '/consumer/..#/agents', false],
])('decides whether an agent may send %s %s', (method, path, isOpen) => {
  expect(isOpenToAssisted(method, path)).toBe(isOpen);
});

// Some paths match only as a whole: `/consumer/repeat-products` is live, but not with `?n=1`.
it.each([
  ['/consumer/instalments/1/pay', true],
  ['/consumer/repeat-products', true],
  ['/consumer/repeat-products?n=1', false],
  ['/consumer/home/recommendations?city=1', true],
  ['/consumer/home/recommendations/goods', false],
  ['/consumer/assets/selling/listings/l1/photos?n=1', true],
  ['/consumer/assets/selling/listingsold', false],
  ['/consumer/payment-methods/available', true],
  ['/consumer/assets/deals/d1', true],
  ['/consumer/assets/deals/d1/checkout?step=1', true],
  ['/consumer/assets/deals/d1/payments/p1', true],
  ['/consumer/assets/deals/d1/messages', false],
  ['/consumer/assets/selling/deals/d1/proceeds', true],
  ['/consumer/orders/o1/payment', true],
  ['/consumer/orders/o1', false],
])('decides whether %s is always live', (path, isLive) => {
  expect(isAlwaysLive(path)).toBe(isLive);
});
