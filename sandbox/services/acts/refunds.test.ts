/*
 * Checks that money comes back after a cancellation, for an order that is paid only after the
 * customer asked to cancel it, and for a purchase in instalments. Both tests act as the customer
 * and then let time pass until the refund has gone through its stages.
 */
import { idOf } from '../../records/idOf';
import { testSandbox } from '../../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('what is paid while its cancellation waits comes back', async () => {
  const { pull, play, wait } = await sandbox.openDemo();
  const amina = await play('0772 345 678');
  const order = `/consumer/orders/${idOf('MRV-104310')}`;
  // Makes the order unpaid, so that it can be paid after the cancellation was asked for.
  await pull('update-order', { number: 'MRV-104310', payment: 'AWAITING_PAYMENT' });
  const { lines } = await amina('GET', order);
  const asked = { orderLineId: lines[0].order_line_id, amount: 1_000_000 };
  const { refund_id } = await amina('POST', '/consumer/cancellations', asked);
  const look = () => amina('GET', `/consumer/refunds/${refund_id}/status`);
  // An answer takes 10 seconds by default. The payment begins after 7 of them, and the 3 that
  // follow complete the 10.
  await pull('skip-time', { seconds: 7 });
  await amina('POST', `${order}/payment/attempts`, { provider: 'MTN' });
  await pull('skip-time', { seconds: 3 });
  await look();
  await wait(1, look);
  // The customer asked for 1,000,000, but 4000 is paid out: the amount in the request doesn't
  // decide the refund.
  expect(await look()).toMatchObject({ payout_status: 'PAID', amount: '4000' });
});

test('what was paid bit by bit comes back once the purchase is cancelled', async () => {
  const { play, wait } = await sandbox.openDemo();
  const esther = await play('0782 019 455');
  const at = '/consumer/instalments/purchases';
  const look = async () => (await esther('GET', at)).purchases;
  const [{ id }] = (await look()).filter(({ state }: { state: string }) => state === 'ACTIVE');
  const { quoteHash } = await esther('GET', `${at}/${id}/cancel-preview`);
  await esther('POST', `${at}/${id}/cancel`, { quoteHash });
  await wait(1, look);
  expect(await look()).toContainEqual(expect.objectContaining({ id, state: 'REFUNDED' }));
});
