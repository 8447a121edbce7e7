/*
 * Runs the booking card against canned answers and checks both what the seller sees and what is
 * sent. Most cases open the card, fill in the form and get a quote through the helpers, then
 * change an answer to play a refusal or a lost reply. The answers object stays live after opening,
 * so a test can swap a reply halfway. The last table tests the amounts on the form alone, without
 * a screen.
 */
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { HomeAdBooking } from './HomeAdBooking';
import { isFilledIn, newHomeAd } from './homeAdForm';

const LIST = 'GET /consumer/advertising/campaigns';
const CREATE = 'POST /consumer/advertising/campaigns';
/**
 * Extends the list's key, giving "GET /consumer/advertising/campaigns/c1": the reading of one
 * campaign.
 */
const READ = `${LIST}/c1`;
const SUBMIT = `${CREATE}/c1/submit`;
const OPTIONS = 'GET /consumer/advertising/options';
const ACCEPT = 'Accept price and create draft';

const TERMS = { quoteId: 'q1' };
const DRAFT = { campaignId: 'c1', name: 'Sale', state: 'DRAFT' };
const PLACEMENT = { placementCode: 'TOP', label: 'Top', productCode: 'HOME', subjectType: 'LISTING' };

const opened: Awaited<ReturnType<typeof openPart>>[] = [];
// Splicing empties the list as it is read, so each client is cleared once. The connection is
// restored because one case switches it off, which would otherwise carry over into the next.
afterEach(() => {
  for (const { queries } of opened.splice(0)) queries.clear();
  act(() => setOnline(true));
});

/**
 * An empty listing id stands for a seller who picks an item. Passing undefined would bring back
 * the default 'l1', so the empty string is turned into undefined only when rendering.
 */
async function open(more: Answers = {}, listingId: string | undefined = 'l1') {
  // The list starts with a campaign of the same name, 'older', so a test fails if that one is
  // taken for the new draft. Entries in more come last and replace these.
  const answers: Answers = {
    [OPTIONS]: { homePlacements: [{ ...PLACEMENT, minPrice: 100, maxPrice: 2000 }] },
    [LIST]: { campaigns: [{ ...DRAFT, campaignId: 'older' }] },
    [`${CREATE}/quote`]: {
      homeTerms: TERMS,
      whatYouPay: 'Up to UGX 200.',
      neverCharged: 'Views.',
      budgetText: 'UGX 5,000',
    },
    [CREATE]: DRAFT,
    [READ]: DRAFT,
    [SUBMIT]: { ...DRAFT, state: 'PENDING_REVIEW' },
    ...more,
  };
  const shown = await openPart(<HomeAdBooking vertical="C2C" listingId={listingId || undefined} />, answers);
  opened.push(shown);
  await press('Advertise on Home');
  return { answers, ...shown };
}

const type = (label: string | RegExp, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

async function choose(label: string, option: string) {
  await press(label);
  fireEvent.press(screen.getByText(option));
  await settle();
}

/**
 * The section must be chosen first: the bid's label carries the price range only after that, and
 * the bid is found by that label. The spaces around the name show that it is trimmed before it is
 * sent.
 */
async function fillIn() {
  await choose('Home section', 'Top');
  type('Campaign name', ' Sale ');
  type('Maximum bid (UGX 100–2000)', '200');
  type('Total budget (UGX)', '5000');
}

async function getQuote() {
  await fillIn();
  await press('Check price');
}

it('books a place on the terms of its quote, though answers are lost', async () => {
  const { answers, calls } = await open({
    // The draft is made but its answer is lost. The list then holds both c1 and the older
    // campaign, and c1 must be picked.
    [CREATE]: () => {
      answers[LIST] = { campaigns: [DRAFT, { ...DRAFT, campaignId: 'older' }] };
      return noAnswer();
    },
    // The submission goes through without an answer too, so success can be learned only by reading
    // the campaign.
    [SUBMIT]: () => {
      answers[READ] = { ...DRAFT, state: 'PENDING_REVIEW' };
      return noAnswer();
    },
  });
  await getQuote();
  screen.getByText('Budget: UGX 5,000');
  await press(ACCEPT);
  screen.getByText('Draft created. Nothing is charged until approval and activation.');
  screen.getByText('Budget: UGX 5,000');
  // Once there is a draft its fields are gone, so it can't be edited away from the quoted terms.
  expect(screen.queryByLabelText('Campaign name')).toBeNull();
  await press('Submit for approval');
  screen.getByText('Campaign submitted. Check "Your boosts" below for its status.');
  const ad = {
    vertical: 'C2C',
    productCode: 'HOME',
    subjects: [{ subjectType: 'LISTING', subjectId: 'l1' }],
    billingModel: 'CPC',
    name: 'Sale',
    placementCodes: ['TOP'],
    bidAmount: '200',
    lifetimeBudget: '5000',
  };
  expect(calls(`${CREATE}/quote`).map(({ body }) => body)).toEqual([ad]);
  // The draft must repeat the quoted advert exactly and carry the terms of that quote.
  expect(calls(CREATE).map(({ body }) => body)).toEqual([{ ...ad, expectedHomeQuote: TERMS }]);
  // A lost answer must not lead to a second submission.
  expect(calls(SUBMIT)).toHaveLength(1);
});

it('drops the quote with each change', async () => {
  await open();
  await getQuote();
  type('Total budget (UGX)', '6000');
  expect(screen.queryByRole('button', { name: ACCEPT })).toBeNull();
});

it('can be changed after a clear refusal', async () => {
  await open({ [CREATE]: refusal(409, 'This price has run out.') });
  await getQuote();
  await press(ACCEPT);
  screen.getByText('This price has run out.');
  // Typing works again because a definite refusal returns the form to editing; the old quote is
  // gone, so a new price is needed.
  type('Maximum bid (UGX 100–2000)', '300');
  await press('Check price');
  expect(screen.getByRole('button', { name: ACCEPT })).toBeEnabled();
});

it('submits the same draft again after a refusal, such as for want of money', async () => {
  const { answers, calls } = await open({ [SUBMIT]: refusal(409, 'Not enough money.') });
  await getQuote();
  await press(ACCEPT);
  await press('Submit for approval');
  screen.getByText('Not enough money.');
  answers[SUBMIT] = { ...DRAFT, state: 'PENDING_REVIEW' };
  await press('Submit for approval');
  screen.getByText('Campaign submitted. Check "Your boosts" below for its status.');
  // The second try reuses the campaign already made.
  expect(calls(CREATE)).toHaveLength(1);
});

it.each([
  ['there is one', [DRAFT], 'Submit for approval'],
  ['there is none', [], 'Check price'],
])('makes no second draft before the campaigns were read: %s', async (_, campaigns, next) => {
  const { answers } = await open({
    [CREATE]: () => {
      // The list fails along with the creation, so the card can't tell whether a draft exists and
      // has to stay unconfirmed.
      answers[LIST] = noAnswer;
      return noAnswer();
    },
  });
  await getQuote();
  await press(ACCEPT);
  screen.getByText(/^Draft creation was not confirmed\./);
  expect(screen.getByRole('button', { name: 'Check price' })).toBeDisabled();
  // With the draft in the list the card goes on to submission; with an empty list the form is
  // unlocked for a new price.
  answers[LIST] = { campaigns };
  act(() => setOnline(true));
  await settle();
  await press('Refresh campaign list');
  expect(screen.getByRole('button', { name: next })).toBeEnabled();
});

it('calls no ended campaign a success', async () => {
  const { calls } = await open({ [READ]: { ...DRAFT, state: 'CANCELLED' } });
  await getQuote();
  await press(ACCEPT);
  await press('Submit for approval');
  screen.getByText('This promotion has ended. Check its status.');
  expect(screen.getByRole('button', { name: 'Check price' })).toBeEnabled();
  // The campaign is read before it is submitted, and a cancelled one is not sent.
  expect(calls(SUBMIT)).toHaveLength(0);
});

it('says that it needs a connection, and claims nothing about what is on sale', async () => {
  act(() => setOnline(false));
  const { sent } = await open();
  screen.getByText('Connect to the internet to advertise on Home.');
  expect(screen.queryByText(/^No Home advertising/)).toBeNull();
  expect(sent).toEqual([]);
});

it('finds the item among all of the seller', async () => {
  const items = [{ id: 'i7', title: 'Sofa' }];
  const { answers, calls } = await open({}, '');
  // Sections and items come from the same address, so this swap must wait until the sections have
  // been loaded by opening the card.
  answers[OPTIONS] = { items, nextCursor: 'next' };
  await fillIn();
  expect(screen.getByRole('button', { name: 'Check price' })).toBeDisabled();
  await choose('Choose your item', 'Sofa');
  await press('Check price');
  expect(calls(`${CREATE}/quote`)[0]?.body.subjects).toEqual([{ subjectType: 'LISTING', subjectId: 'i7' }]);
  type('Find your listing', 'so');
  await settle();
  // New search words clear the picked item, so the form is incomplete again.
  expect(screen.getByRole('button', { name: 'Check price' })).toBeDisabled();
  await press('More items');
  expect(calls(OPTIONS).at(-1)?.query).toBe('vertical=C2C&homePlacement=TOP&q=so&cursor=next');
});

// Amounts are compared as numbers: 200.50 and 200.5 are equal, which covers one tap. Three
// decimals are refused, and commas are accepted, so 2,000 is more than 500.
it.each([
  ['200', '5000', true],
  ['200.50', '200.5', true],
  ['0', '5000', false],
  ['200', '199', false],
  ['200.505', '5000', false],
  ['2,000', '5,000', true],
  ['2,000', '500', false],
])('a bid of %s with a budget of %s: %s', (bid, budget, isRight) => {
  const form = { ...newHomeAd('l1'), placementCode: 'TOP', name: 'Sale', bid, budget };
  expect(isFilledIn(form)).toBe(isRight);
});
