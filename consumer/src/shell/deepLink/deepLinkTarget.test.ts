/*
 * Compares the whole result of deepLinkTarget for a table of links. An unlisted type, an inherited
 * name such as `toString`, a blank id and an absent link all give undefined, and `mode` matters
 * for REFUND but not for DELIVERY.
 */
import { deepLinkTarget } from './deepLinkTarget';

const screen = (name: string, params?: object) => ({ kind: 'screen', screen: name, ...(params && { params }) });

it.each([
  [{ type: 'ORDER', id: 'o1' }, screen('OrderDetail', { orderId: 'o1' })],
  [{ type: 'DELIVERY', id: 'd1', mode: 'conversation' }, screen('Orders')],
  [{ type: 'SUPPORT_CASE', id: 's1' }, screen('SupportCase', { caseId: 's1' })],
  [
    { type: 'REFUND', id: 'r1', mode: 'conversation' },
    { kind: 'conversation', type: 'REFUND', id: 'r1', fallback: { screen: 'Orders' } },
  ],
  [{ type: 'PRODUCT', id: 'p1' }, undefined],
  [{ type: 'toString', id: 'p1' }, undefined],
  [{ type: 'ORDER', id: '  ' }, undefined],
  [undefined, undefined],
])('%j', (link, target) => expect(deepLinkTarget(link)).toEqual(target));
