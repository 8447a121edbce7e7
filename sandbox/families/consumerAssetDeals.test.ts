import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

/** The calls of an agent who shops for a customer who buys and sells vehicles. */
async function openDeal(id: string) {
  const { send, get, pull } = await sandbox.assist('vehicles and property', '/consumer/assets');
  const at = `/deals/${id}`;
  return {
    pull: (name: string, body: object) => pull(name, { deal: id, ...body }),
    page: () => get(at),
    checkout: () => get(`${at}/checkout`),
    post: async (path: string, body: object) => (await send('POST', at + path, body)).status,
  };
}

test('a deal is paid once, for the price and version that the buyer saw', async () => {
  const { post, checkout, pull, page } = await openDeal('deal-to-pay');
  const { motor, agreedPrice, payInApp } = await checkout();
  expect([motor.canPay, agreedPrice, payInApp.methods]).toEqual([true, '25000000', ['MTN', 'AIRTEL', 'CARD']]);
  const seen = { expected_amount: agreedPrice, expected_currency: 'UGX', expected_version: motor.version };
  const pay = (idempotency_key: string, fields = {}) =>
    post('/pay', { rail: 'MTN', confirm: true, idempotency_key, ...seen, ...fields });

  expect(await pay('k1', { expected_amount: '1' })).toBe(409);
  expect(await pay('k1', { expected_version: motor.version - 1 })).toBe(409);
  expect([await pay('k1'), await pay('k1'), await pay('k2')]).toEqual([200, 200, 409]);
  await pull('settle-deal-payment', { state: 'FAILED' });
  const { version } = (await checkout()).motor;
  expect(await pay('k3', { expected_version: version, rail: 'CARD' })).toBe(200);
  expect((await checkout()).motor).toMatchObject({ canPay: false, latestPayment: { state: 'REQUIRES_ACTION' } });
  await pull('settle-deal-payment', {});
  expect(await page()).toMatchObject({
    role: 'BUYER',
    deal: {
      payment_state: 'CAPTURED',
      settlement_state: 'PENDING_COMPLETION',
      version: (await checkout()).motor.version,
    },
  });
  expect(await post('/withdraw', { reason: 'I changed my mind' })).toBe(409);
});

test('the buyer confirms the receipt when all checks are accepted or waived, and then the seller is paid', async () => {
  const { post, checkout, pull, page } = await openDeal('deal-checks');
  const version = async () => (await checkout()).motor.version;
  const evidence = { confirm: true, note: '', document: { category: 'OTHER', data: 'cGhvdG8=' } };
  const submit = async (step: string) =>
    post(`/milestones/${step}`, { ...evidence, expected_version: await version() });

  expect([await submit('INSPECTION_REPORT'), await submit('DOCUMENT_CHECK')]).toEqual([200, 409]);
  expect(await post('/milestones/INSPECTION_REPORT', { ...evidence, expected_version: 1 })).toBe(409);
  await pull('review-deal-check', { state: 'REJECTED', note: 'Too dark.' });
  expect((await page()).steps[2]).toMatchObject({ state: 'REJECTED', note: 'Too dark.' });
  expect(await post('/confirm-receipt', { confirm: true, expected_version: await version() })).toBe(409);

  await pull('review-deal-check', { step: 'ALL', state: 'WAIVED' });
  expect((await checkout()).motor.canConfirmReceipt).toBe(true);
  expect(await post('/confirm-receipt', { confirm: true, expected_version: await version() })).toBe(200);
  for (const settlement of ['APPROVED', 'PAYOUT_PENDING', 'PAYOUT_COMPLETED'])
    await pull('settle-deal', { settlement });
  const { deal, allocation } = await page();
  expect(deal.moneyMoves).toMatchObject([{ purpose: 'SELLER_PAYOUT', amount: allocation.sellerEntitlement }]);
  expect(deal.closed_at).not.toBeNull();
});

test('either side may cancel before a payment and report a problem at any time', async () => {
  const sale = await openDeal('deal-noah');
  expect(await sale.post('/pay', {})).toBe(403);
  expect(await sale.post('/withdraw', { reason: 'We could not agree' })).toBe(200);
  expect((await sale.page()).deal.withdrawn_at).not.toBeNull();

  const paid = await openDeal('deal-receipt');
  expect(await paid.post('/dispute', { kind: 'HANDOVER', description: 'I have not received the vehicle' })).toBe(200);
  expect((await paid.checkout()).motor).toMatchObject({ dispute: true, canConfirmReceipt: false });
});
