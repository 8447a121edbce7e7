/*
 * Checks the blocks of the assistant, mostly through BlockRenderer and with a context that notes
 * the actions sent. Small rules, such as how an age is worded, are called directly with tables of
 * values. BasketBudget is also rendered alone, where a test has to change its props or watch its
 * callback.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { openPart } from '../../testing/openScreen';
import { UNKNOWN_BLOCK_COPY } from '../../texts/assistantTexts';
import { RECORD_ONLY } from '../missions/recordOnly';
import type { ShopAssistantBlockContext } from './BlockContext';
import { BlockRenderer } from './BlockRenderer';
import { BasketBudget } from './plans/BasketBudget';
import { ageText } from './products/ageText';
import { assistantCardCanAdd } from './products/assistantCardCanAdd';
import { cardVideo } from './products/cardVideo';

const nothing = () => undefined;
/**
 * The members of RECORD_ONLY come first, so a test names just what it needs. Blocks are live and
 * idle unless it says otherwise.
 */
const context = (given: Partial<ShopAssistantBlockContext>): ShopAssistantBlockContext => ({
  ...RECORD_ONLY,
  busy: false,
  isLive: true,
  ...given,
});

/**
 * Draws the blocks and returns the server's helpers with `acts`, which fills as actions are sent.
 * An action with a mission is noted as the pair [action, mission], one without as the bare action.
 * A test that gives its own sendAction replaces this record.
 */
async function show(blocks: unknown[], given: Partial<ShopAssistantBlockContext> = {}) {
  const acts: unknown[] = [];
  const ctx = context({ sendAction: (action, mission) => acts.push(mission ? [action, mission] : action), ...given });
  const drawn = blocks.map((block, index) => <BlockRenderer key={String(index)} block={block} ctx={ctx} />);
  const server = await openPart(drawn, { 'POST /consumer/paid-placements/p1/click': {} }, { assisted: false });
  return { ...server, acts };
}

/**
 * getByRole throws unless exactly one button matches, so each press also checks that the button is
 * there.
 */
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));

it('keeps what it cannot draw from taking the rest along', async () => {
  // React reports a caught render error through console.error, and this test causes one on
  // purpose.
  jest.spyOn(console, 'error').mockImplementation(nothing);
  // The type is known, but the card lacks fields, so this block fails while it renders. The null,
  // the 7 and "toString" already fail at the lookup, which makes four unknown lines.
  const noPrice = { type: 'product_cards', cards: [{ merchant_product_id: 'a', name: 'Rice' }] };
  await show([null, { type: 7 }, { type: 'toString' }, noPrice, { type: 'order_status', status: 'READY' }]);
  expect(screen.getAllByText(UNKNOWN_BLOCK_COPY)).toHaveLength(4);
  expect(screen.getByText('Ready')).toBeVisible();
});

// In these rows 50 units still pass and 51 do not. Absent units pass if no amount was asked for,
// but not with a fit of EXACT, and null is not treated like absent.
it.each([
  [undefined, undefined, true],
  [undefined, 'NOT_REQUESTED', true],
  [undefined, 'EXACT', false],
  [50, 'EXACT', true],
  [51, 'EXACT', false],
  [1.5, undefined, false],
  [null, undefined, false],
  [2, 'ROUNDED_UP', false],
])('lets %s units that fit as %s be added at once: %s', (units, fit, expected) => {
  expect(assistantCardCanAdd(units, fit)).toBe(expected);
});

// The three units needed become the quantity of a single action. The button shows that number,
// while its accessible name carries the product instead.
it('adds what is needed, and reports the tap on a paid card', async () => {
  const card = { merchant_product_id: 'a', product_id: 'p', price: 500, actions: [{ type: 'add_item' }] };
  const paid = { sponsored: true, paid_placement_id: 'p1', units_needed: 3, name: 'Rice' };
  const { acts, calls } = await show([{ type: 'product_cards', cards: [{ ...card, ...paid }] }]);
  press('Add Rice to cart');
  expect(acts).toEqual([{ type: 'add_item', merchant_product_id: 'a', quantity: 3 }]);
  expect(calls('POST /consumer/paid-placements/p1/click')).toHaveLength(1);
  expect(screen.getByText('Add 3 to cart')).toBeVisible();
});

// The http thumbnail and the duration given as text are dropped without losing the video. A wrong
// scheme in its own address or a content type that is no video gives null.
it('plays only videos from safe addresses', () => {
  const video = { url: 'https://a/v', content_type: 'video/mp4', duration_seconds: '9', thumbnail_url: 'http://a/t' };
  expect(cardVideo(video)).toEqual({ url: 'https://a/v', content_type: 'video/mp4', duration_seconds: null });
  expect(cardVideo({ ...video, url: 'javascript:1' })).toBeNull();
  expect(cardVideo({ ...video, content_type: 'text/html' })).toBeNull();
});

// Ages round to the nearest unit: 29 seconds are 0 minutes and 30 are 1, 89 minutes are 1 hour and
// 90 are 2. 2849 minutes are 47.48 hours and stay at 47, while 2850 are 47.5, which round to 48
// and so read as 2 days. A time that lies ahead counts as just now.
it.each([
  [29, 'just now'],
  [30, '1 min ago'],
  [89 * 60, '1 h ago'],
  [90 * 60, '2 h ago'],
  [2849 * 60, '47 h ago'],
  [2850 * 60, '2 days ago'],
  [-600, 'just now'],
])('calls %s seconds ago "%s"', (seconds, text) => {
  expect(ageText(new Date(1e12).toISOString(), 1e12 + seconds * 1000)).toBe(text);
});

it('changes only the newest brief', async () => {
  // "New" stands here twice: removing it must take out both, which leaves only "Red". Each patch
  // carries just the field that changed.
  const brief = { type: 'brief', mission_id: 'm', fulfillment: 'PICKUP', constraints: ['New', 'Red', 'New'] };
  const { acts } = await show([brief]);
  press('Pickup, tap to switch');
  press('New, tap to remove');
  expect(acts).toEqual([
    [{ type: 'patch_brief', mission_id: 'm', patch: { fulfillment: 'DELIVERY' } }, 'm'],
    [{ type: 'patch_brief', mission_id: 'm', patch: { constraints: ['Red'] } }, 'm'],
  ]);
  // Without this, the queries below would still find the buttons of the live brief.
  screen.unmount();
  await show([brief], { isLive: false });
  expect(screen.getByText('Pickup')).toBeVisible();
  expect(screen.queryByRole('button')).toBeNull();
});

it('edits the live basket, and leaves an older one as a record', async () => {
  // At 60 the plus button is already disabled, and one step less sends 59.
  const requirement = { item_id: 'i', label: 'Juice', status: 'READY', quantity: 60, unit: 'packs' };
  const basket = { type: 'basket_plan', mission_id: 'm', state: 'PROPOSED', requirements: [requirement] };
  const { acts } = await show([basket]);
  expect(screen.getByTestId('plus-i')).toBeDisabled();
  press('Less: Juice');
  press('Add a budget');
  // Thousands separators and a fraction of zero are accepted, so this text is sent as 150000.
  fireEvent.changeText(screen.getByTestId('budget-m'), '150,000.00');
  press('Set budget');
  press('Find options');
  expect(acts).toEqual([
    [{ type: 'set_requirement', mission_id: 'm', item_id: 'i', quantity: 59 }, 'm'],
    [{ type: 'set_budget', mission_id: 'm', budget_max: 150_000 }, 'm'],
    [{ type: 'confirm_basket', mission_id: 'm' }, 'm'],
  ]);
  screen.unmount();
  await show([basket], { isLive: false });
  // The older basket keeps its budget chip as a button, but a disabled one. The controls that
  // change items or find options are gone.
  expect(screen.getAllByRole('button')).toEqual([screen.getByTestId('budget-chip')]);
  expect(screen.getByTestId('budget-chip')).toBeDisabled();
});

it('keeps a typed budget while another question is on its way', () => {
  const set: number[] = [];
  // The component keeps its type and place between renders, so React keeps its state, and with it
  // the typed text.
  const budget = (busy: boolean) => (
    <BasketBudget missionId="m" budget={undefined} mayAct={!busy} busy={busy} onSet={(amount) => set.push(amount)} />
  );
  const { rerender } = render(budget(false));
  press('Add a budget');
  fireEvent.changeText(screen.getByTestId('budget-m'), '9000');
  // Submitting during a busy turn must send nothing and lose nothing: the same 9000 goes out once
  // the turn is over.
  rerender(budget(true));
  fireEvent(screen.getByTestId('budget-m'), 'submitEditing');
  expect(set).toEqual([]);
  rerender(budget(false));
  fireEvent(screen.getByTestId('budget-m'), 'submitEditing');
  expect(set).toEqual([9000]);
});

it('keeps a budget that it can’t read, and says so', () => {
  const onSet = jest.fn();
  render(<BasketBudget missionId="m" budget={undefined} mayAct busy={false} onSet={onSet} />);
  press('Add a budget');
  for (const [typed, reason] of [
    ['0.4', /^Enter a whole amount/],
    ['0', 'Enter an amount above zero.'],
  ] as const) {
    fireEvent.changeText(screen.getByTestId('budget-m'), typed);
    press('Set budget');
    // This line is the check itself, since getByText throws if the reason is not shown.
    screen.getByText(reason);
  }
  fireEvent.changeText(screen.getByTestId('budget-m'), '200 000');
  press('Set budget');
  // Neither refused entry reached onSet. The last one did, with its space removed.
  expect(onSet.mock.calls).toEqual([[200_000]]);
});

it('promises no place that the checkout may not begin with', async () => {
  // The block brings the label "Home", yet the line must ask for a place and not name that one.
  await show([{ type: 'checkout_prompt', item_count: 2, subtotal: 80_300, home_location_label: 'Home' }]);
  expect(screen.getByTestId('checkout-prompt-deliver-to')).toHaveTextContent('Choose where to deliver at checkout.');
});

it('compares pickup totals for those who fetch their goods', async () => {
  const options = [
    { merchant_product_id: 'a', name: 'Rice', quantity: 2, price: 500, pickup_total: 1000 },
    { merchant_product_id: 'b', name: 'Flour', quantity: 1, price: 700, pickup_total: null },
  ];
  const { acts } = await show([
    { type: 'compare', fulfillment: 'PICKUP', verdict: { code: 'LOWEST_TOTAL_DELIVERED' }, options },
  ]);
  // The code speaks of a delivered total, but the block's fulfillment decides the wording.
  expect(screen.getByText('The lowest total for pickup')).toBeVisible();
  expect(screen.getByText('Not for delivery')).toBeVisible();
  // Options are lettered by their place, so B is the flour, and its own quantity of 1 is sent.
  press('Choose B');
  expect(acts).toEqual([{ type: 'add_item', merchant_product_id: 'b', quantity: 1 }]);
});
