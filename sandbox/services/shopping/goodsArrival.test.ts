/*
 * Asks a running sandbox for a delivery quote just after midnight and checks in which hour the
 * earliest arrival falls. Each row opens its own situation, fills the cart and moves the clock
 * before it logs in and asks for the quote.
 */
import { testSandbox } from '../../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test.each([
  ['eggs, in the morning', 'demo', { 'tray-of-30-eggs--nakasero-fresh': 1 }, 8],
  ['salt from another town, a day later', 'demo', { 'salt-1-kg--pece-traders': 1 }, 32],
  ['food, at once', 'demo', { rolex: 1 }, 0],
  [
    'eggs where the night has its price, at night',
    'shopping in a large city',
    { 'tray-of-30-eggs--nakasero-fresh': 1 },
    2,
  ],
])('what is ordered at midnight comes when somebody brings it: %s', async (_, situation, goods, hours) => {
  const { call, pull } = await sandbox.open(situation);
  await pull('fill-cart', { goods });
  const [DAY, KAMPALA] = [24 * 3600, 3 * 3600];
  const now = Date.now() / 1000;
  // Shifting by three hours makes days begin at local midnight. With now = 100,000, the next one
  // is 2 * 86,400 - 10,800 = 162,000.
  const midnight = (Math.floor((now + KAMPALA) / DAY) + 1) * DAY - KAMPALA;
  await pull('skip-time', { seconds: midnight - now + 60 });
  const amina = { actorType: 'CUSTOMER', phone: '0772 345 678' };
  const { token } = (await call('POST', '/auth/dev-login', { body: amina })).body;
  const [{ saved_location_id: deliverySavedLocationId }] = (await call('GET', '/consumer/saved-locations', { token }))
    .body;
  const quote = await call('POST', '/consumer/delivery-quote', { token, body: { deliverySavedLocationId } });
  const { earliest } = quote.body.service_options[0].estimate;
  // Rounding down leaves whole hours since midnight: 8 is any time from 08:00 to 08:59, and 32 is
  // the same hour a day later.
  expect(Math.floor((Date.parse(earliest) / 1000 - midnight) / 3600)).toBe(hours);
});
