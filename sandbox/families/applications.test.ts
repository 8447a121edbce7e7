import { idOf } from '../records/idOf';
import { testSandbox } from '../testWorld';

const APPLICATIONS = '/auth/marevo/applications';

let sandbox: Awaited<ReturnType<typeof testSandbox>>;
beforeAll(async () => {
  sandbox = await testSandbox();
});
afterAll(() => sandbox.close());

test('a shop registers, is told what is missing, and gets into the app when it is approved', async () => {
  const { send, pull, get } = await sandbox.enter('nobody yet');
  const { body: started } = await send('POST', APPLICATIONS, {
    kind: 'merchant_company',
    data: { ownershipType: 'INDIVIDUAL' },
  });
  const [place] = started.data.merchants;
  expect(started.company.merchants).toEqual([expect.objectContaining({ key: place.key, payoutAccounts: [] })]);

  const at = `${APPLICATIONS}/${started.applicationId}`;
  expect(await send('POST', `${at}/submit`, {})).toMatchObject({
    status: 400,
    body: { message: expect.stringMatching(/^Still needed: Your legal name, What you sell, .*Merchant Agreement\.$/) },
  });

  const pin = { latitude: 0.354, longitude: 32.612, locationConfirmed: true };
  const data = { ownershipType: 'INDIVIDUAL', legalName: ' Ruth Akello ', sellingActivities: ['RESTAURANT'] };
  const merchants = [{ ...place, ...pin, tradeName: 'Akello Foods' }];
  const { body: saved } = await send('PATCH', at, { data: { ...data, merchants }, expectedVersion: started.version });
  expect(saved.data).toMatchObject({
    legalName: 'Ruth Akello',
    merchants: [{ key: place.key, wardId: idOf('ntinda') }],
  });

  await send('POST', `${at}/payout-accounts`, { accountType: 'MOBILE_MONEY', provider: 'MTN', msisdn: '0701234567' });
  await send('POST', `${at}/documents`, { kind: 'TRADING_LICENCE', dataBase64: 'AAAA' });
  const [agreement] = saved.agreements;
  await send('POST', `${at}/agreements/accept`, { kind: agreement.kind, version: agreement.version, accepted: true });
  expect((await send('POST', `${at}/submit`, {})).body).toMatchObject({ status: 'SUBMITTED', missingFields: [] });

  const enter = () => send('POST', '/auth/marevo/app-session', { app: 'MERCHANT' });
  expect((await enter()).body).toEqual({ upgraded: false });
  await pull('decide-partner-application', { decision: 'APPROVE' });
  expect((await enter()).body).toMatchObject({ upgraded: true, actor: { type: 'MERCHANT' } });
  expect(await get(`${APPLICATIONS}?app=MERCHANT`)).toMatchObject([{ status: 'APPROVED' }]);
});

test('the office sends back or refuses, and the applicant goes on from there', async () => {
  const { send, pull, get } = await sandbox.enter('refused applications');
  const riders = () => get(`${APPLICATIONS}?app=RIDER`);
  const [first, second] = await riders();
  await send('POST', `${APPLICATIONS}/${first.applicationId}/resubmit`, {});
  await send('POST', `${APPLICATIONS}/${second.applicationId}/appeal`, { text: 'That is my married name.' });
  await pull('decide-partner-application', { kind: 'RIDER', decision: 'RETURN', note: 'Then send both papers.' });
  const statuses = (await riders()).map(({ status }: { status: string }) => status);
  expect(statuses).toEqual(['MORE_INFORMATION_REQUIRED', 'REJECTED', 'MORE_INFORMATION_REQUIRED', 'REJECTED']);
});

test.each([
  ['MERCHANT', 'merchants', 'tradeName'],
  ['PARTNER_ORG_USER', 'facilities', 'facilityName'],
])('a company that grows only describes what it adds: %s', async (app, list, name) => {
  const { send, get } = await sandbox.enter('a company that grows');
  const [{ applicationId, data, version, agreements }] = await get(`${APPLICATIONS}?app=${app}`);
  const at = `${APPLICATIONS}/${applicationId}`;
  const place = { ...data[list][0], [name]: 'Akello Kabalagala', wardId: idOf('kabalagala'), locationConfirmed: true };
  await send('PATCH', at, { data: { ...data, [list]: [place] }, expectedVersion: version });
  await send('POST', `${at}/agreements/accept`, agreements[0]);
  expect((await send('POST', `${at}/submit`, {})).body).toMatchObject({ status: 'SUBMITTED' });
});

test('a company with many places is told which of them lack what, and how many more there are', async () => {
  const { send, get } = await sandbox.enter('sixty pickup points');
  const [{ applicationId }] = await get(`${APPLICATIONS}?app=PARTNER_ORG_USER`);
  const { message } = (await send('POST', `${APPLICATIONS}/${applicationId}/submit`, {})).body;
  expect(message).toMatch(/^Still needed: (Bukoto 1|\w+ \d): this place on the map, .* and 54 more\.$/);
  expect(message.split(', ')).toHaveLength(8);
});
