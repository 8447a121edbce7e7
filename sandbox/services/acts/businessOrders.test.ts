/*
 * Takes one business from a request to buy, through payment and delivery, to the answers to its
 * problems. The path runs in one direction: each step reads an id, a version or the receipt lines
 * that the step before it left behind, so the steps can't be reordered. The waits in between give
 * the supplier and the payment time to answer without a lever being pulled by hand.
 */
import { testSandbox } from '../../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const BASE = '/consumer/businesses/nansubuga-catering';

test('an owner gets what was approved, and the money for what is missing, without anybody else', async () => {
  const { play, wait } = await sandbox.openDemo();
  const owner = await play('0772 345 678');
  const look = (path: string) => owner('GET', BASE + path);
  const send = (path: string, body: object) => owner('POST', BASE + path, body);

  const goods = { sourceKind: 'WHOLESALE_LIST', sourceId: 'list-monday' };
  // Only the amount differs between the two requests: 100,000 is refused, and 1,000,000 goes on.
  expect(await send('/buying/requests', { title: 'Food', amount: 100_000, ...goods })).toHaveProperty('error');
  await send('/buying/requests', { title: 'Food', amount: 1_000_000, ...goods });
  const request = async () => (await look('/buying')).requests[0];
  const { id, version } = await request();
  await send(`/buying/requests/${id}`, { action: 'AUTHORIZE', version });
  // The version is read again, because the one from before AUTHORIZE may be out of date.
  await send(`/buying/requests/${id}/submit`, { version: (await request()).version });

  const order = `/orders/${(await look('/orders')).orders[0].id}`;
  await wait(0.5, () => look(order));
  const accepted = await look(order);
  await send(`${order}/pay`, { ...accepted, provider: 'MTN', msisdn: '0772345678' });
  await wait(0.5, () => look(order));
  const { paid, receipt } = await look(order);
  expect(paid).toBe(true);
  const [{ id: po_line_id, outstanding }] = receipt.lines;
  // The counts add up to what is outstanding: of 10 pieces, 8 would be accepted, 1 missing and 1
  // damaged.
  const count = { accepted: outstanding - 2, missing: 1, damaged: 1, rejected: 0, excess: 0 };
  await send(`${order}/receive`, { lines: [{ po_line_id, expected_outstanding: outstanding, ...count }] });
  const problems = async () =>
    (await look(order)).claims.map(({ kind, status }: Record<string, string>) => `${kind} ${status}`);
  expect(await problems()).toEqual(['DAMAGED OPEN', 'MISSING OPEN']);
  // An answer to a problem takes 60 seconds instead of the usual 10, hence the longer wait.
  await wait(1.5, () => look(order));
  expect(await problems()).toEqual(['DAMAGED ACCEPTED', 'MISSING ACCEPTED']);
});
