/*
 * Opens Home against prepared server answers and checks what a customer sees and which calls are
 * sent. Answers are keyed by method and path and may be functions, so a test can change the
 * server's mind halfway and see whether Home asks again. The tests cover notices about orders and
 * sales, recovery after a failed part, and the differences between shopping alone and with an
 * agent.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openScreen, press, refusal, type SentCall, settle } from '../../testing/openScreen';

const ORDERS = 'GET /consumer/orders';
const PLACE = 'GET /consumer/delivery-location';
const home = { active: { saved_location_id: 'p1', label: 'Home' } };

/** Opens Home and waits for what it reads. */
async function openHome(answers: Answers, options = { assisted: true }) {
  // Sessions are assisted unless a test says otherwise. That leaves the recommendations out, so
  // most tests need no answer for their feed.
  const opened = await openScreen('Home', undefined, answers, options);
  await screen.findByTestId('home-screen');
  await settle();
  return opened;
}

/**
 * The state doubles as the order's id, so the orders in one answer need different states.
 */
const order = (state: string, rollup_state?: string) => ({ order_id: state, state, rollup_state });

// The rollup state wins over the state: SUBSTITUTION_OFFERED with the rollup COMPLETE isn't
// counted. The last two rows are answers that are not lists, which must neither break Home nor
// raise a notice.
it.each([
  [[order('SUBSTITUTION_OFFERED')], '1 order needs your attention'],
  [[order('PAID', 'DELIVERY_FAILED'), order('CUSTOMER_CONFIRMATION_PENDING')], '2 orders need your attention'],
  [[order('SUBSTITUTION_OFFERED', 'COMPLETE'), order('PREPARING')], null],
  [null, null],
  [{ message: 'Later' }, null],
])('tells of orders that wait for the customer: %j', async (orders, title) => {
  await openHome({ [ORDERS]: orders, [PLACE]: home });
  screen.getByText('Deliver to: Home');
  if (title) screen.getByText(title);
  else expect(screen.queryByTestId('home-needs-you')).toBeNull();
});

it('keeps the rest when a part fails, and reads only that part again', async () => {
  // The cast widens the type of this answer, so that the function can later be replaced by one
  // that returns a place.
  const answers = { [ORDERS]: [order('SUBSTITUTION_OFFERED')], [PLACE]: () => refusal(500, 'Broken') as unknown };
  const { calls } = await openHome(answers);
  screen.getByText('1 order needs your attention');
  screen.getByText('Choose place');
  answers[PLACE] = () => home;
  await press('Try again');
  await settle();
  screen.getByText('Deliver to: Home');
  expect(screen.queryByTestId('home-load-error')).toBeNull();
  // One call for orders and two for the place show that the retry left alone what had already
  // loaded.
  expect([calls(ORDERS).length, calls(PLACE).length]).toEqual([1, 2]);
});

const SELLING = 'GET /consumer/selling/home';

it('tells a seller what to hand over, leads there, and says no more of it once that is done', async () => {
  // This sale belongs to the one handover counted below, and its id "a" is part of the path that
  // confirms it.
  const sale = { order_line_id: 'a', item: 'Radio', dropoff_status: 'OPEN', can_confirm_dropoff: true };
  const answers: Answers = {
    [ORDERS]: [],
    [PLACE]: home,
    [SELLING]: { handover: 1, returns: 2 },
    'GET /consumer/selling/availability': { has_profile: true, selling_open: true, terms: { accepted: true } },
    'GET /consumer/selling/earnings': { sales: [sale] },
    'POST /consumer/selling/sales/a/dropoff': () => {
      // The count drops only once the handover is confirmed, so the notice can't vanish earlier by
      // chance.
      answers[SELLING] = { handover: 0, returns: 2 };
      return {};
    },
  };
  const { container } = await openHome(answers);
  screen.getByText('1 sold item to hand over');
  screen.getByText('2 returns to check');
  await press('Open sales');
  await press('Enter handover PIN: Radio');
  fireEvent.changeText(screen.getByLabelText('4-digit pickup point PIN'), '1234');
  await press('Confirm handover: Radio');
  // Home treats sales as fresh for a minute, so the notice goes only if the count is renewed
  // before that time is up.
  act(() => container.navigate('Home'));
  await settle();
  expect(screen.queryByText(/to hand over$/)).toBeNull();
});

// A 403 settles the matter, while a 409 for a missing area may pass and is worth another call.
it.each([
  ['not again of a customer who sells nothing', 403, {}, 1],
  ['again once there may be an area', 409, { name: 'AreaSelectionRequiredError' }, 2],
])('asks for sold things %s', async (_, status, body, times) => {
  const { container, calls } = await openHome({
    [ORDERS]: [],
    [PLACE]: home,
    [SELLING]: () => refusal(status, 'Not now.', body),
  });
  // Going to the cart and back is what gives the query its second chance to run.
  act(() => container.navigate('Cart'));
  await settle();
  act(() => container.goBack());
  await settle();
  expect(calls(SELLING)).toHaveLength(times);
});

const FEED = 'GET /consumer/home/recommendations';
const VERTICAL = /vertical=([A-Z]+)/;

/** One offer in Farm, nothing elsewhere. */
const recommended = ({ query }: SentCall) => {
  // The answer depends on the vertical in the query string, so one function can serve all the
  // rails.
  const vertical = VERTICAL.exec(query)?.[1];
  const offer = { id: 'hoe', kind: 'GOODS', title: 'Hoe', productId: 'p', merchantProductId: 'm' };
  return { vertical, items: vertical === 'FARM' ? [offer] : [] };
};

it.each([
  [true, [], { name: 'AssetMarket', params: { vertical: 'MOTORS' } }],
  [false, ['home-recommendations-FARM'], { name: 'BrowseHub', params: { vertical: 'MOTORS' } }],
])('with an agent: %s, recommends %j and opens what is open there', async (assisted, rails, target) => {
  const answers = { [ORDERS]: [], [PLACE]: home, [FEED]: recommended };
  const { container, calls } = await openHome(answers, { assisted });
  await settle();
  expect(screen.queryAllByTestId(/^home-recommendations-/).map(({ props }) => props.testID)).toEqual(rails);
  // The feed is asked eight times when the customer shops alone, though only FARM has an offer and
  // shows a rail. With an agent it isn't asked at all.
  expect(calls(FEED)).toHaveLength(assisted ? 0 : 8);
  await press(/^Marevo Motors/, 'link');
  expect(container.getCurrentRoute()).toMatchObject(target);
});
