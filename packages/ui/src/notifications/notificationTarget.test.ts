import { deepLinkPath, parseNotificationTarget } from './notificationTarget';

const order = { type: 'ORDER', id: '1', open: 'detail' };

it.each([
  [undefined, null],
  [{ target: 'ORDER' }, null],
  [{ target: { type: 'ORDER', id: '' } }, null],
  [{ target: { type: 'ORDER', id: '' }, order_id: '1' }, order],
  [{ target: { type: 'order', id: '2' } }, null],
  [{ target: { type: 'order', id: '2' }, order_id: '1' }, order],
  [{ target: { type: 'ORDER', id: '1', open: 'CONVERSATION' }, notificationId: 'n', order_id: '2' }, order],
  [
    { target: { type: 'CHAT_THREAD', id: '3', open: 'conversation' }, notificationId: 'n' },
    { type: 'CHAT_THREAD', id: '3', open: 'conversation', notificationId: 'n' },
  ],
  [
    { target: { type: 'PRODUCT', id: '4' }, notificationId: '' },
    { type: 'PRODUCT', id: '4', open: 'detail' },
  ],
])('%j leads to %j', (data, target) => {
  expect(parseNotificationTarget(data)).toStrictEqual(target);
});

it('writes the identifier as one segment of the path', () => {
  expect(deepLinkPath({ type: 'ORDER', id: 'a b/c', open: 'detail' })).toBe('/open/ORDER/a%20b%2Fc');
  expect(deepLinkPath({ type: 'REFUND', id: '1', open: 'conversation' })).toBe('/open/REFUND/1/conversation');
});
