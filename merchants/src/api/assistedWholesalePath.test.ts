/*
 * Pins which calls an agent may make and the path each is sent to, with null for a refused one. A
 * wholesale route is matched without its query, which is then sent along unchanged.
 */
import { assistedWholesalePath } from './assistedWholesalePath';

const WHOLESALE = '/merchants/wholesale';
const AGENT = '/agents/wholesale-discovery';

// Many refused rows are near misses. An encoded slash or a dot segment can't pass as an id,
// wholesale-offers lacks the slash after the prefix, and lower-case get isn't GET. A # or a
// backslash closes the path even inside the query, and /merchants/me is compared whole, so a query
// closes it.
it.each([
  ['GET', `${WHOLESALE}/wholesalers?q=rice&scope=all`, `${AGENT}/wholesalers?q=rice&scope=all`],
  ['GET', `${WHOLESALE}/wholesalers/offers/o_1`, `${AGENT}/wholesalers/offers/o_1`],
  ['POST', `${WHOLESALE}/purchase-orders/po_7-A/pay`, `${AGENT}/purchase-orders/po_7-A/pay`],
  ['POST', `${WHOLESALE}/purchase-orders/p1/receipts/close`, `${AGENT}/purchase-orders/p1/receipts/close`],
  ['DELETE', `${WHOLESALE}/shopping-lists/L1/items/i1`, `${AGENT}/shopping-lists/L1/items/i1`],
  ['GET', '/catalogue/tree?channel=B2B', '/catalogue/tree?channel=B2B'],
  ['GET', '/merchants/me', `${AGENT}/me`],
  ['GET', `${WHOLESALE}/shopping-lists/L1`, null],
  ['GET', `${WHOLESALE}/purchase-orders/a%2Fb`, null],
  ['GET', `${WHOLESALE}/purchase-orders/../me`, null],
  ['GET', `${WHOLESALE}/claims?x=#1`, null],
  ['GET', `${WHOLESALE}/claims?x=\\1`, null],
  ['GET', '/merchants/me?fresh=1', null],
  ['POST', '/merchants/me', null],
  ['GET', '/catalogue/tree?channel=B2C', null],
  ['POST', `${WHOLESALE}/receipts/r1/post`, null],
  ['GET', `${WHOLESALE}/seller/profile`, null],
  ['GET', `${WHOLESALE}-offers/x`, null],
  ['get', `${WHOLESALE}/claims`, null],
  ['HEAD', `${WHOLESALE}/claims`, null],
])('%s %s of an agent goes to %s', (method, path, sent) => {
  expect(assistedWholesalePath(method, path)).toBe(sent);
});
