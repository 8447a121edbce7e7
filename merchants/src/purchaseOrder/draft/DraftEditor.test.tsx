/*
 * Drives the purchase order screen with a draft against a pretend server, to check that changing
 * and sending end in the right words and state whatever becomes of their answers. openDraft hands
 * out the same draft object that the server answers with, so raising its version plays another
 * user, or a change that landed without an answer. The quote follows the draft's version unless a
 * test overrides it. Other tests cover places, vehicles, pickup points and the range of
 * quantities.
 */
import { noAnswer } from '@marevo/ui/testing';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { PurchaseOrderQuote } from '../../records/OrderQuote';
import { type Answers, openScreen, press, pressBack, refusal, settle } from '../../testing/openScreen';
import { orderLine, purchaseOrder } from '../../testing/purchaseOrder';
import { typedLines } from './draftQuantities';

const CHANGE = 'PATCH /purchase-orders/po1';
const SEND = 'POST /purchase-orders/po1/submit';

/**
 * The first line has the product id "rice" by default, which the expected requests rely on.
 */
const lines = [
  orderLine({ quantity: 4 }),
  orderLine({ merchant_product_id: 'beans', product_name: 'Beans', quantity: 2 }),
];

const APPROVAL = {
  can_submit: true,
  centre_missing: false,
  cost_centres: [],
  required: false,
  current: false,
  can_decide: false,
};

/**
 * Goods of 440,000 and delivery of 15,000 make the total of 455,000. The version is a parameter
 * because a draft can be sent only with a quote for its own version.
 */
const quoteOf = (version: number): PurchaseOrderQuote => ({
  version,
  lines: [],
  goods_total: '440000.00',
  total: '455000.00',
  meets_minimum_order_value: true,
  minimum_order_value: null,
  within_payment_limit: true,
  delivery_options: {
    MAREVO_DELIVERY: {
      available: true,
      fee: '15000.00',
      reason: null,
      vehicle_choice_required: false,
      vehicle_options: [],
      inter_city: false,
      notices: [],
    },
    WHOLESALER_FREE_DELIVERY: { available: false },
  },
  chosen_delivery_mode: 'MAREVO_DELIVERY',
  chosen_vehicle: 'AUTO',
  wholesaler_pays_marevo_delivery: false,
  destination: { label: 'My business', address: 'Bombo Road' },
  approval: APPROVAL,
});

/** A server with one draft, which others may change too. */
async function openDraft({ quote = {}, ...answers }: Answers & { quote?: Partial<PurchaseOrderQuote> } = {}) {
  // Tests change this object in place, and the next reading of the order or its price sees that.
  // Replacing it would leave the server with the old one.
  const draft = purchaseOrder({ status: 'DRAFT', lifecycle: 'DRAFT', submitted_at: null, order: null, lines });
  const all: Answers = {
    'GET /purchase-orders/po1': () => draft,
    'GET /purchase-orders/po1/quote': () => ({ ...quoteOf(draft.version), ...quote }),
    'GET /delivery-locations': { locations: [], business_location: null },
    'GET /pudo-stations': {
      stations: Array.from({ length: 20 }, (_, at) => ({
        station_id: `s${at}`,
        name: `Point ${at}`,
        address: 'Kampala',
      })),
    },
    ...answers,
  };
  const server = await openScreen('PurchaseOrder', { id: 'po1' }, all);
  await settle();
  // The answers are handed back so that a test can break or mend a call while the screen is open.
  return { draft, answers: all, ...server };
}

const shows = (text: string | RegExp) => screen.queryByText(text) !== null;
const quantityFields = () => screen.getAllByLabelText('Quantity (0 to remove)');
/**
 * Fills the fields by position, so a test gives one text for each line of the order.
 */
const type = (...texts: string[]) => {
  for (const [at, field] of quantityFields().entries()) fireEvent.changeText(field, texts[at]);
};

it('keeps what was typed, and says why, when somebody else changed the order meanwhile', async () => {
  const { draft, calls } = await openDraft({
    [CHANGE]: ({ body }: { body: { expected_version: number } }) => {
      // The first try carries version 3 and is refused, as the order has just moved to 4. The
      // second carries 4 and is accepted, which shows that the screen took up the newer version in
      // between.
      if (body.expected_version === 4) return Object.assign(draft, { version: 5, lines: [orderLine({ quantity: 6 })] });
      draft.version = 4;
      return refusal(409, 'This order has changed. Check it again.');
    },
  });
  await press('Change quantities');
  type('6 ', '0');
  await press('Save quantities');
  expect(shows('This order has changed. Check it again.')).toBe(true);
  // The field keeps the text as typed, with its space, although the request carries the number 6.
  expect(quantityFields()[0]?.props.value).toBe('6 ');
  await press('Save quantities');
  // Beans are set to 0 and so are left out of the lines, which is how a product is removed.
  expect(calls(CHANGE).map(({ body }) => body)).toEqual([
    { lines: [{ merchant_product_id: 'rice', quantity: 6 }], expected_version: 3 },
    { lines: [{ merchant_product_id: 'rice', quantity: 6 }], expected_version: 4 },
  ]);
  expect([shows(/This order has changed/), shows('Change quantities'), shows('6 sack')]).toEqual([false, true, true]);
});

it('keeps what was typed when its answer was lost and the newer order is of somebody else', async () => {
  const { draft } = await openDraft({
    [CHANGE]: () => {
      // The order is newer but holds 9 where 6 was sent. A higher version alone must not pass for
      // success, or the typed quantities would be dropped.
      Object.assign(draft, { version: 4, lines: [orderLine({ quantity: 9 })] });
      return noAnswer();
    },
  });
  await press('Change quantities');
  type('6', '0');
  await press('Save quantities');
  expect([quantityFields()[0]?.props.value, screen.queryByRole('alert') !== null]).toEqual(['6', true]);
});

it('keeps quantities that were typed while others were saved, also when the order is left, and says so', async () => {
  // Holds the resolver of the pending request, so the test decides when the server answers.
  let answer: (saved: object) => void = () => undefined;
  const { draft, container } = await openDraft({
    [CHANGE]: () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  });
  await press('Change quantities');
  type('6', '2');
  await press('Save quantities');
  // Typed while 6 is still on its way. The answer then confirms 6, which must not wipe out the 7.
  type('7', '2');
  answer(Object.assign(draft, { version: 4, lines: [orderLine({ quantity: 6 }), ...lines.slice(1)] }));
  await settle();
  expect(shows('Your first try went through. What you changed since was not sent.')).toBe(true);
  // Leaving and opening the order again shows that the unsent 7 outlives the screen.
  act(() => container.goBack());
  await settle();
  act(() => container.navigate('PurchaseOrder', { id: 'po1' }));
  await settle();
  expect(quantityFields()[0]?.props.value).toBe('7');
});

it('warns of a change that may have gone through only until the order was read again without it', async () => {
  const ORDER = 'GET /purchase-orders/po1';
  const { draft, answers, queries } = await openDraft({ [CHANGE]: noAnswer });
  // With the reading lost too, the screen can't find out whether the change landed, so it has to
  // say that it may have.
  answers[ORDER] = noAnswer;
  await press('Change quantities');
  type('6', '2');
  await press('Save quantities');
  expect(shows(/may have gone through/)).toBe(true);
  // The draft is still at version 3 with its old quantities, which proves that the change didn't
  // land. The doubt gives way to an invitation to try again.
  answers[ORDER] = draft;
  await act(() => queries.refetchQueries({ queryKey: ['po', 'po1'] }));
  await settle();
  expect([shows(/may have gone through/), shows(/try again/)]).toEqual([false, true]);
});

it('says what became of sending also when no price can be read any more', async () => {
  let isBroken = false;
  await openDraft({
    [SEND]: () => {
      // From the sending on, the price can't be read either. The message about the sending must
      // not vanish together with the price.
      isBroken = true;
      return noAnswer();
    },
    'GET /purchase-orders/po1/quote': () => (isBroken ? refusal(503, 'Marevo is busy.') : quoteOf(3)),
  });
  await press('Send order to shop');
  await press('Yes, send order');
  expect(shows(/^No answer from Marevo in time/)).toBe(true);
});

it('offers no order for sending again that the shop has received, though it could not be read afterwards', async () => {
  const ORDER = 'GET /purchase-orders/po1';
  const { draft, answers } = await openDraft({
    [SEND]: () => {
      // The shop has the order, but the reading that would show it fails. The screen still holds
      // the old draft, and sending that again must not be possible.
      Object.assign(draft, { status: 'AWAITING_REVIEW', lifecycle: 'AWAITING_REVIEW', version: 4 });
      answers[ORDER] = () => refusal(503, 'Marevo is busy.');
      return {};
    },
  });
  await press('Send order to shop');
  await press('Yes, send order');
  // Finds only a button that can be pressed, so a hidden and a disabled one both pass.
  expect(screen.queryByRole('button', { name: 'Yes, send order', disabled: false })).toBeNull();
  answers[ORDER] = draft;
  await press('Try again');
  expect(shows('Waiting for shop')).toBe(true);
});

it('stops checking the delivery when no price can be read', async () => {
  // The price fails from the start, so there is no earlier quote to fall back on and the delivery
  // part must not wait for ever.
  await openDraft({ 'GET /purchase-orders/po1/quote': refusal(503, 'Marevo is busy.') });
  expect([shows(/^Could not check the price/), shows('Checking delivery…')]).toEqual([true, false]);
});

it('takes a change for done when only its answer was lost', async () => {
  const { draft } = await openDraft({
    [CHANGE]: () => {
      // The change landed and raised the version before its answer was lost. Reading the order
      // again settles it, so no alert is left.
      draft.version = 4;
      return noAnswer();
    },
  });
  await press('Marevo delivers: UGX 15,000');
  expect(screen.queryByRole('alert')).toBeNull();
});

it('sends the order for the total that was agreed to, and says why the shop did not get it', async () => {
  const { draft, calls } = await openDraft({
    [SEND]: () => {
      // The order moves on before the refusal, so what the user agreed to no longer holds and the
      // question has to close.
      draft.version = 4;
      return refusal(409, 'The price has changed.');
    },
  });
  await press('Send order to shop');
  expect(shows('Send order for UGX 455,000 to Owino Traders? No money is paid now.')).toBe(true);
  expect(shows('Goods go to: My business')).toBe(true);
  // Going back closes the question without sending. The single call expected at the end covers
  // this as well.
  await pressBack();
  await press('Send order to shop');
  await press('Yes, send order');
  expect([shows('The price has changed.'), shows('Yes, send order')]).toEqual([true, false]);
  // The total from the question goes along with the version, so the server can refuse if either
  // has changed.
  expect(calls(SEND).map(({ body }) => body)).toEqual([{ expected_total: '455000.00', expected_version: 3 }]);
});

const noGroup = { ...APPROVAL, can_submit: false, centre_missing: true, cost_centres: ['Market stall'] };

// Each row spoils one thing in a quote that could otherwise be sent, and names the words that
// explain it. The quote for version 2 stands beside a draft at version 3, so it counts as still
// being checked.
it.each<[string, Partial<PurchaseOrderQuote>, string | RegExp]>([
  ['without delivery', { total: '' }, 'Choose where the goods go, and who delivers.'],
  [
    'with a delivery that is not on offer',
    { chosen_delivery_mode: 'WHOLESALER_FREE_DELIVERY' },
    'Choose delivery first',
  ],
  [
    'below the smallest order',
    { meets_minimum_order_value: false, minimum_order_value: '500000' },
    /^Order for at least UGX 500,000/,
  ],
  ['without its spending group', { approval: noGroup }, 'Choose a spending group before you send the order.'],
  ['priced for another version', { version: 2 }, 'Checking the new total…'],
  ['without an answer about spending rules', { approval: null }, /^Could not check spending rules/],
])('sends no order %s', async (_, quote, text) => {
  await openDraft({ quote });
  expect(shows(text)).toBe(true);
  // Passes whether the button is missing or disabled, since the rows differ in that.
  expect(screen.queryByRole('button', { name: 'Send order to shop', disabled: false })).toBeNull();
});

it('names the chosen vehicle beside the others, also once fewer goods need none', async () => {
  const vehicle = (preference: string, label: string, delivery_total: string) => ({
    preference,
    label,
    delivery_total,
  });
  const { delivery_options } = quoteOf(3);
  // vehicle_choice_required stays false here, so the list is shown for the sake of the chosen
  // pickup and not because the goods need it.
  const marevo = {
    ...delivery_options.MAREVO_DELIVERY,
    vehicle_options: [vehicle('AUTO', 'Marevo chooses', '15000'), vehicle('PICKUP', 'Pickup truck', '35000')],
  };
  await openDraft({
    quote: { chosen_vehicle: 'PICKUP', delivery_options: { ...delivery_options, MAREVO_DELIVERY: marevo } },
  });
  // The dot accepts any one character between the currency and the amount.
  const offered = () => [shows(/^Pickup truck · UGX.35,000/), shows(/^Marevo chooses · UGX.15,000/)];
  expect(offered()).toEqual([true, true]);
  await press('Hide vehicle choices');
  // Hiding the choices leaves the chosen vehicle in view and takes away just the other one.
  expect(offered()).toEqual([true, false]);
});

it.each([
  [null, true],
  ['WHOLESALER_FREE_DELIVERY', false],
] as const)('asks for a bigger vehicle only while the shop does not bring the goods: %s', async (chosen, asks) => {
  // Unavailable delivery with a vehicle still to be chosen leads to the warning in place of the
  // "unavailable" text. Once free delivery is chosen, neither is shown.
  const marevo = { ...quoteOf(3).delivery_options.MAREVO_DELIVERY, available: false, vehicle_choice_required: true };
  const delivery_options = { MAREVO_DELIVERY: marevo, WHOLESALER_FREE_DELIVERY: { available: true } };
  await openDraft({ quote: { chosen_delivery_mode: chosen, delivery_options } });
  expect([shows(/^These goods need a bigger vehicle/), shows('Marevo delivery is unavailable.')]).toEqual([
    asks,
    false,
  ]);
});

it('says what an open change keeps from being sent, and how to remove all goods', async () => {
  await openDraft();
  await press('Change place');
  expect(shows('Choose a place or keep the last one before you send the order.')).toBe(true);
  // The open place has to be closed first, so that the later message is about the quantities
  // alone.
  await press('Keep this place');
  await press('Change quantities');
  const [rice, beans] = screen.getAllByLabelText('Quantity (0 to remove)');
  // One product at 0 is a plain removal. The hint about cancelling appears only when the second is
  // at 0 too and no goods would be left.
  fireEvent.changeText(rice, '0');
  expect(shows('To remove all goods, use "Cancel order" below.')).toBe(false);
  fireEvent.changeText(beans, '0');
  expect(shows('To remove all goods, use "Cancel order" below.')).toBe(true);
  expect(shows('Save or cancel the new quantities before you send the order.')).toBe(true);
});

it('tells places of one name apart by their ward, before and after one is chosen', async () => {
  // Label and address are the same for both places, so the ward is all that tells them apart.
  const place = (id: string, ward: string) => ({
    delivery_location_id: id,
    label: 'Agent location',
    address: 'Here',
    ward,
  });
  const { draft } = await openDraft({
    'GET /delivery-locations': { locations: [place('a', 'Kisenyi'), place('b', 'Ntinda')], business_location: null },
    // Stores the second place on the draft, as the server would, so that the screen can name it
    // from the order that it gets back.
    [CHANGE]: () => Object.assign(draft, { version: 4, delivery: { ...draft.delivery, delivery_location_id: 'b' } }),
  });
  await press('Change place');
  expect(screen.getAllByText(/^Here/).map(({ props }) => props.children)).toEqual(['Here (Kisenyi)', 'Here (Ntinda)']);
  fireEvent.press(screen.getByText('Here (Ntinda)'));
  await settle();
  // The list closes after the choice: "Change place" is back, with the chosen place beside it and
  // the other one gone.
  expect(['Change place', 'Here (Ntinda)', 'Here (Kisenyi)'].map(shows)).toEqual([true, true, false]);
});

it('has a place added where the order asks for one, and leaves the choice to its user', async () => {
  const list = {
    locations: [] as object[],
    business_location: { address: 'Bombo Road', latitude: 0.33, longitude: 32 },
  };
  const { calls } = await openDraft({
    'GET /delivery-locations': () => ({ ...list }),
    'POST /delivery-locations': ({ body }: { body: object }) => {
      // The list is read through a function, so the next reading has the saved place. The ward is
      // added here, as the form doesn't have to supply it.
      list.locations = [{ delivery_location_id: 'a', ward: 'Wandegeya', ...body }];
      return {};
    },
  });
  await press('Change place');
  await press('Add another place');
  await press('Use my business place');
  await press('Save place');
  const texts = ['Bombo Road (Wandegeya)', 'Add another place', 'Save place', 'Remove'];
  // No PATCH was sent: saving a place adds it to the list, but the order keeps its own until the
  // user taps one.
  expect([...texts.map(shows), calls(CHANGE).length]).toEqual([true, true, false, false, 0]);
});

it('shows more pickup points on request, and few again for other words', async () => {
  await openDraft();
  await press('Change place');
  await press('Collect at a pickup point');
  const count = () => screen.getAllByText(/^Point/).length;
  const counts = [count()];
  for (let more = 0; more < 2; more++) {
    await press('More pickup points');
    counts.push(count());
  }
  fireEvent.changeText(screen.getByLabelText('Find pickup point or area'), ' POINT ');
  // The 20 points appear 8 at a time: 8, 16, then the 4 that are left. The new words match all 20
  // whatever their case and spaces, yet the count starts at 8 again.
  expect([...counts, count()]).toEqual([8, 16, 20, 8]);
});

// An order can't be emptied this way, so two zeros give undefined, as does an empty field. The
// highest quantity that passes is 2147483647; one more is refused.
it.each([
  [{ rice: '0', beans: '0' }, undefined],
  [{ rice: '' }, undefined],
  [{ rice: '2147483648' }, undefined],
  [{ rice: '2147483647', beans: '0' }, [{ merchant_product_id: 'rice', quantity: 2_147_483_647 }]],
])('of the quantities %j, %j can be sent', (typed, sent) => {
  expect(typedLines(lines, typed)).toEqual(sent);
});

it('keeps the last total and choices in place, but closed, until the new price is there', async () => {
  // Filled once the price of version 4 is asked for, which keeps that reading open until the test
  // supplies the price.
  let showPrice: (quote: PurchaseOrderQuote) => void = () => undefined;
  const delivery_options = { ...quoteOf(3).delivery_options, WHOLESALER_FREE_DELIVERY: { available: true } };
  const { draft } = await openDraft({
    'GET /purchase-orders/po1/quote': () =>
      draft?.version === 4
        ? new Promise<PurchaseOrderQuote>((resolve) => {
            showPrice = resolve;
          })
        : { ...quoteOf(3), delivery_options },
    [CHANGE]: () => Object.assign(draft, { version: 4 }),
  });
  await press('Shop delivers free');
  // The old total stays in place beside the note that a new one is on its way, while the buttons
  // are closed so that nobody can agree to it.
  expect([shows('UGX 455,000'), shows('Checking the new total…')]).toEqual([true, true]);
  expect(screen.getByRole('button', { name: 'Send order to shop' })).toBeDisabled();
  expect(screen.getByRole('button', { name: 'Shop delivers free' })).toBeDisabled();
  // Free delivery takes the 15,000 off: 455,000 becomes 440,000.
  showPrice({ ...quoteOf(4), delivery_options, total: '440000.00' });
  await settle();
  expect([shows('UGX 440,000'), shows('Pay after the shop accepts.')]).toEqual([true, true]);
  await screen.findByRole('button', { name: 'Send order to shop', disabled: false });
});

it('says of a new place that its delivery is checked, not why there was none before', async () => {
  const reason = 'Choose where the goods should go.';
  const marevo = { ...quoteOf(3).delivery_options.MAREVO_DELIVERY, available: false, reason };
  const { draft, queries } = await openDraft({
    quote: { version: 3, delivery_options: { ...quoteOf(3).delivery_options, MAREVO_DELIVERY: marevo } },
  });
  const texts = () => [shows(reason), shows('Checking delivery…')];
  expect(texts()).toEqual([true, false]);
  // The quote is fixed at version 3, so from here on it belongs to an older order. Its reason may
  // no longer hold and gives way to the checking text.
  draft.version = 4;
  await act(() => queries.refetchQueries({ queryKey: ['po', 'po1'] }));
  await settle();
  expect(texts()).toEqual([false, true]);
});

it('shows the saved price when it could not be read again, and sends no order for it', async () => {
  const QUOTE = 'GET /purchase-orders/po1/quote';
  let isBroken = false;
  await openDraft({
    [QUOTE]: () => (isBroken ? refusal(503, 'Marevo is busy.') : quoteOf(3)),
    [SEND]: () => {
      // The refused sending makes the screen read the price again, and that reading fails. What
      // was read before stays visible but can't be sent.
      isBroken = true;
      return refusal(409, 'The price has changed.');
    },
  });
  await press('Send order to shop');
  await press('Yes, send order');
  expect(["Couldn't refresh — showing saved information", 'Goods: UGX 440,000', 'UGX 455,000'].map(shows)).toEqual([
    true,
    true,
    true,
  ]);
  expect(screen.getByRole('button', { name: 'Send order to shop' })).toBeDisabled();
  isBroken = false;
  // A fresh reading for the same version is enough to open the button again, without any change to
  // the order.
  await press('Check price again');
  expect(screen.getByRole('button', { name: 'Send order to shop' })).toBeEnabled();
});
