/*
 * Plays a customer who pays for a meal and then writes to the support, and compares the state of
 * the order, the status of the case and its last message. Every test starts from a fresh demo with
 * its own order. Timing carries the meaning: a wish to cancel is answered after 15 seconds, so a
 * message written sooner can still change or withdraw it.
 */
import { testSandbox } from '../../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

/** Amina Nansubuga has ordered a meal on her own phone, and pays it. */
async function payMeal() {
  const { play, pull } = await sandbox.openDemo();
  const amina = await play('0772 345 678');
  // Without goods in the cart of this customer, the checkout below would have nothing to order.
  await pull('fill-cart', { goods: { rolex: 1 }, customer: 'Amina Nansubuga' });
  const { order } = await amina('POST', '/consumer/checkout', { fulfillmentType: 'PICKUP' });
  const at = `/consumer/orders/${order.order_id}`;
  await amina('POST', `${at}/payment/attempts`, { provider: 'MTN' });
  const look = () => amina('GET', at);
  return {
    amina,
    /** Lets this many seconds go by, while the page of the order is open. */
    pass: async (seconds: number) => {
      // Time goes by in steps of 5 seconds with a read after each, so that one answer can lead to
      // the next within the same call. 30 seconds make 6 steps, 0 make none, and 7 would be
      // rounded up to 10.
      for (let passed = 0; passed < seconds; passed += 5) {
        await pull('skip-time', { seconds: 5 });
        await look();
      }
    },
    // Opens a new case at each call. To go on in the same case, a test posts to the messages of
    // its `case_id`.
    ask: (text: string) => amina('POST', '/consumer/support/cases', { text, order_id: order.order_id }),
    look: async () => {
      // Only the first case of the list is looked at, so a test with several cases has to read the
      // list itself.
      const [{ status, messages }] = await amina('GET', '/consumer/support/cases');
      return [(await look()).rollup_state, status, messages.at(-1).body];
    },
  };
}

test.each([
  ['while the payment is under way', 0],
  ['before the kitchen begins', 5],
])('who asks to cancel a meal %s gets the money back', async (_, seconds) => {
  const { ask, pass, look } = await payMeal();
  await pass(seconds);
  await ask('Please cancel');
  await pass(30);
  expect(await look()).toEqual([
    'CUSTOMER_CANCELLED',
    'RESOLVED',
    'Your order is cancelled. UGX 5,000 goes back to you.',
  ]);
});

test('a wish that is taken back is none, and a case that was closed is answered again only after a new one', async () => {
  const { amina, ask, pass, look } = await payMeal();
  // After these 30 seconds the order can no longer be cancelled, which the answer further down
  // relies on.
  await pass(30);
  const { case_id } = await ask('Cancel my order');
  const write = (text: string) => amina('POST', `/consumer/support/cases/${case_id}/messages`, { text });
  // Written before any time has passed, so the wish is withdrawn before its 15 seconds are over.
  await write('No, do not cancel it!');
  await pass(30);
  expect((await look())[1]).toBe('ASSIGNED');
  await write('Sorry, cancel my order');
  await pass(30);
  const answer = expect.stringMatching(/^It is too late to cancel: /);
  expect(await look()).toEqual([expect.not.stringMatching('CANCELLED'), 'RESOLVED', answer]);
  await write('Thank you');
  await pass(30);
  // Thanks are no wish to cancel: the message opens the case again, and 30 seconds later nobody
  // has resolved it.
  expect((await look())[1]).toBe('REOPENED');
});

test('who asks for less than the whole order reads how to cancel all of it, and "it" is not all', async () => {
  const { amina, ask, pass, look } = await payMeal();
  await pass(5);
  const { case_id } = await ask('I want to cancel before collection. Only the eggs.');
  const write = (text: string) => amina('POST', `/consumer/support/cases/${case_id}/messages`, { text });
  // Expected twice: after the first message, and again after "Please cancel it", which in this
  // case may still mean only the eggs.
  const answered = [expect.not.stringMatching('CANCELLED'), 'ASSIGNED', expect.stringContaining('"Cancel my order"')];
  await pass(5);
  expect(await look()).toEqual(answered);
  await write('Please cancel it');
  await pass(20);
  expect(await look()).toEqual(answered);
  await write('Cancel my order');
  await pass(20);
  expect((await look())[1]).toBe('RESOLVED');
});

test.each([
  ['Cancel my order', 'No, do not cancel it!'],
  ['Cancel only the eggs', 'Please cancel it'],
])('"%s" and then "%s" in a case of its own cancels nothing', async (first, second) => {
  const { ask, pass, look } = await payMeal();
  await pass(5);
  await ask(first);
  await ask(second);
  await pass(30);
  // Just the state of the order counts here, as there are two cases and `look` shows one.
  expect((await look())[0]).not.toBe('CUSTOMER_CANCELLED');
});

test.each([
  ['The food is late', 'Please cancel it'],
  ['Cancel my order', 'Hello?'],
])('"%s" and at once "%s" cancels nothing, and the support says how to', async (first, second) => {
  const { amina, ask, pass, look } = await payMeal();
  await pass(5);
  const { case_id } = await ask(first);
  await amina('POST', `/consumer/support/cases/${case_id}/messages`, { text: second });
  // 5 seconds are too few for a cancellation, but enough for the hint on how to ask for one.
  await pass(5);
  expect((await look())[2]).toMatch(/To cancel the whole order, write "Cancel my order"\.$/);
});

test('who cancels an order goes on waiting for a person in a case about something else', async () => {
  const { amina, ask, pass } = await payMeal();
  await pass(5);
  await ask('I was charged for two');
  await ask('Cancel my order');
  await pass(30);
  const cases: { status: string }[] = await amina('GET', '/consumer/support/cases');
  // Cancelling resolves its own case only; the one about the charge stays with a person.
  expect(cases.map(({ status }) => status)).toEqual(['ASSIGNED', 'RESOLVED']);
});
