import { testSandbox } from '../testWorld';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('a pickup point is edited on its newest version, with a code for a new e-mail', async () => {
  const { send, get, look } = await sandbox.enter('approved partner');
  const [point, station] = await get('/pudo-partners/facility-profiles');
  const node = `/pudo-partners/nodes/pudos/${point.id}`;
  const save = (facilityName: string, expectedVersion: number) =>
    send('PATCH', `${node}/profile`, { ...point, facilityName, expectedVersion });
  expect((await save('Ntinda Corner', point.version)).body).toMatchObject({
    facilityName: 'Ntinda Corner',
    version: point.version + 1,
  });
  expect((await save('Too late', point.version)).status).toBe(409);

  const contact = { channel: 'EMAIL', value: 'ntinda@example.com' };
  await send('POST', `${node}/contacts/send-code`, contact);
  const [{ code }] = await look('codes');
  await send('POST', `${node}/contacts/verify`, { ...contact, code });
  const [edited] = await get('/pudo-partners/facility-profiles');
  expect(edited).toMatchObject({ version: point.version + 2, contacts: { email: { value: contact.value } } });
  expect(await get(`${node}/payout-accounts`)).toEqual(expect.any(Array));
  expect((await send('PATCH', `/pudo-partners/nodes/pudos/${station.id}/profile`, {})).status).toBe(404);
});

test("a restaurant changes only its name, and the merchant's own paths answer beside the other tools", async () => {
  const { send, get } = await sandbox.enter('approved partner');
  const { version } = await get('/merchants/business-profile');
  const change = { restaurantProfile: true, part: 'name', businessName: 'Rolex Corner', expectedVersion: version };
  expect((await send('PATCH', '/merchants/business-profile', change)).body).toMatchObject({
    businessName: 'Rolex Corner',
    registeredBusinessName: 'Nakibuuka Foods Ltd',
    locationMissing: false,
  });
  expect(await get('/delivery-partners/rider-profile')).toMatchObject({ vehicleType: 'MOTORCYCLE' });
});
