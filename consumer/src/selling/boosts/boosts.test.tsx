/*
 * Drives BoostPanel against a fake server whose answers are keyed by method and path. Tests
 * replace an answer or change the kept promotion between taps to imitate late, lost and refused
 * replies, then check the texts, the enabled buttons and how many requests went out. Each test
 * that buys uses a listing id of its own, because the state of an unclear purchase outlives the
 * panel and is kept by the promotion's name.
 */
import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import type { AdCampaign, AdPackage } from '../../records/selling/advertising';
import { type Answers, noAnswer, openPart, press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { BoostPanel } from './BoostPanel';

/**
 * The same path lists promotions with GET and makes one with POST, so a test can break either
 * without the other.
 */
const LIST = 'GET /consumer/advertising/campaigns';
const CAMPAIGNS = 'POST /consumer/advertising/campaigns';
const SUBMIT = `${CAMPAIGNS}/c1/submit`;
const READ = 'GET /consumer/advertising/campaigns/c1';
const RESUME = 'Check or resume this promotion';

/**
 * The code follows from the duration: pack(7, 15000) becomes P7, which the first test expects in
 * the request.
 */
const pack = (durationDays: number, price: number): AdPackage => ({
  packageCode: `P${durationDays}`,
  policyId: 'p',
  price,
  priceText: `UGX ${price}`,
  durationDays,
});

/**
 * The defaults agree with pack(7, 15000). A test that buys another pack must override both
 * durationDays and lifetimeBudget, or the purchase stops before it is submitted.
 */
const campaign = (fields: Partial<AdCampaign> = {}): AdCampaign => ({
  campaignId: 'c1',
  name: 'Boost listing',
  state: 'DRAFT',
  stateText: 'Not started',
  durationDays: 7,
  lifetimeBudget: '15000.00',
  spentText: 'UGX 0',
  impressions: 0,
  clicks: 0,
  ...fields,
});

const opened: Awaited<ReturnType<typeof openPart>>[] = [];
// splice(0) empties the array while handing over its items, so a later test does not clear the
// same caches again. Real timers come back here even if a test fails halfway.
afterEach(() => {
  jest.useRealTimers();
  for (const { queries } of opened.splice(0)) queries.clear();
});

/** A server that keeps one promotion. */
async function open(listingId: string, { more = {}, packages = [pack(7, 15000), pack(3, 5000)], on = true } = {}) {
  // Holds nothing or one record. LIST answers with this very array, so a change made by set shows
  // at the next read.
  const kept: AdCampaign[] = [];
  // Lays the kept record over the defaults and the new fields over both, so a name stored at
  // creation survives a later change of state.
  const set = (fields: Partial<AdCampaign>) => {
    kept[0] = campaign({ ...kept[0], ...fields });
    return kept[0];
  };
  const answers: Answers = {
    'GET /consumer/advertising/options': {
      advertisingOn: on,
      noSubscription: 'There is no subscription.',
      wallet: { availableText: 'UGX 20,000', explanation: 'From your sales.' },
      products: [
        {
          productCode: 'TOP',
          name: 'First in search',
          description: '',
          subjectTypes: ['C2C_LISTING'],
          options: [{ billingModel: 'FIXED_DURATION', packages }],
        },
      ],
    },
    [LIST]: () => ({ campaigns: kept }),
    // Only the name is taken from the request. Duration and budget stay at the defaults of 7 days
    // and 15000.00, whichever pack was chosen.
    [CAMPAIGNS]: ({ body }: { body: { name: string } }) => set({ name: body.name }),
    [READ]: () => kept[0],
    [SUBMIT]: () => set({ state: 'ACTIVE', stateText: 'Promoted' }),
    ...more,
  };
  // The answers handed back are the object the panel was opened with, so a test changes the server
  // by assigning to it.
  return { answers, set, ...(await show(listingId, answers)) };
}

/**
 * Also used alone, to open the panel a second time with answers that an earlier visit has changed.
 */
async function show(listingId: string, answers: Answers) {
  const shown = await openPart(<BoostPanel listingId={listingId} />, answers);
  opened.push(shown);
  await settle();
  return shown;
}

const choice = (days: number) => screen.getByRole('button', { name: `${days} days` });

// The name keeps the first 12 characters of the listing id, here "listing-with", while the subject
// carries the whole id.
it('buys a boost for the price that was chosen', async () => {
  const { calls } = await open('listing-with-a-long-id');
  expect(screen.queryByText('First in search')).toBeNull();
  expect(screen.getByRole('button', { name: 'Choose how long first' })).toBeDisabled();
  await press('7 days');
  screen.getByText('You will pay UGX 15000 once, for 7 days.');
  await press('Boost for UGX 15000');
  screen.getByText('Your boost is live. It ends on its own.');
  screen.getByRole('button', { name: 'Choose how long first' });
  expect(calls(CAMPAIGNS).map(({ body }) => body)).toEqual([
    {
      vertical: 'C2C',
      productCode: 'TOP',
      billingModel: 'FIXED_DURATION',
      packageCode: 'P7',
      name: 'Boost listing-with',
      subjects: [{ subjectType: 'C2C_LISTING', subjectId: 'listing-with-a-long-id' }],
    },
  ]);
  // One read when the panel opens and one more by the end of the purchase.
  expect(calls(LIST)).toHaveLength(2);
});

it('shows what was bought, and sells nothing else before the server lists it, too', async () => {
  // With advanceTimers the fake clock also moves along with real time, so the awaited presses can
  // finish.
  jest.useFakeTimers({ advanceTimers: true });
  // The list stays empty after the purchase, so the card that says Promoted can only come from the
  // answer to the submission.
  const { answers } = await open('late', { more: { [LIST]: { campaigns: [] } } });
  await press('7 days');
  await press('Boost for UGX 15000');
  screen.getByText('Promoted');
  expect(choice(3)).toBeDisabled();
  answers[LIST] = { campaigns: [campaign({ state: 'ACTIVE' })] };
  await act(() => jest.advanceTimersByTimeAsync(700));
  expect(choice(3)).toBeEnabled();
});

it('is bought at the first tap, though its draft is found a moment later', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { answers } = await open('unfound', { more: { [READ]: refusal(404, 'No such promotion.') } });
  await press('7 days');
  await press('Boost for UGX 15000');
  // The draft becomes readable only after the tap. The purchase then goes through without a second
  // tap, because the read is tried again within the 700 ms.
  answers[READ] = campaign();
  await act(() => jest.advanceTimersByTimeAsync(700));
  screen.getByText('Your boost is live. It ends on its own.');
});

it('sells no other boost while one that was paid still reads as a draft', async () => {
  jest.useFakeTimers({ advanceTimers: true });
  const { answers } = await open('behind', { more: { [READ]: campaign(), [SUBMIT]: noAnswer } });
  await press('7 days');
  await press('Boost for UGX 15000');
  act(() => setOnline(true));
  // A 409 leaves open whether the earlier try arrived, so the promotion is read again. While it is
  // not known to have failed, the other durations stay locked.
  answers[SUBMIT] = refusal(409, 'Already submitted.');
  await press(RESUME);
  answers[READ] = campaign({ state: 'ACTIVE' });
  await act(() => jest.advanceTimersByTimeAsync(700));
  screen.getByText('Already submitted.');
  expect(choice(3)).toBeDisabled();
});

it('names the boost that an item has already where another is offered', async () => {
  const state = { state: 'PAUSED', stateText: 'Paused', endsAt: '2026-05-12T09:00:00Z' };
  // Neither of these counts for the listing: the first is named after another item, and the second
  // has the right name but is over.
  const campaigns = [campaign({ ...state, name: 'Boost another-item' }), campaign({ state: 'COMPLETED' })];
  const { answers } = await open('listing', { more: { [LIST]: { campaigns } } });
  const notice = 'This item has a boost already';
  expect(screen.queryByText(notice)).toBeNull();
  screen.unmount();
  // A paused boost still counts as running. The server answers with this same array, so the push
  // is enough for the next panel to see it.
  campaigns.push(campaign(state));
  await show('listing', answers);
  screen.getByText(notice);
  screen.getByText(/^Paused · 7 days · Ends .*2026/);
});

it('buys once when answers are lost, also after the panel was closed', async () => {
  const first = await open('lost');
  const { answers, set } = first;
  // The draft is kept before the answer is lost, so the search by name finds it and no second one
  // is made.
  answers[CAMPAIGNS] = () => {
    set({ name: 'Boost lost' });
    return noAnswer();
  };
  // The submission takes effect too, but neither its answer nor the read that follows gets
  // through, so the outcome stays unknown.
  answers[SUBMIT] = () => {
    set({ state: 'PENDING_REVIEW' });
    answers[READ] = noAnswer;
    return noAnswer();
  };
  await press('7 days');
  await press('Boost for UGX 15000');
  await settle();
  expect(choice(3)).toBeDisabled();
  screen.getByRole('button', { name: RESUME });
  screen.unmount();

  // This server starts without any promotion, so the offer to resume comes from what the app
  // remembered after the first panel was closed.
  const again = await open('lost', { more: { [READ]: () => refusal(403, 'Not now.') } });
  await press(RESUME);
  screen.getByText('Not now.');
  expect(choice(3)).toBeDisabled();
  again.answers[READ] = campaign({ state: 'PENDING_REVIEW' });
  await press(RESUME);
  screen.getByText('Promotion submitted. Check its status below.');
  // Arrays must match in length here, so [{}] stands for exactly one call and [] for none: one
  // creation and one submission over both visits.
  expect([first.calls(CAMPAIGNS), first.calls(SUBMIT), again.calls(CAMPAIGNS), again.calls(SUBMIT)]).toMatchObject([
    [{}],
    [{}],
    [],
    [],
  ]);
});

it('goes on with the draft whose answer was lost, although nobody could look for it then', async () => {
  const { answers, calls, set } = await open('twice');
  const list = answers[LIST];
  answers[CAMPAIGNS] = () => {
    set({ name: 'Boost twice' });
    // With the list failing as well, the app cannot tell whether the draft exists, so nothing is
    // submitted. The second tap searches again, finds the draft and submits it without another
    // creation.
    answers[LIST] = () => refusal(503, 'Marevo is busy.');
    return noAnswer();
  };
  await press('7 days');
  await press('Boost for UGX 15000');
  await settle();
  expect(calls(SUBMIT)).toHaveLength(0);
  answers[LIST] = list;
  act(() => setOnline(true));
  await settle();
  await press('Boost for UGX 15000');
  screen.getByText('Your boost is live. It ends on its own.');
  expect([calls(CAMPAIGNS), calls(SUBMIT)]).toMatchObject([[{}], [{}]]);
});

it('buys no second boost by a second tap where the running one could not be read', async () => {
  const { answers, calls, set } = await open('unread', { more: { [LIST]: () => refusal(503, 'Busy.') } });
  await press('7 days');
  // The list was unreadable when the panel opened and works by the time of the tap. The tap
  // reveals the running boost, drops the choice and creates nothing.
  answers[LIST] = { campaigns: [set({ name: 'Boost unread', state: 'ACTIVE' })] };
  await press('Boost for UGX 15000');
  screen.getByText('This item has a boost already.');
  expect(screen.getByRole('button', { name: 'Choose how long first' })).toBeDisabled();
  expect(calls(CAMPAIGNS)).toEqual([]);
  // The seller may still buy another one on purpose.
  await press('3 days');
  expect(screen.getByRole('button', { name: 'Boost for UGX 5000' })).toBeEnabled();
});

it('frees the choices after a refusal', async () => {
  const { answers, calls, set } = await open('poor', { more: { [SUBMIT]: refusal(409, 'Not enough money.') } });
  await press('7 days');
  await press('Boost for UGX 15000');
  screen.getByText('Not enough money.');
  // The second draft needs the duration and budget of the 3-day pack, since the kept record still
  // has those of the first.
  answers[CAMPAIGNS] = () => set({ durationDays: 3, lifetimeBudget: '5000.00' });
  answers[SUBMIT] = () => set({ state: 'ACTIVE' });
  await press('3 days');
  expect(screen.queryByText('Not enough money.')).toBeNull();
  await press('Boost for UGX 5000');
  screen.getByText('Your boost is live. It ends on its own.');
  expect(calls(CAMPAIGNS)).toHaveLength(2);
});

it('never submits another price, and calls no ended promotion a success', async () => {
  // The pack costs 14000 but the draft comes back with a budget of 15000.00, so the purchase stops
  // between creation and submission.
  const { calls, set } = await open('dearer', { packages: [pack(7, 14000), pack(3, 5000)] });
  await press('7 days');
  await press('Boost for UGX 14000');
  screen.getByText(/^Promotion price or duration changed\. Nothing has been submitted\./);
  expect(choice(3)).toBeDisabled();
  // A promotion that is no longer a draft is only read on resuming, which is why the count of
  // submissions stays at zero.
  set({ state: 'CANCELLED' });
  await press(RESUME);
  screen.getByText('This promotion has ended. Check its status.');
  expect(choice(3)).toBeEnabled();
  expect(calls(SUBMIT)).toHaveLength(0);
});

it('sells nothing while boosts are off', async () => {
  await open('off', { on: false });
  await press('7 days');
  screen.getByText('Boosts are not on sale at the moment. Nothing has been charged.');
  expect(screen.getByRole('button', { name: 'Boost for UGX 15000' })).toBeDisabled();
});

// The number is how many end dates are expected. REJECTED is not over by isOver, but it has not
// begun either, so it shows none.
it.each([
  ['ACTIVE', 1],
  ['COMPLETED', 0],
  ['REJECTED', 0],
])('says when a boost ends only while it still can: %s', async (state, count) => {
  const campaigns = [campaign({ state, stateText: state, endsAt: '2027-01-03T09:00:00Z' })];
  await open('ends', { more: { [LIST]: { campaigns } } });
  screen.getByText(state);
  expect(screen.queryAllByText(/^Ends /)).toHaveLength(count);
});

it('names the thing that is promoted, and ends its boost after a question', async () => {
  const { answers, set } = await open('end', {
    more: {
      [LIST]: { campaigns: [campaign({ state: 'EXPIRED' })] },
      'GET /consumer/selling/listings': ({ query }: SentCall) =>
        query.includes('beforeId=newer')
          ? { listings: [{ listing_id: 'listing', title: 'Brake pads' }] }
          : { listings: null, next_before_id: 'newer' },
    },
  });
  expect(screen.queryByRole('button', { name: /^End this boost/ })).toBeNull();
  screen.unmount();
  const paused = campaign({ state: 'PAUSED', stateReason: 'NOTHING_TO_SHOW' });
  answers[LIST] = { campaigns: [paused] };
  // The cancellation works but its answer is lost. The list then shows the boost as CANCELLED,
  // which settles the write after a single request.
  answers[`${CAMPAIGNS}/c1/cancel`] = () => {
    answers[LIST] = { campaigns: [set({ state: 'CANCELLED' })] };
    return noAnswer();
  };
  const shown = await show('end', answers);
  screen.getByText(/^Paused because the item cannot be shown/);
  await press('End this boost: Brake pads, 7 days');
  await press('End boost');
  await settle();
  expect(shown.calls(`${CAMPAIGNS}/c1/cancel`)).toHaveLength(1);
  expect(screen.queryByRole('button', { name: /^End this boost/ })).toBeNull();
});
