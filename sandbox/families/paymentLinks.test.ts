import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

async function askSomebody() {
  const { url, pull, get, send } = await sandbox.assist('two customers', '/consumer');
  await pull('update-order', { number: 'MRV-104231', payment: 'AWAITING_PAYMENT' });
  const at = `/orders/${idOf('MRV-104231')}`;
  const newLink = async () => `${url}${(await send('POST', `${at}/payment-request`)).body.path}`;
  return { pull, newLink, payment: () => get(`${at}/payment`) };
}

const open = async (link: string) => (await fetch(link)).text();
const pay = async (link: string, msisdn: string) =>
  (await fetch(link, { method: 'POST', body: new URLSearchParams({ msisdn }) })).text();

test('somebody else pays through a link, once', async () => {
  const { newLink, payment } = await askSomebody();
  const link = await newLink();
  expect(await open(link)).toMatch(/<h1>Pay UGX [\d,]+<\/h1>/);
  expect(await pay(link, '0701 55"><b>')).toContain('value="0701 55&quot;&gt;&lt;b&gt;"');
  expect(await payment()).toMatchObject({ paid: false, attempts: [] });

  for (const number of ['0701 556 201', '0772 345 678']) expect(await pay(link, number)).toContain('<h1>Paid</h1>');
  expect(await open(link)).toContain('This order is paid.');
  const { paid, attempts, payment_request } = await payment();
  expect([paid, payment_request]).toEqual([true, undefined]);
  expect(attempts).toEqual([
    expect.objectContaining({ status: 'SUCCEEDED', paying_number: '+256701556201', paid_by_someone_else: true }),
  ]);
});

test('a link that was replaced or is too old takes no money', async () => {
  const { pull, newLink, payment } = await askSomebody();
  const first = await newLink();
  const second = await newLink();
  expect(await pay(first, '0701 556 201')).toContain('This link has ended');
  expect((await payment()).attempts).toEqual([]);
  await pull('skip-time', { seconds: 24 * 3600 });
  expect(await pay(second, '0701 556 201')).toContain('This link has ended');
});

test('the page for an address that does not exist draws it as a text', async () => {
  const { url } = await sandbox.open('agent');
  const show = (address: string) => open(`${url}/elsewhere?${new URLSearchParams({ address })}`);
  expect(await show('https://pay.cards.marevo.test/1')).toContain('<h1>Card payment</h1>');
  const page = await show('https://www.marevo.test/<script>alert(1)</script>');
  expect(page).toContain('&lt;script&gt;');
  expect(page).not.toContain('<script>');
});
