/*
 * Drives the recommendation list of one marketplace against faked server answers, from the first
 * page to the opened offer. Each test queues its answers and the feed takes one off per request,
 * so their order in the array is the order of the calls. What counts is what the customer can see
 * and press, and which calls went out.
 */
import { screen } from '@testing-library/react-native';
import type { DiscoveryOffer } from '../../records/discovery/DiscoveryOffer';
import { openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const FEED = 'GET /consumer/home/recommendations';

const page = (ids: string[], more: object = {}) => ({
  vertical: 'PROPERTY',
  items: ids.map((id): DiscoveryOffer => ({ id, kind: 'ASSET', listingId: id, title: id, analyticsToken: id })),
  personalized: true,
  ...more,
});

async function openList(feed: (sent: SentCall) => unknown, assisted = false) {
  const answers = { [FEED]: feed, 'GET /consumer/delivery-location': null };
  const opened = await openScreen('HomeRecommendationList', { vertical: 'PROPERTY' }, answers, { assisted });
  await settle();
  await settle();
  return opened;
}

it('shows page after page, tries a failed one again, and opens an offer', async () => {
  // The refusal stands between two good pages, so "Try again" has to repeat cursor b and must not
  // start over. The last page brings `plot` a second time next to the new `house`.
  const pages: unknown[] = [
    page(['plot'], { next_cursor: 'b' }),
    refusal(500, 'Broken'),
    page(['plot', 'house'], { next_cursor: 'b' }),
  ];
  const { calls, container } = await openList(() => pages.shift());
  screen.getByText('Recommended for you');
  await press('Show more');
  screen.getByText('plot');
  await press('Try again');
  expect(calls(FEED).map(({ query }) => query)).toEqual([
    'vertical=PROPERTY&limit=10',
    'vertical=PROPERTY&limit=10&cursor=b',
    'vertical=PROPERTY&limit=10&cursor=b',
  ]);
  // The server names the last cursor again: that is the end.
  expect(screen.queryByRole('button', { name: 'Show more' })).toBeNull();
  await press('Open house', 'link');
  expect(container.getCurrentRoute()).toMatchObject({ name: 'AssetListing', params: { listingId: 'house' } });
  expect(calls('POST /consumer/home/recommendations/event').map(({ body }) => body)).toEqual([
    { event: 'click', token: 'house' },
  ]);
});

it('starts again where the pages do not belong together', async () => {
  // The first page is personalized and the second is not, so the feed counts as mixed and its
  // offers disappear. Refreshing takes the third answer as a new first page.
  const pages = [page(['plot'], { next_cursor: 'b' }), page(['house'], { personalized: false }), page(['farm'])];
  await openList(() => pages.shift());
  await press('Show more');
  expect(screen.queryByText('plot')).toBeNull();
  await press('Refresh recommendations');
  screen.getByText('farm');
});

it('asks again after a failure', async () => {
  const answers: unknown[] = [refusal(500, 'Broken'), page([])];
  await openList(() => answers.shift());
  await press('Try again');
  screen.getByText('No eligible offers here yet.');
});
