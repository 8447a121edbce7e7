/*
 * Runs the asset calls with both fetch functions mocked, and compares the method, path and body of
 * each request with what the server should get. Both mocks write to the one list `sent`, in the
 * order of the calls, so a test awaits its calls one by one and then compares the whole list.
 * Because the two share a list, these tests don't tell a live read from an ordinary one.
 */
import { apiFetch, apiFetchLive, type CallOptions } from '../apiFetch';
import { confirmDealReceipt, getDealPayment, payDeal, sendDealEvidence } from './assetDeals';
import { getAssetLead, sendLeadMessage } from './assetLeads';
import { answerAssetOffer, getAssetOffers, makeAssetOffer } from './assetOffers';
import { compareAssets, getAssetChecklist, saveAssetSearch, searchAssetMarket } from './assets';
import { moveAssetVisit, requestAssetVisit } from './assetVisits';

// Jest lifts this above the imports, so the call modules load with the mocks in place.
jest.mock('../apiFetch', () => ({ apiFetch: jest.fn(), apiFetchLive: jest.fn() }));

const A = '/consumer/assets';
const sent: unknown[] = [];

beforeEach(() => {
  // Emptied in place, because the mocks and the tests hold the same array.
  sent.length = 0;
  const note = async (path: string, { method = 'GET', body }: CallOptions = {}) => {
    // The trip through JSON drops fields that are undefined, as on the way to a server. A request
    // without a body is noted as plain text, one with a body as a pair.
    sent.push(body ? [`${method} ${path}`, JSON.parse(JSON.stringify(body))] : `${method} ${path}`);
    // `searchAssetMarket` throws unless `results` is an array, so the answer needs one even though
    // no test reads it.
    return { results: [], total: 0 };
  };
  jest.mocked(apiFetch).mockImplementation(note as typeof apiFetch);
  jest.mocked(apiFetchLive).mockImplementation(note as typeof apiFetchLive);
});

it('finds and compares', async () => {
  // A ready query goes through untouched, so `%2C` isn't escaped again, while the raw ids `a,b`
  // below become `a%2Cb`.
  await searchAssetMarket('vertical=MOTORS&kind=CAR%2CSUV');
  await saveAssetSearch({ name: 'Vehicle search', filters: { vertical: 'MOTORS' } });
  await compareAssets('a,b', 'MOTORS');
  await compareAssets('a,b', 'PROPERTY');
  // No tenure is given, yet `tenure=` is still expected in the path.
  await getAssetChecklist('PROPERTY', { kind: 'LAND' });
  expect(sent).toEqual([
    `GET ${A}/search?vertical=MOTORS&kind=CAR%2CSUV`,
    [`POST ${A}/searches`, { name: 'Vehicle search', filters: { vertical: 'MOTORS' }, alerts: true }],
    `GET ${A}/compare?ids=a%2Cb&motors=true`,
    `GET ${A}/compare?ids=a%2Cb&property=true`,
    `GET ${A}/checklist?vertical=PROPERTY&kind=LAND&tenure=`,
  ]);
});

it('sends with an offer, an answer and a visit what the user saw', async () => {
  const context = { canOffer: true, negotiable: true, askingPrice: '15000000', currency: 'UGX' };
  const offer = { offer_id: 'o1', amount: 14_000_000, currency: 'UGX' } as Parameters<typeof answerAssetOffer>[0];
  const visit = { appointment_id: 'v1', version: 3 } as Parameters<typeof moveAssetVisit>[0];
  const startsAt = '2026-03-06T07:30:00.000Z';
  await getAssetOffers('PROPERTY', { listingId: 'l/1' });
  await makeAssetOffer('l1', { amount: '14000000', requestId: 'r1', context });
  // The '1' must not reach the body: a price goes along only with a COUNTER. `expected_amount` is
  // the amount of the offer being answered, turned from the number 14000000 into text, so it stays
  // the same in both answers.
  await answerAssetOffer(offer, 'ACCEPT', '1');
  await answerAssetOffer(offer, 'COUNTER', '14500000');
  await requestAssetVisit('l1', { kind: 'TEST_DRIVE', startsAt });
  // A time is passed here too, but only the RESCHEDULE_PROPOSED below may send `starts_at`.
  await moveAssetVisit(visit, 'CONFIRMED', startsAt);
  await moveAssetVisit(visit, 'RESCHEDULE_PROPOSED', startsAt);
  const seen = { confirm: true, expected_amount: '14000000', expected_currency: 'UGX' };
  expect(sent).toEqual([
    `GET ${A}/property-offers?offset=0&listingId=l%2F1`,
    [
      `POST ${A}/listings/l1/offers`,
      {
        amount: '14000000',
        confirm: true,
        request_id: 'r1',
        expected_asking_price: '15000000',
        expected_currency: 'UGX',
      },
    ],
    [`POST ${A}/offers/o1/respond`, { ...seen, action: 'ACCEPT' }],
    [`POST ${A}/offers/o1/respond`, { ...seen, action: 'COUNTER', amount: '14500000' }],
    [`POST ${A}/listings/l1/appointments`, { kind: 'TEST_DRIVE', starts_at: startsAt }],
    [`POST ${A}/appointments/v1`, { state: 'CONFIRMED', expected_version: 3 }],
    [`POST ${A}/appointments/v1`, { state: 'RESCHEDULE_PROPOSED', expected_version: 3, starts_at: startsAt }],
  ]);
});

it('reads a conversation page by page', async () => {
  await getAssetLead('x1');
  // The cursor is escaped, so `c/1` arrives as `c%2F1`. Without a cursor, `before` is left out.
  await getAssetLead('x1', 'c/1');
  await sendLeadMessage('x1', { message: 'Is it there?', requestId: 'r1' });
  expect(sent).toEqual([
    `GET ${A}/leads/x1?paged=1&limit=50`,
    `GET ${A}/leads/x1?paged=1&limit=50&before=c%2F1`,
    [`POST ${A}/leads/x1/messages`, { message: 'Is it there?', request_id: 'r1' }],
  ]);
});

it('pays for a deal, and proves its steps', async () => {
  const payment = {
    rail: 'MTN',
    msisdn: undefined,
    confirm: true,
    idempotency_key: 'k1',
    expected_amount: '25000000.00',
    expected_currency: 'UGX',
    expected_version: 4,
  } as const;
  await payDeal('d1', payment);
  await getDealPayment('d1', 'p/1');
  // An empty note is still sent, while the absent document leaves no field.
  await sendDealEvidence('d1', 'TEST_DRIVE', { note: '', version: 4 });
  await sendDealEvidence('d1', 'HANDOVER', { note: 'Keys', version: 4, document: { category: 'OTHER', data: 'AA' } });
  await confirmDealReceipt('d1', 4);
  // Takes out `msisdn`, which is undefined and so never reaches the noted body.
  const { msisdn, ...body } = payment;
  const seen = { expected_version: 4, confirm: true };
  expect(sent).toEqual([
    [`POST ${A}/deals/d1/pay`, body],
    `GET ${A}/deals/d1/payments/p%2F1`,
    [`POST ${A}/deals/d1/milestones/TEST_DRIVE`, { ...seen, note: '' }],
    [`POST ${A}/deals/d1/milestones/HANDOVER`, { ...seen, note: 'Keys', document: { category: 'OTHER', data: 'AA' } }],
    [`POST ${A}/deals/d1/confirm-receipt`, seen],
  ]);
});
