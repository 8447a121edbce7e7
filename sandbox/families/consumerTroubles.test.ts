import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('another way to the customer is paid once, comes back when they change their mind, and begins no new order', async () => {
  const { get, send } = await sandbox.assist('orders told in full', `/consumer/orders/${idOf('MRV-104502')}`);
  const [{ fulfillment_group_id }] = await get('/destination-options');
  const choose = (option: string, expectedDifference: string) =>
    send('POST', `/groups/${fulfillment_group_id}/destination`, { option, expectedDifference });
  const [before] = (await get('/packages')).packages;
  await choose('DOOR', '3000.00');
  await choose('COLLECT_AT_PUDO', '-3000.00');
  const amounts = (list: { amount: string }[]) => list.map(({ amount }) => Number(amount));
  expect(amounts((await get('/payment')).attempts)).toEqual([3_000, 70_000]);
  expect(amounts((await get('/refund-decisions')).refunds)).toEqual([3_000]);
  expect((await get('/packages')).packages[0].events[0]).toEqual(before.events[0]);
});

test('the support answers in a case by what it is about', async () => {
  const { get, send, pull } = await sandbox.assist('a restricted customer', '/consumer');
  const [{ restriction_id }] = (await get('/account/status')).restrictions;
  const { body } = await send('POST', `/account/restrictions/${restriction_id}/review`, { message: 'It was missing.' });
  const general = await send('POST', '/support/cases', { text: 'Something is missing.' });
  await pull('skip-time', { seconds: 5 });
  const answerIn = async (id: string) => (await get(`/support/cases/${id}`)).messages.at(-1).body;
  expect(await answerIn(body.review_support_case_id)).toMatch(/^I see it/);
  expect(await answerIn(general.body.case_id)).toMatch(/Which order/);
});

test('the assistant leaves a cancellation to a person where the page of the order has no button for it', async () => {
  const { send } = await sandbox.assist('orders of every kind', '/consumer');
  const ask = async (number: string) =>
    (await send('POST', '/support/ask', { text: 'Cancel this', order_id: idOf(number) })).body.outcome;
  const [medicines, usedPhone, meal] = ['MRV-104310', 'MRV-104312', 'MRV-104314'];
  expect([await ask(medicines), await ask(usedPhone), await ask(meal)]).toEqual(['ANSWERED', 'ESCALATED', 'ESCALATED']);
});
