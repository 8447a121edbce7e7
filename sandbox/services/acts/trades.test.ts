/*
 * Trades as a visitor who plays one side or both, and checks what the others do by themselves as
 * time goes by and what is left to the visitor. It covers vehicles, wholesale orders and the
 * bookings of professionals. Ids, versions and amounts are read from earlier answers and sent
 * back, so the calls depend on their order.
 */
import { testSandbox } from '../../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

const AMINA = '0772 345 678';
const CHARLES = '0701 556 201';
const CONFIRMED = { confirm: true, expected_currency: 'UGX' };

type Row = Record<string, unknown>;

test('a seller names the asking price to a low offer, and whoever buys from a visitor pays and confirms', async () => {
  const { play, wait } = await sandbox.openDemo();
  const amina = await play(AMINA);
  const assets = (method: 'GET' | 'POST', path: string, body?: unknown) =>
    amina(method, `/consumer/assets${path}`, body);
  // The offer is 46,000,000 for a car that costs 58,000,000, low enough for the seller to come
  // back with the full price.
  const low = { ...CONFIRMED, expected_asking_price: '58000000', request_id: 'o1', amount: '46000000' };
  await assets('POST', '/listings/toyota-rav4-2012/offers', low);
  const { offers } = await assets('GET', '/motor-offers?listingId=own-spacio');
  // The offer on the visitor's own car is picked by its amount, which then goes back as
  // `expected_amount`.
  const { offer_id, amount } = offers.find((one: Row) => one.amount === '10000000');
  await assets('POST', `/offers/${offer_id}/respond`, { ...CONFIRMED, action: 'ACCEPT', expected_amount: amount });
  const [{ deal_id }] = (await assets('GET', '/deals?vertical=MOTORS')).deals;

  // Has to cover a chain in which each stage waits anew: the buyer pays, the payment arrives, the
  // buyer confirms, and the check alone takes 60 seconds.
  await wait(3, () => assets('GET', '/deals'));
  const [answer] = (await assets('GET', '/motor-offers?listingId=toyota-rav4-2012')).offers;
  // The seller's price is a new offer, which stays SUBMITTED because the visitor has to answer it.
  expect(answer).toMatchObject({ state: 'SUBMITTED', from_party: 'SELLER', amount: '58000000' });
  const { deal } = await assets('GET', `/deals/${deal_id}`);
  expect(deal).toMatchObject({ payment_state: 'CAPTURED', settlement_state: 'APPROVED' });
});

test('a shop that a visitor plays packs by itself, and a buyer who is there pays by himself', async () => {
  const { play, wait } = await sandbox.openDemo();
  const [shop, buyer] = [await play(AMINA, 'MERCHANT'), await play(CHARLES, 'MERCHANT')];
  const { sales } = await shop('GET', '/merchants/wholesale/sales');
  const at = (state: string) =>
    `/merchants/wholesale/sales/${sales.find(({ lifecycle }: Row) => lifecycle === state).purchase_order_id}`;
  // Both paths are fixed before anything is sent. Looked up later by their state, the orders would
  // no longer be found, since they move on.
  const [asked, paid] = [at('AWAITING_REVIEW'), at('PAID')];
  await shop('POST', `${asked}/accept`, { expected_version: 1 });
  // Packs whatever remains on each line, with the version read at that moment. That is why it
  // works a second time after the first shipment was cancelled.
  const pack = async () => {
    const { version, pick_list } = await shop('GET', `${paid}/warehouse`);
    const lines = pick_list.map(({ line_id, remaining }: Row) => ({ po_line_id: line_id, quantity: remaining }));
    const packed = { lines, package_count: 1, expected_po_version: version, packed: true };
    return (await shop('POST', `${paid}/shipments`, packed)).shipments.at(-1).shipment_id;
  };
  // Reads as the shop and as the buyer, so that both are present while time passes.
  const look = () => Promise.all([shop('GET', asked), buyer('GET', '/merchants/wholesale/purchase-orders')]);

  await shop('POST', `${paid}/shipments/${await pack()}`, { action: 'CANCEL', version: 1 });
  await wait(2, look);
  // The wait has moved neither order on: paying is left to the buyer and packing to the shop,
  // because both are played.
  expect(await shop('GET', asked)).toMatchObject({ lifecycle: 'AWAITING_PAYMENT' });
  expect(await shop('GET', paid)).toMatchObject({ lifecycle: 'PROCESSING' });
  await pack();
  // The next step for packed goods comes after 60 seconds, so this wait is long enough for it.
  await wait(1.5, look);
  // The buyer has not shown the PIN yet.
  expect(await shop('GET', paid)).toMatchObject({ lifecycle: 'DISPATCHED' });
});

test('whoever plays a professional is booked and gets five stars, but what a sample asks waits', async () => {
  const { play, wait } = await sandbox.openDemo();
  const amina = await play(AMINA);
  const enquiry = '/consumer/assets/service-enquiries/enquiry-from-ronald';
  const read = () => amina('GET', enquiry);
  const move = async (state: string) =>
    amina('POST', `/consumer/assets/partner/bookings/${(await read()).booking.booking_id}`, { state });
  // An enquiry that is RESPONDED pulls no lever, so nobody names a price in the visitor's place.
  await wait(1, read);
  expect(await read()).toMatchObject({ enquiry: { state: 'RESPONDED' } });
  await amina('POST', `${enquiry}/quote`, { amount: '300000', note: 'Valuation' });
  await wait(1, read);
  // The customer has accepted the price and asked for a booking by now. The moves are awaited one
  // by one, as each starts from the state before it.
  for (const state of ['ACCEPTED', 'IN_PROGRESS', 'COMPLETED']) await move(state);
  await wait(1, read);
  expect(await read()).toMatchObject({ booking: { state: 'CONFIRMED', rating: 5 } });
});

test('a professional names a new price to whoever asks again after the first one has run out', async () => {
  const { play, pull, wait } = await sandbox.openDemo();
  const amina = await play(AMINA);
  const assets = '/consumer/assets';
  const asked = { service_code: null, requirement: 'Can you inspect a car?' };
  const { enquiryId } = await amina('POST', `${assets}/professionals/profile/kato-vehicle-checks/enquiries`, asked);
  const enquiry = `${assets}/service-enquiries/${enquiryId}`;
  const quotedAt = async () => (await amina('GET', enquiry)).enquiry.quoted_at;
  const ask = async () => {
    await amina('POST', `${enquiry}/messages`, { message: 'What does it cost?' });
    await wait(0.5, quotedAt);
    return quotedAt();
  };
  const first = await ask();
  // The second question leaves the time of the quotation as it was, because the first price is
  // still valid.
  expect([typeof first, await ask()]).toEqual(['string', first]);
  // After 8 days the price has run out, and only a question written after that gets a new one.
  await pull('skip-time', { seconds: 8 * 24 * 3600 });
  expect(await ask()).not.toBe(first);
});
