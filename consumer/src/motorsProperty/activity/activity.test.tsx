/*
 * Opens the AssetWorkspace screen for property with prepared answers, keyed by method and path,
 * and checks the activity lists, the removal of a saved search and the opening of shared
 * documents. `answers` builds a new table on each call, and `open` shows the screen and waits for
 * it to settle. The table may be changed while the screen is open, which the removal test depends
 * on.
 */
import { links } from '@marevo/device';
import { setOnline } from '@marevo/ui';
import { act, screen } from '@testing-library/react-native';
import { noAnswer, openScreen, press, refusal, settle } from '../../testing/openScreen';

const AT = '/consumer/assets';
const REMOVE = `DELETE ${AT}/searches/s1`;

/**
 * 22:30 UTC is 01:30 of the next day in Kampala, three hours ahead, so the date shown must be 5
 * March and not 4 March.
 */
const search = { search_id: 's1', name: 'Pickups', alerts: true, last_matched_at: '2026-03-04T22:30:00Z' };
/**
 * Four required milestones in different states, of which the first test expects two to count as
 * left.
 */
const deal = {
  deal_id: 'd1',
  vertical: 'PROPERTY',
  stage: 'SURVEY_INSPECTION',
  listing: { title: 'Plot' },
  milestones: ['PENDING', 'REJECTED', 'WAIVED', 'ACCEPTED'].map((state) => ({ required: true, state })),
};
/**
 * Keeps the milestones of the deal above, yet its line must read only "withdrawn", without a count
 * of steps.
 */
const cancelled = { ...deal, deal_id: 'd2', stage: 'WITHDRAWN', withdrawn_at: '2026-03-01T08:00:00Z' };
const saved = {
  listingId: 'l1',
  vertical: 'PROPERTY',
  title: 'Tower',
  kind: 'OTHER_PROPERTY',
  state: 'ACTIVE',
  askingPrice: '90000',
  currency: 'USD',
  seller: { channel: 'C2C' },
};
/**
 * `changes` is spread last, so a test can replace a standard answer as well as add one.
 */
const answers = (changes = {}): Record<string, unknown> => ({
  [`GET ${AT}/saved`]: { saved: [saved, { ...saved, listingId: 'l2', state: 'SOLD' }] },
  [`GET ${AT}/searches`]: { searches: [search] },
  [`GET ${AT}/inquiries`]: {},
  [`GET ${AT}/deals`]: { deals: [deal, cancelled] },
  ...changes,
});
/**
 * Assisted unless a test says otherwise, so the reads of seller leads and shared documents are
 * closed by default. "Pickups" comes from the searches answer, so finding it shows that the list
 * has arrived.
 */
const open = async (all: Record<string, unknown>, assisted = true) => {
  const server = await openScreen('AssetWorkspace', { vertical: 'PROPERTY' }, all, { assisted });
  await screen.findByText('Pickups');
  await settle();
  return server;
};

// The online state lives outside the screen and would otherwise carry over into the next test.
afterEach(() => act(() => setOnline(true)));

it('shows an agent what the customer has under way, and asks for nothing that is closed', async () => {
  const { sent } = await open(answers());
  expect(screen.getByText('Price on request · survey inspection · 2 steps left')).toBeOnTheScreen();
  expect(screen.getByText('Price on request · withdrawn')).toBeOnTheScreen();
  expect(screen.getByText('USD 90,000 asking · other property · Private seller')).toBeOnTheScreen();
  expect(screen.getByText('Sold · USD 90,000 asking · other property · Private seller')).toBeOnTheScreen();
  // At the time of the match, it was past midnight in Kampala.
  expect(screen.getByText('Alerts on · last match 2026-03-05')).toBeOnTheScreen();
  // It isn't enough that the sections are hidden: the requests behind them must not be sent at
  // all.
  expect(sent.filter(({ call }) => /selling|documents/.test(call))).toEqual([]);
  expect(screen.queryByText(/contacted me|shared with me/)).toBeNull();
});

it('takes a search away when it is gone, whether or not the list can be read afterwards', async () => {
  // The first removal is refused, so the search has to stay, with the server's message above it
  // and the question still open for a second try.
  const all = answers({ [REMOVE]: refusal(500, 'Not now.') });
  await open(all);
  await press('Remove search: Pickups');
  await press('Remove saved search: Pickups');
  expect(screen.getByText('Not now.')).toBeOnTheScreen();
  // From the moment the removal succeeds, the list can't be read any more. Only the edit of the
  // cached list can then take the search off the screen.
  all[REMOVE] = () => {
    all[`GET ${AT}/searches`] = noAnswer;
    return null;
  };
  await press('Remove saved search: Pickups');
  expect(screen.queryByText('Pickups')).toBeNull();
  expect(screen.queryByText('Removal not confirmed. Refresh and try again.')).toBeNull();
});

it.each([
  ['/files/a1', 'https://api.test/files/a1'],
  ['https://elsewhere.test/files/a1', undefined],
  ['/files/\\elsewhere.test', undefined],
])('of a shared document at %s, opens %s', async (url, opened) => {
  // These documents are read only when no agent is shopping, hence the `false` passed to `open`
  // below.
  const document = { grantId: 'g1', document_id: 'p1', category: 'TITLE_DEED', version: 2, review_state: 'ACCEPTED' };
  await open(
    answers({
      [`GET ${AT}/selling/leads`]: { leads: [] },
      [`GET ${AT}/shared-documents`]: { documents: [document] },
      [`GET ${AT}/documents/p1/open`]: { url },
    }),
    false,
  );
  await press('Open private document');
  // For a refused url the list of calls must be empty, so nothing was handed to the device, and
  // the message must be shown instead.
  expect(jest.mocked(links.open).mock.calls).toEqual(opened ? [[opened]] : []);
  expect(screen.queryByText('The document link is not valid.') === null).toBe(opened !== undefined);
});
