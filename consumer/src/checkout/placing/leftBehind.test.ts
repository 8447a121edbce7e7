import { resetDevice } from '@marevo/device/testing';
import { answerCalls, settle } from '@marevo/ui/testing';
import { QueryClient } from '@tanstack/react-query';
import { setBaseUrl } from '../../api/baseUrl';
import { beginAssistedCommerce } from '../../api/clientSession';
import { orderWork } from '../../cart/placed/OrderWork';
import { findFoodOrder } from './recoverFoodOrder';
import { findOrder, settleUnclearCart } from './recoverOrder';

it.each([
  ['goods', findOrder, { unclear: { cartId: 'c1', canBeFound: false } }],
  ['goods, which nobody has asked for', settleUnclearCart, { unclear: { cartId: 'c1', canBeFound: false } }],
  ['reviewed goods', findOrder, { unclear: { cartId: 'c1', canBeFound: true } }],
  ['food', findFoodOrder, { foodCartInFlight: 'c1' }],
])('says nothing new of an order of %s when its agent leaves while it is looked for', async (kind, find, unclear) => {
  resetDevice();
  setBaseUrl('https://api.test');
  const never = () => new Promise(() => undefined);
  const { sent } = answerCalls({
    'GET /consumer/cart': never,
    'GET /consumer/build-checkout/c1': never,
    'GET /consumer/food-checkout/c1': never,
  });
  const close = beginAssistedCommerce('t1', { assistanceId: 'a1', account: 'agent:m1:u1' });
  const work = orderWork(kind);
  const notice = { about: 'lost', text: 'Check My Orders.' } as const;
  work.set({ ...unclear, notice });
  const looking = find({ work, customerId: kind, queries: new QueryClient(), openOrder: () => undefined });
  await settle();
  close();
  await looking;
  expect(work.getView().notice).toBe(notice);
  // No second question went out: its answer would be about the next customer.
  expect(sent).toHaveLength(1);
});
