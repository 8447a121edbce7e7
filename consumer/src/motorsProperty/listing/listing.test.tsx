/*
 * Drives the listing page of a vehicle or a property through whole screens, with a table of
 * answers in place of the server. A test opens the page, presses buttons by their names, and
 * checks both what is shown and which requests went out. Many tests change an answer halfway, to
 * play a lost reply, a sale in the meantime or a failed read. After a press, the writes read the
 * changed answer, so the order of these steps matters.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { AssetListing, AssetListingDetail } from '../../records/assets/AssetListing';
import { type Answers, noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

/**
 * Keys of the answer table are a method and a path. `SAVED` has no method, so a test puts its own
 * in front.
 */
const READ = 'GET /consumer/assets/listings/a';
const ASK = 'POST /consumer/assets/listings/a/contact';
const VISIT = 'POST /consumer/assets/listings/a/appointments';
const VISITS = 'GET /consumer/assets/appointments';
const REPORT = 'POST /consumer/assets/listings/a/report';
const SAVED = '/consumer/assets/saved/a';

/**
 * `listing` overrides fields of the listing itself, `more` adds what stands beside it in the
 * answer, such as `saved`, `trust` or `inspections`.
 */
const car = (listing: Partial<AssetListing> = {}, more: Partial<AssetListingDetail> = {}): AssetListingDetail => ({
  listing: {
    listingId: 'a',
    vertical: 'MOTORS',
    title: 'Premio',
    kind: 'CAR',
    state: 'ACTIVE',
    askingPrice: 25_000_000,
    currency: 'UGX',
    ...listing,
  },
  ...more,
});
/**
 * The caller's fields are spread last, so they win over the defaults for a house.
 */
const house = (listing: Partial<AssetListing> = {}, more: Partial<AssetListingDetail> = {}) =>
  car({ vertical: 'PROPERTY', kind: 'HOUSE', title: 'House', ...listing }, more);

/**
 * `Object.assign` fills and returns the caller's own object, not a new one. That is why a test
 * that keeps `answers` can swap a reply after the page is open. `data` may also be a function,
 * which then decides at each read.
 */
const open = async (data: unknown, answers: Answers = {}, how?: { assisted: boolean }) => {
  const shop = await openScreen('AssetListing', { listingId: 'a' }, Object.assign(answers, { [READ]: data }), how);
  // Waits until there is some text at all, then lets the pending work finish.
  await screen.findAllByText(/./);
  await settle();
  return shop;
};

const button = (name: string) => screen.getByRole('button', { name });
/**
 * Replaces the whole text of the field, and doesn't add to what is there.
 */
const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

// The network state outlives a test, so it is put back even when a test fails while offline.
afterEach(() => act(() => setOnline(true)));

it('lets buyers act only on a copy that is as the server knows it', async () => {
  const { calls } = await open(car());
  expect(calls(READ)).toHaveLength(1);
  await press('Chat with seller');
  type('Your question', 'Which colour?');

  act(() => setOnline(false));
  screen.getByText(/^Details may be out of date/);
  // Offline makes `isLive` false, and with it `isCurrent`, `canBuy` and `canSave`.
  for (const name of ['Close chat question', 'See vehicle', 'Make an offer', 'Send question', 'Save vehicle'])
    expect(button(name)).toBeDisabled();

  act(() => setOnline(true));
  await settle();
  // Being online again triggers the second read without a press.
  expect(calls(READ)).toHaveLength(2);
  expect(screen.queryByText(/^Details may be out of date/)).toBeNull();
  // The draft has to survive both the loss of the connection and the new read.
  expect(screen.getByLabelText('Your question')).toHaveProp('value', 'Which colour?');
  expect(button('Send question')).toBeEnabled();
});

it('warns of nothing while it only reads the listing again', async () => {
  let isSlow = false;
  // The promise never settles, so the page stays in the state of reading for the rest of the test.
  await open(() => (isSlow ? new Promise(() => undefined) : car()), {
    'GET /consumer/assets/motor-offers': { offers: [] },
  });
  await press('View vehicle checks & inspection reports');
  await press('Other actions');
  await press('Make an offer');
  isSlow = true;
  await press('Refresh details');
  // Reading again clears `isCurrent` but not `isLive`: buttons wait, while the warnings about old
  // details stay away.
  expect(button('Close offer')).toBeDisabled();
  expect(screen.queryByText(/^Connect and refresh|^These checks may be outdated/)).toBeNull();
});

it('keeps the page when a later read fails, and says so', async () => {
  let fails = false;
  await open(() => (fails ? refusal(500, 'Out of order.') : car()));
  await press('Other actions');
  // Set only after the first read has succeeded, since this test is about a page that already has
  // something to show.
  fails = true;
  await press('Refresh details');
  screen.getByText('Out of order.');
  screen.getByText('UGX 25,000,000');
  expect(button('Chat with seller')).toBeDisabled();
});

it('offers a sold vehicle to nobody, but lets it be reported and taken off the saved list', async () => {
  let saved = true;
  const remove = `DELETE ${SAVED}`;
  // As a function, the read gives the value that `saved` has at that moment, so it tells of the
  // removal below.
  const { calls } = await open(() => car({ state: 'SOLD' }, { saved }), {
    [remove]: () => {
      saved = false;
      // The removal works but its reply is lost. The write then reads the listing, finds `saved`
      // changed, and counts as done after a single DELETE.
      return noAnswer();
    },
  });
  screen.getByText('Sold');
  screen.getByText('This is no longer for sale.');
  for (const name of ['Chat with seller', 'See vehicle', 'Make an offer']) expect(button(name)).toBeDisabled();
  await press('Other actions');
  expect(button('Compare vehicles')).toBeDisabled();
  expect(button('Report listing')).toBeEnabled();

  await press('Remove from saved');
  screen.getByText('Saved list updated.');
  expect(calls(remove)).toHaveLength(1);
  // Once removed, the listing is neither open nor saved, so `canSave` is false and it can't be
  // saved anew.
  expect(button('Save vehicle')).toBeDisabled();
});

it('puts a ready question behind what is typed', async () => {
  await open(car());
  await press('Chat with seller');
  type('Your question', 'Is it red?');
  await press('Still for sale?');
  screen.getByDisplayValue('Is it red?\nIs this vehicle still available?');
});

it('sends a question without an answer again as the same one, and another as a new one', async () => {
  const answers: Answers = { [ASK]: noAnswer };
  const { calls, container } = await open(car({ negotiable: false }), answers);
  screen.getByText('Asking price · Fixed price');
  await press('Chat with seller');
  expect(screen.queryByText('Lower price?')).toBeNull();
  await press('Still for sale?');
  await press('Send question');
  // The space at the end is on purpose: `ask` trims it, so this is the same message and must keep
  // its key.
  type('Your question', 'Is this vehicle still available? ');
  await press('Send question');
  type('Your question', 'Is it red?');
  answers[ASK] = { leadId: 'lead-1' };
  await press('Send question');

  const [first, second, third] = calls(ASK).map(({ body }) => body);
  expect(first).toEqual({
    message: 'Is this vehicle still available?',
    request_id: expect.stringMatching(/^\d+-\w+$/),
  });
  // Compares the whole body, the key included. The server can only tell a repeat from a new
  // question by that key.
  expect(second).toEqual(first);
  expect(third.request_id).not.toBe(first.request_id);
  // The answer with a lead closes the write, and this opens the conversation.
  await waitFor(() =>
    expect(container.getCurrentRoute()).toMatchObject({ name: 'AssetLead', params: { leadId: 'lead-1' } }),
  );
});

it('asks for one test drive, also when its answer was lost and the visits could not be read', async () => {
  let startsAt = '';
  const answers: Answers = {
    [VISITS]: noAnswer,
    // Keeps the time that was sent, because the visits answered later must carry exactly that time
    // to be recognised.
    [VISIT]: ({ body }: { body: { starts_at: string } }) => {
      startsAt = body.starts_at;
      return noAnswer();
    },
  };
  const { calls, container } = await open(car(), answers);
  await press('See vehicle');
  await press('Test drive');
  await press('Tomorrow');
  await press('10:00 AM');
  await press('Send test drive request');
  expect(calls(VISIT)).toMatchObject([{ body: { kind: 'TEST_DRIVE' } }]);
  // Ten in the morning is 07:00 in UTC, three hours behind local time. The date depends on the day
  // of the run, so only the end is matched.
  expect(startsAt).toMatch(/T07:00:00.000Z$/);
  button('Check my visits before retrying');

  const visit = { kind: 'TEST_DRIVE', state: 'REQUESTED', role: 'BUYER', requested_by: 'BUYER', starts_at: startsAt };
  // A visit that must not be taken for the requested one: its time and the title of its listing
  // both differ.
  const other = { ...visit, starts_at: '2099-01-01T07:00:00Z', requested_by: 'SELLER' };
  const visits = (state: string) => ({
    appointments: [
      { ...other, appointment_id: 'other', version: 1, listing: { title: 'Ipsum', state: 'ACTIVE' } },
      { ...visit, state, appointment_id: 'v', version: 1, listing: { title: 'Premio' } },
    ],
  });
  answers[VISITS] = visits('REQUESTED');
  act(() => setOnline(true));
  await settle();
  await press('Send test drive request');
  // Still one request. The second press read the visits first and found a test drive of the buyer
  // with the same time and title, so nothing was sent twice.
  expect(calls(VISIT)).toHaveLength(1);
  await waitFor(() =>
    expect(container.getCurrentRoute()).toMatchObject({
      name: 'AssetWorkspace',
      params: { vertical: 'MOTORS', section: 'visits' },
    }),
  );
  await settle();
  // A visit counts as still planned when it is requested or confirmed. Each round checks the list
  // as it stands, then loads the next state.
  for (const state of ['CONFIRMED', 'REQUESTED']) {
    expect(button('Coming up (1)')).toBeSelected();
    answers[VISITS] = visits(state);
    await press('Check for new visits');
  }
  const comeBack = async () => {
    act(() => container.goBack());
    await settle();
    return screen.queryByText('Request sent. The seller must confirm the time.');
  };
  // The visit is still in the list, so the success message holds.
  expect(await comeBack()).not.toBeNull();
  answers[VISITS] = { appointments: [] };
  // The visits page is opened again to read the empty list, as the listing page counts visits as
  // fresh for 30 seconds. With the visit gone, `isVisitOver` hides the message.
  act(() => container.navigate('AssetWorkspace', { vertical: 'MOTORS', section: 'visits' }));
  await settle();
  expect(await comeBack()).toBeNull();
});

it('reads the listing again when a visit is refused because somebody was faster', async () => {
  const answers: Answers = { [VISITS]: { appointments: [] } };
  const { calls } = await open(car(), answers);
  // The refusal and the new state come together, as when another buyer gets in first: the next
  // read must already say SOLD.
  answers[VISIT] = () => {
    answers[READ] = car({ state: 'SOLD' });
    return refusal(409, 'This vehicle was sold.');
  };
  await press('See vehicle');
  await press('Test drive');
  await press('Tomorrow');
  await press('10:00 AM');
  await press('Send test drive request');
  screen.getByText('This vehicle was sold.');
  // The number of reads is left open. What matters is that the refusal caused at least one more.
  expect(calls(READ).length).toBeGreaterThan(1);
  expect(button('Send test drive request')).toBeDisabled();
});

it('says above a refused price, too, that the vehicle was sold meanwhile', async () => {
  const listing = { title: 'Premio', asking_price: '25000000', negotiable: true, state: 'ACTIVE' };
  const offer = { offer_id: 'o1', listing_id: 'a', listing, amount: '24000000', currency: 'UGX', state: 'SUBMITTED' };
  // An offer in which the user is the buyer and the last price came from the seller, so there is a
  // price to agree to.
  const answers: Answers = {
    'GET /consumer/assets/motor-offers': { offers: [{ ...offer, role: 'BUYER', from_party: 'SELLER' }] },
  };
  await open(car(), answers);
  answers['POST /consumer/assets/offers/o1/respond'] = () => {
    answers[READ] = car({ state: 'SOLD' });
    return refusal(409, 'This vehicle was sold.');
  };
  await press('Make an offer');
  await press(/^Agree to price/);
  await press('Confirm');
  expect(screen.getByText('Sold')).toBeOnTheScreen();
  // The refusal must not be mistaken for a lost connection.
  expect(screen.queryByText(/^Connect and refresh/)).toBeNull();
});

it('reports a vehicle for a reason, and a property in the own words of the buyer', async () => {
  const { calls } = await open(car(), { [REPORT]: null });
  await press('Report listing');
  expect(button('Send report')).toBeDisabled();
  await press('Already sold');
  type('More details (optional)', ' Last week ');
  await press('Send report');
  screen.getByText(/^Report received. Marevo will check it/);
  // The chosen reason goes in front of the trimmed details: 'Already sold' and ' Last week '
  // become 'Already sold: Last week'.
  expect(calls(REPORT)).toMatchObject([{ body: { kind: 'ALREADY_SOLD', description: 'Already sold: Last week' } }]);

  const property = await open(house(), { [REPORT]: null });
  await press('Report listing');
  type('What is wrong with this listing?', ' No such house ');
  // Opening the details closes the report. The typed text must still be there when the report is
  // opened again.
  await press('More property details');
  await press('Report listing');
  await press('Send report');
  screen.getByText('Report received.');
  expect(property.calls(REPORT)).toMatchObject([{ body: { kind: 'FRAUD_REPORT', description: 'No such house' } }]);
});

it('tells of another reason that was chosen while a report was on its way', async () => {
  // Holds the function that answers the request, so the test decides when the reply comes. The
  // empty function stands in until the request is made.
  let arrive: (answer: unknown) => void = () => undefined;
  const { calls } = await open(car(), { [REPORT]: () => new Promise((resolve) => (arrive = resolve)) });
  await press('Report listing');
  await press('Already sold');
  await press('Send report');
  await press('Wrong photos or details');
  await act(async () => arrive(null));
  await settle();
  // The first reason went through, but the choice on screen is now another one. The page has to
  // say so, and must not send the new one by itself.
  screen.getByText('Your first try went through. What you changed since was not sent.');
  expect(button('Wrong photos or details')).toBeSelected();
  expect(calls(REPORT)).toHaveLength(1);
});

it('shows on the map only what a business sells', async () => {
  // Both houses have the same coordinates, so a missing map comes from the kind of seller and not
  // from missing data.
  const property = { latitude: 0.3, longitude: 32.6 };
  await open(house({ property, seller: { channel: 'C2C' } }));
  screen.getByText('Private seller');
  expect(screen.queryByText('See property on map')).toBeNull();
  // The listing doesn't say that it is negotiable, so its price is fixed.
  button('Request purchase');

  await open(house({ property, seller: { channel: 'B2C' }, negotiable: true }));
  await press('See property on map');
  screen.getByLabelText('Property location');
  button('Make an offer');
});

it.each([
  ['vehicle', car, 'Official vehicle search, Seller identity'],
  ['property', house, 'Official land search, Seller identity'],
])('names what did not pass on a %s to whoever does not open the checks', async (_, data, failed) => {
  const check = { status: 'FAILED', source: 'REGISTRY' };
  // Two failed checks are to be named. The passed one is left out, and so is the one that failed
  // but expired in 2020. The expected text also has the official search first, although identity
  // comes first here.
  const trust = [
    { ...check, dimension: 'IDENTITY' },
    { ...check, dimension: 'OFFICIAL_SEARCH' },
    { ...check, dimension: 'SELLER_AUTHORITY', status: 'PASSED' },
    { ...check, dimension: 'ASSET_DOCUMENTS', expiresAt: '2020-01-01T00:00:00Z' },
  ];
  await open(data({}, { trust }));
  screen.getByText(failed);
});

it('opens one inspection report of a vehicle at a time', async () => {
  // 22:00 in UTC is 01:00 on the next day in local time, so the buttons below say 2026-05-13.
  const report = (report_id: string, severity: string) => ({
    report_id,
    inspected_at: '2026-05-12T22:00:00Z',
    booking: { partner: { business_name: report_id } },
    findings: [{ area: 'BRAKES', severity, note: `Note of ${report_id}` }],
  });
  await open(car({}, { inspections: [report('Kato', 'SAFETY_CRITICAL'), report('Okot', 'MINOR')] }));
  // The minor finding of the second report is in neither count.
  screen.getByText('Recorded inspection findings: 1 safety-critical, 0 major. Read the checks before deciding.');
  await press('View vehicle checks & inspection reports');
  screen.getByText('1 finding recorded. This does not establish that the vehicle is safe.');
  await press('Read findings: Kato · 2026-05-13');
  screen.getByText('BRAKES · SAFETY CRITICAL');
  await press('Read findings: Okot · 2026-05-13');
  screen.getByText('Note of Okot');
  // Opening the second report closes the first.
  expect(screen.queryByText('Note of Kato')).toBeNull();
});

it('tells of the reports on a property, and leads to the checks for its kind of land', async () => {
  // The note must not reach the buyer: the page gives only the counts by severity.
  const inspections = [{ report_id: 'r', findings: [{ severity: 'MAJOR', note: 'Private' }] }];
  const property = { caveats: ' ', mortgages: 'One with a bank' };
  const { calls, container } = await open(house({ property }, { inspections }), {
    'GET /consumer/assets/checklist': { checklist: ['Ask the neighbours'], disclaimer: 'No advice.' },
  });
  await press('Check before you buy');
  screen.getByText('One with a bank');
  await press('Recorded reports (1)');
  screen.getByText('1 major and 0 safety-critical findings recorded.');
  expect(screen.queryByText('Private')).toBeNull();
  await press('Checks to do before buying');
  await screen.findByText('1. Ask the neighbours');
  screen.getByText("Professionals for these checks can be booked in the customer's own app.");
  // This house has no tenure, and it is passed on as an empty text, both to the screen and in the
  // query.
  expect(container.getCurrentRoute()?.params).toEqual({ vertical: 'PROPERTY', kind: 'HOUSE', tenure: '' });
  expect(calls('GET /consumer/assets/checklist')).toMatchObject([{ query: 'vertical=PROPERTY&kind=HOUSE&tenure=' }]);
});

it.each([
  ['the customer', false, 8],
  ['no agent, who can open none', true, 0],
])('offers professionals for a property to %s', async (_, assisted, offered) => {
  // Eight actions, P0 to P7, are just enough to fill both places: two and six.
  const actions = Array.from({ length: 8 }, (__, place) => ({ code: `P${place}`, action: `Find ${place}` }));
  await open(house(), { 'GET /consumer/assets/listings/a/professionals': { actions } }, { assisted });
  await press('Check before you buy');
  screen.getByText('Checks to do before buying');
  // Two professionals for the checks, and the first six others.
  expect(screen.queryAllByText(/^Find /)).toHaveLength(offered);
});

it('puts what the seller of a property chose in plain words, and leaves what they typed', async () => {
  // The first two values are choices and get plain words, as MAILO becomes 'Mailo'. The caveat is
  // in capitals too, but was typed by the seller and must stay as it is.
  const property = {
    tenure: 'MAILO',
    road_access: 'NO ROAD ACCESS',
    water: 'NWSC pipe in Ntinda',
    caveats: 'DFCU LOAN',
  };
  await open(house({ property }));
  await press('More property details');
  // A text may stand in several places, as 'House' is both the title and the kind, so more than
  // one match is fine.
  for (const text of ['House', 'Mailo', 'No road access', 'NWSC pipe in Ntinda', 'DFCU LOAN'])
    screen.getAllByText(text);
});

it('reads a kept listing afresh before its customer can act on it', async () => {
  const { calls } = await open(car(), {}, { assisted: false });
  // Two reads before the first press, where the first test of this file sees one.
  expect(calls(READ)).toHaveLength(2);
  expect(button('Chat with seller')).toBeEnabled();
});

it.each([
  [{ listing: { vertical: 'BOATS' } }, 'Unsupported listing type.'],
  [() => refusal(404, 'This listing is gone.'), 'This listing is gone.'],
])('says what is wrong with a listing that it cannot show', async (answer, text) => {
  // The answer is either a body with an unknown vertical or a refusal, whose own text is shown.
  await open(answer);
  screen.getByText(text);
});

it.each([
  ['vehicles', car(), 'asset-card-a'],
  ['property', house(), 'property-card-a'],
])('begins a comparison of %s again after the first one was given up', async (things, data, card) => {
  await open(data, { 'GET /consumer/assets/search': { results: [data.listing], total: 1 } });
  const compare = async () => {
    // Only some pages keep the comparison behind 'Other actions', so the button is pressed only if
    // it is there.
    if (screen.queryByRole('button', { name: 'Other actions' })) await press('Other actions');
    await press(`Compare ${things}`);
    // Throws unless the listing is already among the chosen ones, which shows that the comparison
    // began with it.
    button(`Remove ${data.listing.title}`);
  };
  await compare();
  await press(`Stop choosing ${things}`);
  // The card leads from the search results back to the listing, where the second comparison
  // starts.
  fireEvent.press(screen.getByTestId(card));
  await settle();
  await compare();
});
