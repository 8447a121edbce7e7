/*
 * Checks which route parameters and thread entries identify an order or refund, and that
 * incomplete ones give undefined instead of a guess.
 */
import { contextFromThreads, resolvedContext } from './resolvedContext';

/**
 * Complete but for the label, so that rows can override or spoil one field at a time.
 */
const order = { conversationId: 'c1', contextId: 'o1', contextType: 'ORDER' };

// The expected objects name only the fields that matter to a row, which toMatchObject allows. A
// missing and a blank label both fall back to "Order".
it.each([
  ['an order without a label', order, { ...order, label: 'Order' }],
  [
    'a refund with a label',
    { ...order, contextType: 'REFUND', label: 'Shoes' },
    { contextType: 'REFUND', label: 'Shoes' },
  ],
  ['a blank label', { ...order, label: ' ' }, { label: 'Order' }],
])('knows what a conversation is about: %s', (_, params, context) => {
  expect(resolvedContext(params)).toMatchObject(context);
});

// An unsupported type, a blank id, missing fields and no parameters at all.
it.each([[{ ...order, contextType: 'DELIVERY' }], [{ ...order, contextId: ' ' }], [{ contextId: 'o1' }], [undefined]])(
  'does not guess it from %j',
  (params) => {
    expect(resolvedContext(params)).toBeUndefined();
  },
);

it('finds it in the list of conversations', () => {
  const threads = [
    { conversation_id: 'c1', label: 'Rice' },
    { conversation_id: 'c2', label: 'Order MRV-1', context_type: 'ORDER', context_id: 'o1' },
  ];
  expect(contextFromThreads('c2', threads)).toEqual({ ...order, conversationId: 'c2', label: 'Order MRV-1' });
  // c1 is listed but has no context, and c3 is not listed. Both end the same way.
  expect([contextFromThreads('c1', threads), contextFromThreads('c3', threads)]).toEqual([undefined, undefined]);
});
