import { picture } from '../samples/picture';
import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

/** The calls of customers who use their own phones. */
async function open(situation: string) {
  const { call, pull } = await sandbox.open(situation);
  const enter = async (phone: string) => {
    const { token } = (await call('POST', '/auth/dev-login', { body: { actorType: 'CUSTOMER', phone } })).body;
    const send = (method: 'GET' | 'POST' | 'PATCH' | 'DELETE', path: string, body?: unknown) =>
      call(method, `/consumer/assets${path}`, { token, body });
    const chats = async () => (await call('GET', '/consumer/chats', { token })).body;
    return { send, read: async (path: string) => (await send('GET', path)).body, chats };
  };
  return { pull, amina: await enter('0772 345 678'), enter };
}

const at = (hours: number) => new Date(Date.now() + hours * 3600_000).toISOString();

test('a professional is found, asked, booked at the price that was seen, and rated once', async () => {
  const { amina, pull } = await open('agent with one customer');
  const search = 'vertical=MOTORS&limit=20&available=true&listing_id=toyota-premio-2008&offset=0';
  const page = await amina.read(`/professionals?${search}`);
  expect(page).toMatchObject({ professionals: [{ partnerId: 'kato-vehicle-checks', rating: 4.5 }], hasMore: false });

  const asked = await amina.send('POST', '/professionals/profile/kato-vehicle-checks/enquiries', {
    service_code: null,
    requirement: 'Can you inspect this vehicle?',
    listing_id: 'toyota-premio-2008',
  });
  const enquiry = `/service-enquiries/${asked.body.enquiryId}`;
  const read = () => amina.read(enquiry);
  const book = async (expected_quoted_at: string) =>
    (await amina.send('POST', `${enquiry}/book`, { scheduled_at: at(24), expected_quoted_at })).status;

  await pull('send-quotation', { amount: 120_000 });
  expect(await book('')).toBe(409);
  expect((await amina.send('POST', `${enquiry}/quote`, { amount: '1', note: 'Cheap' })).status).toBe(403);
  expect(await book((await read()).enquiry.quoted_at)).toBe(200);
  expect(await read()).toMatchObject({
    role: 'CUSTOMER',
    enquiry: { state: 'BOOKED', source: 'CONTEXTUAL', quote_amount: '120000' },
    booking: { state: 'REQUESTED' },
  });

  const booking = `/professionals/bookings/${(await read()).booking.booking_id}`;
  const rate = async () => (await amina.send('POST', `${booking}/rate`, { rating: 5 })).status;
  expect(await rate()).toBe(409);
  await pull('move-booking', { state: 'ACCEPTED' });
  await pull('move-booking', { state: 'REPORT_SUBMITTED', summary: 'Sound engine.' });
  expect([await rate(), await rate()]).toEqual([200, 409]);
  expect((await amina.read('/listings/toyota-premio-2008')).inspections).toHaveLength(2);
  expect((await amina.read('/professionals/profile/kato-vehicle-checks')).ratings).toBe(3);
});

test('an appointment that is cancelled or declined can be moved to another day, and what was read is not new', async () => {
  const { amina, pull } = await open('vehicles and property');
  const id = 'enquiry-boundary';
  const enquiry = `/service-enquiries/${id}`;
  const unread = async () => (await amina.chats()).find((one: { id: string }) => one.id === id).unread_count;
  expect(await unread()).toBe(1);
  await pull('send-quotation', { enquiry: id });
  const book = async (hours: number) => {
    const { quoted_at: expected_quoted_at } = (await amina.read(enquiry)).enquiry;
    return (await amina.send('POST', `${enquiry}/book`, { scheduled_at: at(hours), expected_quoted_at })).status;
  };
  expect([await book(24), await book(48), await unread()]).toEqual([200, 409, 0]);
  const { booking_id } = (await amina.read(enquiry)).booking;
  await amina.send('POST', `/professionals/bookings/${booking_id}/action`, { action: 'CANCEL' });
  expect(await book(48)).toBe(200);
  await pull('move-booking', { enquiry: id, state: 'DECLINED' });
  expect(await book(72)).toBe(200);
});

test('a plot names how many professionals work there, as their list shows them', async () => {
  const { amina } = await open('vehicles and property');
  const { actions } = await amina.read('/listings/own-plot/professionals');
  const search = 'vertical=PROPERTY&listing_id=own-plot&service_area_only=true&profession=';
  for (const { code, available } of actions) {
    expect((await amina.read(`/professionals?${search}${code}`)).professionals).toHaveLength(available);
  }
  expect(actions.map(({ available }: { available: number }) => available)).toEqual([0, 1, 0, 1, 0]);
});

test('a customer becomes a professional, step by step, and answers the first enquiry', async () => {
  const { amina, enter, pull } = await open('two customers');
  const profession = { vertical: 'MOTORS', kind: 'MECHANIC', account_type: 'INDIVIDUAL' };
  const { partner_id: id } = (await amina.send('POST', '/partner', profession)).body;
  expect((await amina.send('POST', '/partner', profession)).status).toBe(409);
  const submit = async () => (await amina.send('POST', `/partner/${id}/submit`, { accept_terms: true })).status;
  expect(await submit()).toBe(409);
  await amina.send('PATCH', `/partner/${id}`, {
    business_name: 'Amina repairs',
    contact_phone: '0772345678',
    bio: 'Cars and vans',
    service_districts: ['Kampala'],
    services: [{ name: 'Brakes', description: '', pricing_model: 'FIXED', price: '60000' }],
  });
  const identity = { kind: 'IDENTITY', title: 'National ID', data: picture('receipt').toString('base64') };
  expect((await amina.send('POST', `/partner/${id}/credentials`, identity)).status).toBe(200);
  expect([await submit(), await submit()]).toEqual([200, 409]);
  await pull('review-professional', {});

  const charles = await enter('0701 556 201');
  const ask = { service_code: 'service-1', requirement: 'My brakes squeak.' };
  await charles.send('POST', `/professionals/profile/${id}/enquiries`, ask);
  const [received] = (await amina.read('/partner/enquiries')).enquiries;
  expect(received).toMatchObject({ service_name: 'Brakes', state: 'OPEN' });
  const enquiry = `/service-enquiries/${received.enquiry_id}`;
  expect((await amina.send('POST', `${enquiry}/quote`, { amount: '0', note: 'Brakes' })).status).toBe(400);
  expect((await amina.send('POST', `${enquiry}/quote`, { amount: '55000', note: 'Brakes' })).status).toBe(200);
  expect((await charles.read(enquiry)).enquiry).toMatchObject({ state: 'QUOTED', quote_amount: '55000' });
});

test('an agent reaches no professional for a customer, only what may help', async () => {
  const { get, send } = await sandbox.assist('vehicles and property', '/consumer/assets');
  for (const path of ['/professionals?vertical=MOTORS', '/partner', '/service-enquiries']) {
    expect((await send('GET', path)).status).toBe(403);
  }
  expect((await get('/listings/house-ntinda/professionals')).actions[0]).toMatchObject({
    code: 'LAND_SURVEYOR',
    available: 1,
  });
});
