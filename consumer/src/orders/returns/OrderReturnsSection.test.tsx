import { answers as phone } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReturnableItem, ReturnCase, ReturnPreview } from '../../records/orders/returnRecords';
import { Folding } from '../../testing/Folding';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OrderReturnsSection } from './OrderReturnsSection';

const RETURNS = 'GET /consumer/orders/o1/returns';
const AT = '/consumer/orders/o1/items';

const item = (id: string, more: Partial<ReturnableItem> = {}): ReturnableItem => ({
  order_line_item_id: id,
  product_name: `Thing ${id}`,
  quantity: 1,
  can_request: true,
  ...more,
});
const returned = (more: Partial<ReturnCase> = {}): ReturnCase => ({
  return_case_id: 'r1',
  state: 'RETURN_REQUESTED',
  quantity: 1,
  refund_amount: '45000',
  destination: { name: 'Ntinda Pickup Point', address: 'Ntinda Road' },
  evidence: [],
  available_choices: [],
  ...more,
});
const preview = (customer_part = '0'): ReturnPreview => ({
  can_request: true,
  decision: {
    conditions: [],
    packaging: {},
    cost: { fee: '3000', responsibility: 'MERCHANT', text: '', customer_part },
    evidence_required: false,
  },
  refund: {
    components: [],
    deductions: [],
    non_refundable_total: '0',
    for_information: [],
    estimated_refund: '45000',
    note: '',
  },
});
const answersFor = (items: ReturnableItem[], more: Answers = {}): Answers => ({
  [RETURNS]: { items },
  [`GET ${AT}/a/return-destinations`]: { options: [{ id: 'p1', name: 'Ntinda Pickup Point' }] },
  [`POST ${AT}/a/return-preview`]: preview(),
  [`POST ${AT}/a/returns`]: { return_case_id: 'r1' },
  ...more,
});

const open = (answers: Answers, props: Partial<Parameters<typeof OrderReturnsSection>[0]> = {}) =>
  openPart(<OrderReturnsSection orderId="o1" {...props} />, answers);

const choose = async (field: string, option: string) => {
  await press(field);
  fireEvent.press(screen.getByText(option));
  await settle();
};

async function fillForm() {
  await press('Request a Return');
  await fillOpenForm();
}

async function fillOpenForm() {
  await choose('Reason', 'The item does not work');
  await choose('Condition of the item now', 'Opened but not used');
  await choose('Do you still have the original packaging?', 'Yes');
}

async function fillPartForm() {
  await press('Return this part');
  await press('Part does not work');
  await press('Next');
  await press('Opened, not fitted or used');
  await press('Yes');
  await press('Next');
  await press('Next');
}

afterEach(() => act(() => setOnline(true)));

it('keeps what stands in a form through failed reads, a moment offline and another form', async () => {
  const answers = answersFor([item('a'), item('b')]);
  const { queries } = await open(answers, { partItemIds: ['b'] });
  fireEvent.press(screen.getByRole('button', { name: 'Request a Return' }));
  await settle();
  const details = () => screen.getByLabelText(/^Tell us more/, { includeHiddenElements: true });
  fireEvent.changeText(details(), 'No sound');

  answers[RETURNS] = () => refusal(503, 'Busy');
  void queries.invalidateQueries({ queryKey: ['order-returns'] });
  await settle();
  screen.getByText('Could not check returns.');
  act(() => setOnline(false));
  screen.getByText('Connect to the internet to check your returns.');
  act(() => setOnline(true));
  answers[RETURNS] = { items: [item('a'), item('b')] };
  await press('Try again');

  await press('Return this part');
  expect(screen.queryByLabelText(/^Tell us more/)).toBeNull();
  await press('Close');
  await press('Request a Return');
  expect(details().props.value).toBe('No sound');
});

it('names what is still open of a request, and its price before a word is written', async () => {
  await open(answersFor([item('a')]));
  await press('Request a Return');
  screen.getByText('Choose a reason.');
  await choose('Reason', 'Another reason');
  screen.getByText('Choose the condition of the item.');
  await choose('Condition of the item now', 'Opened but not used');
  screen.getByText('Say whether you still have the original packaging.');
  expect(screen.queryByText(/^Estimated refund/)).toBeNull();
  await choose('Do you still have the original packaging?', 'Yes');
  screen.getByText('Estimated refund: UGX 45,000');
  fireEvent.changeText(screen.getByLabelText(/^Tell us more/), 'No');
  screen.getByText('Tell us more about the problem.');
  fireEvent.changeText(screen.getByLabelText(/^Tell us more/), 'No sound from it');
  await settle();
  expect(screen.queryByText('Tell us more about the problem.')).toBeNull();
  expect(screen.getByRole('button', { name: 'Confirm return request' })).toBeEnabled();
});

it('says why nobody can request a return that costs more than it brings', async () => {
  const { refund, ...rest } = preview('9000');
  const answer = { ...rest, refund: { ...refund, estimated_refund: '-550' } };
  await open(answersFor([item('a')], { [`POST ${AT}/a/return-preview`]: answer }));
  await fillForm();
  screen.getByText('The return costs more than you get back.');
  expect(screen.getByRole('button', { name: 'Confirm return request' })).toBeDisabled();
});

it('requests a return once for two taps, with the fee that was shown and its photo', async () => {
  const answers = answersFor([item('a')], { 'POST /consumer/returns/r1/evidence': () => refusal(503, 'Busy') });
  const { calls, queries } = await open(answers);
  await fillForm();
  await press('Add photos or video');
  await press('Attach a photo (optional)');
  const send = screen.getByRole('button', { name: 'Confirm return request' });
  fireEvent.press(send);
  fireEvent.press(send);
  await settle();
  expect(calls(`POST ${AT}/a/returns`).map(({ body }) => body)).toEqual([
    {
      reason: 'The item does not work',
      quantity: 1,
      reasonCode: 'DEFECTIVE',
      declaredCondition: 'OPENED_UNUSED',
      originalPackagingAvailable: true,
      destinationType: 'PUDO_STATION',
      destinationId: 'p1',
      acceptedReturnFee: '0',
    },
  ]);
  screen.getByText(/^Return requested. Some evidence could not be sent/);
  expect(screen.queryByText('Back to returns')).toBeNull();

  answers['POST /consumer/returns/r1/evidence'] = {};
  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  void queries.invalidateQueries();
  await settle();
  await press('Send this photo again');
  expect(screen.queryByText(/^Return requested. Some evidence/)).toBeNull();
});

it.each([
  ['which have arrived', 0],
  ['of which one may be missing', 1],
])('looks for two photos of a new return without an answer, %s', async (_, missing) => {
  const photo = 'POST /consumer/returns/r1/evidence';
  const answers = answersFor([item('a')]);
  const { calls } = await open(answers);
  await fillForm();
  await press('Add photos or video');
  await press('Attach a photo (optional)');
  await press(/^Photos attached/);
  const evidence = () => Array(calls(photo).length - missing).fill({ kind: 'PHOTO' });
  answers[photo] = () => {
    answers[RETURNS] = () => ({
      items: [item('a', { can_request: false, return: returned({ evidence: evidence() }) })],
    });
    return refusal(502, 'Lost');
  };
  await press('Confirm return request');
  expect(calls(photo)).toHaveLength(2);
  expect(screen.queryAllByText(/Some evidence could not be sent/)).toHaveLength(missing);
});

it('offers a photo of a new return that was refused for good not once more, and still says that it is missing', async () => {
  const evidence = 'POST /consumer/returns/r1/evidence';
  const answers = answersFor([item('a')], { [evidence]: () => refusal(413, 'Too large') });
  const { calls } = await open(answers);
  await fillForm();
  await press('Add photos or video');
  await press('Attach a photo (optional)');
  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  await press('Confirm return request');
  expect(calls(evidence)).toHaveLength(1);
  screen.getByText(/^Return requested. Some evidence could not be sent/);
  screen.getByRole('button', { name: 'Add a photo to this return' });
  expect(screen.queryByText('Send this photo again')).toBeNull();
});

it('sends no photo that was taken off, and nothing that stood in a form before "Back to returns"', async () => {
  const evidence = 'POST /consumer/returns/r1/evidence';
  const { calls } = await open(answersFor([item('a')], { [evidence]: {} }));
  const attach = async (...photos: string[]) => {
    await press('Add photos or video');
    for (const base64 of photos) {
      phone.photo = { base64, mimeType: 'image/jpeg' };
      await press(/^(Attach a photo|Photos attached)/);
    }
  };
  await press('Request a Return');
  fireEvent.changeText(screen.getByLabelText(/^Tell us more/), 'Another thing');
  await attach('AAAA');
  await press('Back to returns');
  await fillForm();
  expect(screen.getByLabelText(/^Tell us more/)).toHaveProp('value', '');
  await attach('BBBB', 'CCCC');
  await press('Remove photo 1');
  await press('Confirm return request');
  expect(calls(evidence).map(({ body }) => body)).toEqual([{ kind: 'PHOTO', file: 'CCCC' }]);
});

it('takes a lost answer for a success when the return is there, and else locks the form until that is known', async () => {
  const answers = answersFor([item('a')], { [`POST ${AT}/a/returns`]: noAnswer });
  const { calls } = await open(answers);
  await fillForm();
  answers[RETURNS] = () => refusal(503, 'Busy');
  await press('Confirm return request');
  screen.getByText(/Check whether the return was already requested before trying again.$/);
  expect(screen.getByRole('button', { name: 'Confirm return request' })).toBeDisabled();

  answers[RETURNS] = { items: [item('a')] };
  await press('Check my returns');
  screen.getByText('This return was not requested yet. You can send it again.');
  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  await press('Confirm return request');
  screen.getByText('Take the item to the return point');
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(2);
});

it('shows a request on its way to whoever comes back, and then the return', async () => {
  let answer: (_: object) => void = () => undefined;
  const answers = answersFor([item('a'), item('b')], {
    [`POST ${AT}/a/returns`]: () => new Promise<object>((resolve) => (answer = resolve)),
  });
  const { calls } = await openPart(
    <Folding>
      <OrderReturnsSection orderId="o1" />
    </Folding>,
    answers,
  );
  fireEvent.press(screen.getAllByRole('button', { name: /^Request a Return/ })[0]);
  await settle();
  await fillOpenForm();
  await press('Confirm return request');
  await press('Fold');
  await press('Fold');
  screen.getByText('Sending your return request…');
  for (const button of screen.getAllByRole('button', { name: /^Request a Return/ })) expect(button).toBeDisabled();

  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() }), item('b')] };
  await act(async () => answer({ return_case_id: 'r1' }));
  await settle();
  screen.getByText('Take the item to the return point');
  expect(screen.queryByText('Sending your return request…')).toBeNull();
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(1);
});

it('offers no second request while the first does not show yet, also to whoever comes back', async () => {
  const answers = answersFor([item('a')]);
  const { queries } = await openPart(
    <Folding>
      <OrderReturnsSection orderId="o1" />
    </Folding>,
    answers,
  );
  await fillForm();
  await press('Confirm return request');
  await press('Fold');
  await press('Fold');
  screen.getByText(/^Your return is requested/);
  expect(screen.queryByText('Request a Return')).toBeNull();

  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned() })] };
  void queries.invalidateQueries();
  await settle();
  screen.getByText('Take the item to the return point');
  expect(screen.queryByText(/^Your return is requested/)).toBeNull();
});

it('takes only a new return for the one whose answer was lost, and leaves it as it stands', async () => {
  const earlier = item('a', { return: returned({ return_case_id: 'r0', state: 'RETURN_REJECTED' }) });
  const answers = answersFor([earlier], { [`POST ${AT}/a/returns`]: noAnswer });
  const { queries } = await openPart(
    <Folding>
      <OrderReturnsSection orderId="o1" />
    </Folding>,
    answers,
  );
  await fillForm();
  answers[RETURNS] = () => refusal(503, 'Busy');
  await press('Confirm return request');
  await press('Fold');
  answers[RETURNS] = { items: [earlier] };
  await press('Fold');
  expect(screen.getByRole('button', { name: 'Request a Return' })).toBeDisabled();

  const found = { items: [item('a', { can_request: false, return: returned() })] };
  let answer: (_: object) => void = () => undefined;
  answers[RETURNS] = () => {
    answers[RETURNS] = () => new Promise<object>((resolve) => (answer = resolve));
    return found;
  };
  void queries.invalidateQueries();
  await settle();
  fireEvent.changeText(screen.getByLabelText("Receiver's PIN"), '24');
  answers[RETURNS] = found;
  await act(async () => answer(found));
  await settle();
  expect(screen.queryByText('Check my returns')).toBeNull();
  expect(screen.getByLabelText("Receiver's PIN")).toHaveProp('value', '24');
});

it('keeps the PIN typed for one return while the doubt about another one ends', async () => {
  const items = [item('a'), item('b')];
  const answers = answersFor(items, {
    [`POST ${AT}/a/returns`]: noAnswer,
    [`GET ${AT}/b/return-destinations`]: { options: [{ id: 'p1', name: 'Ntinda Pickup Point' }] },
    [`POST ${AT}/b/return-preview`]: preview(),
    [`POST ${AT}/b/returns`]: { return_case_id: 'r-b' },
  });
  await open(answers);
  const request = async (name: RegExp) => {
    fireEvent.press(screen.getAllByRole('button', { name })[0]);
    await settle();
    await fillOpenForm();
  };
  await request(/^Request a Return.* a$/);
  answers[RETURNS] = () => refusal(503, 'Busy');
  await press('Confirm return request');
  answers[RETURNS] = { items };
  await request(/^Request a Return.* b$/);
  const found = {
    items: ['a', 'b'].map((id) => item(id, { can_request: false, return: returned({ return_case_id: `r-${id}` }) })),
  };
  let answer: (_: object) => void = () => undefined;
  answers[RETURNS] = () => {
    answers[RETURNS] = () => new Promise<object>((resolve) => (answer = resolve));
    return found;
  };
  await press('Confirm return request');
  const pin = () => screen.getAllByLabelText("Receiver's PIN")[1];
  fireEvent.changeText(pin(), '24');
  answers[RETURNS] = found;
  await act(async () => answer(found));
  await settle();
  expect(pin()).toHaveProp('value', '24');
});

it('stays free after a refusal, and asks for the new fee', async () => {
  const answers = answersFor([item('a')], { [`POST ${AT}/a/returns`]: () => refusal(409, 'The fee has changed.') });
  const { calls } = await open(answers);
  await fillForm();
  answers[`POST ${AT}/a/return-preview`] = preview('3000');
  await press('Confirm return request');
  screen.getByText('The fee has changed.');
  answers[`POST ${AT}/a/returns`] = { return_case_id: 'r1' };
  await press('Confirm return request');
  expect(calls(`POST ${AT}/a/returns`).at(-1)?.body.acceptedReturnFee).toBe('3000');
});

it('sends a part back in four steps, but not when its refund changed meanwhile', async () => {
  const answers = answersFor([item('a')]);
  const { calls } = await open(answers, { partItemIds: ['a'] });
  await fillPartForm();
  screen.getByText('Estimated refund: UGX 45,000');
  const seen = preview();
  answers[`POST ${AT}/a/return-preview`] = { ...seen, refund: { ...seen.refund, estimated_refund: '40000' } };
  await press('Send return request');
  screen.getByText('Return details changed. Check the return again.');
  screen.getByText('Estimated refund: UGX 40,000');
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(0);
  await press('Send return request');
  expect(calls(`POST ${AT}/a/returns`)).toHaveLength(1);
});

it('says in each step of a part what it still needs', async () => {
  await open(answersFor([item('a', { quantity: 2 })]), { partItemIds: ['a'] });
  await press('Return this part');
  for (const [missing, answer] of [
    ['Choose how many items to return.', 'All 2'],
    ['Choose a reason.', 'Another problem'],
    ['Tell us more about the problem.', 'Part does not work'],
    ['', 'Next'],
    ['Choose the condition of the item.', 'Still sealed'],
    ['Say whether you still have the original packaging.', 'No'],
    ['', 'Next'],
    ['', 'Next'],
  ] as const) {
    if (missing) screen.getByText(missing);
    expect(screen.queryByRole('button', { name: 'Next', disabled: missing !== '' })).not.toBeNull();
    await press(answer);
  }
  screen.getByText('Check before you send');
});

it('says that a part has no return point, unless it goes back to its shop', async () => {
  const answers = answersFor([item('a')], { [`GET ${AT}/a/return-destinations`]: { options: [] } });
  await open(answers, { partItemIds: ['a'] });
  await fillPartForm();
  screen.getByText('Where will you take it?');
  screen.getByText(/^No return point is available/);
  screen.unmount();

  answers[`GET ${AT}/a/return-destinations`] = { original_method: 'MERCHANT', options: [] };
  await open(answers, { partItemIds: ['a'] });
  await fillPartForm();
  await press('Back');
  screen.getByText('The shop where you collected it');
  expect(screen.queryByText(/^No return point is available/)).toBeNull();
});

it('hands an item over with the PIN and the place, also when the answer is lost', async () => {
  const answers = answersFor([item('a', { can_request: false, return: returned() })], {
    'POST /consumer/item-returns/r1/hand-over': () => {
      const state = 'RECEIVED_AT_RETURN_POINT';
      answers[RETURNS] = { items: [item('a', { can_request: false, return: returned({ state }) })] };
      return noAnswer();
    },
  });
  const { calls } = await open(answers);
  fireEvent.changeText(screen.getByLabelText("Receiver's PIN"), '2468');
  await press('Item handed over');
  screen.getByText('Received at the PUDO');
  screen.getByText(/^Handed over\./);
  expect(calls('POST /consumer/item-returns/r1/hand-over')[0]?.body).toMatchObject({
    pin: '2468',
    capturedAt: expect.any(String),
  });
});

it('finds what was handed over by a try whose answer was lost together with the connection', async () => {
  const HAND_OVER = 'POST /consumer/item-returns/r1/hand-over';
  const answers = answersFor([item('a', { can_request: false, return: returned() })], { [HAND_OVER]: noAnswer });
  await open(answers);
  const enterPin = async () => {
    fireEvent.changeText(screen.getByLabelText("Receiver's PIN"), '2468');
    await press('Item handed over');
  };
  answers[RETURNS] = noAnswer;
  await enterPin();
  // What got no answer is read again once the phone is online.
  screen.getByText('Could not check returns.');

  const state = 'RECEIVED_AT_RETURN_POINT';
  answers[RETURNS] = { items: [item('a', { can_request: false, return: returned({ state }) })] };
  answers[HAND_OVER] = () => refusal(409, 'This return has moved on.');
  await enterPin();
  screen.getByText(/^Handed over\./);
  expect(screen.queryByText('Item handed over')).toBeNull();
});

it('names the size of what goes back, and its shop where another one has sent the same', async () => {
  const ids = ['a', 'b', 'c', 'd'];
  const { queries } = await open(answersFor(ids.map((id) => item(id))));
  const bought = (order_line_item_id: string, order_line_id: string, product_name: string, Size = '') => ({
    order_line_item_id,
    order_line_id,
    quantity: 1,
    product_name,
    variant_options: { Size },
  });
  const purchased_items = [
    bought('a', 'l1', 'Shoes', '40'),
    bought('b', 'l1', 'Shoes', '42'),
    bought('c', 'l1', 'Soap'),
    bought('d', 'l2', 'Soap'),
  ];
  const lines = ['Owino Traders', 'Kasozi Store'].map((business_name, index) => ({
    order_line_id: `l${index + 1}`,
    merchant: { business_name },
  }));
  act(() => void queries.setQueryData(['order-detail', 'o1'], { order: {}, lines, purchased_items }));
  await settle();
  for (const name of ['Shoes (40)', 'Shoes (42)', 'Soap from Owino Traders', 'Soap from Kasozi Store']) {
    screen.getByText(`${name} x1`);
    screen.getByRole('button', { name: `Request a Return: ${name}` });
  }
});

it.each([
  ['hand this return over', { state: 'RETURN_REQUESTED' }],
  ['tap "Send my refund"', { state: 'MERCHANT_APPROVED_PAYBACK', available_choices: ['REFUND'] }],
  ['collect what comes back to you', { state: 'AWAITING_SECOND_HANDOVER' }],
])('offers no return that would hide one whose customer must first %s', async (step, state) => {
  const current = { return: returned(state) };
  await open(answersFor([item('a', current), item('b', { ...current, can_request: false, quantity: 2 })]));
  expect(screen.getAllByText(`To return more of this item, ${step} first.`)).toHaveLength(2);
  expect(screen.queryByText('Request a Return')).toBeNull();
});

it('names the money that came back for some pieces while the others may go back', async () => {
  const paid = returned({
    state: 'REFUND_COMPLETED',
    quantity: 10,
    refund_payout_status: 'PAID',
    refund_amount: '330000',
  });
  await open(answersFor([item('a', { return: paid, quantity: 30 })]));
  screen.getByText('Returned: 10 items · UGX 330,000 refunded');
  screen.getByText('Request a Return');
});

it('offers another return beside one that is on its way, and in place of a cancelled one', async () => {
  const onItsWay = item('b', { return: returned({ return_case_id: 'r2', state: 'IN_RETURN_TRANSPORT' }) });
  const answers = answersFor([item('a', { return: returned() }), onItsWay]);
  await open(answers);
  screen.getByText('On its way to the merchant');
  screen.getByRole('button', { name: 'Request a Return: Thing b' });
  answers['POST /consumer/returns/r1/cancel'] = () => {
    answers[RETURNS] = { items: [item('a', { return: returned({ state: 'RETURN_CANCELLED' }) }), onItsWay] };
    return noAnswer();
  };
  await press('Cancel this return');
  expect(screen.queryByText('Cancelled')).toBeNull();
  screen.getByText('Return cancelled.');
  screen.getByRole('button', { name: 'Request a Return: Thing a' });
});

it.each([
  ['a return that nobody can request again', '2020-01-01T00:00:00Z', true, false],
  ['one of what a person has sold', '2020-01-01T00:00:00Z', true, true],
  ['a return that can be requested again', '2099-01-01T00:00:00Z', false, false],
])('says before %s is cancelled what that costs', async (_, return_deadline_at, isSaid, personal_sale) => {
  await open(answersFor([item('a', { can_request: false, return_deadline_at, return: returned({ personal_sale }) })]));
  screen.getByRole('button', { name: /^Cancel this return/ });
  expect(screen.queryAllByText(/if you cancel, you can't return it later/)).toHaveLength(Number(isSaid));
});

it.each([false, true])(
  'names no place where the server leaves out the return point (of a person: %s)',
  async (personal_sale) => {
    await open(answersFor([item('a', { can_request: false, return: returned({ destination: null, personal_sale }) })]));
    screen.getByText(personal_sale ? /^Take it to the return point by/ : /^Hand it over by/);
    expect(screen.queryByText(/undefined/)).toBeNull();
  },
);

it('keeps a collection PIN on screen, and says that equipment was accepted', async () => {
  const state = 'AWAITING_SECOND_HANDOVER';
  const answers = answersFor(
    [
      item('a', { can_request: false, return: returned({ state }) }),
      item('b', { can_request: false, can_accept_equipment: true }),
    ],
    { 'POST /consumer/returns/r1/collection-pin': { pin: '7711' } },
  );
  answers[`POST ${AT}/b/accept-equipment`] = () => {
    answers[RETURNS] = {
      items: [item('a', { can_request: false, return: returned({ state }) }), item('b', { can_request: false })],
    };
    return null;
  };
  const { calls } = await open(answers);
  await press('Get my collection PIN');
  screen.getByText('Collection PIN: 7711');
  await press('Confirm equipment acceptance');
  screen.getByText('Collection PIN: 7711');
  expect(calls(`POST ${AT}/b/accept-equipment`)[0]?.body).toEqual({ accepted: true });
  screen.getByText('Equipment accepted.');
});

it('tells an agent what the customer needs their help for', async () => {
  const answers = answersFor(
    [
      item('a', { can_request: false, return: returned() }),
      item('b', { can_request: false, return: returned({ return_case_id: 'r2', state: 'AWAITING_SECOND_HANDOVER' }) }),
    ],
    { 'POST /consumer/returns/r2/collection-pin': { pin: '7711' } },
  );
  await openPart(<OrderReturnsSection orderId="o1" />, answers, { assisted: true });
  screen.getByText(/^Go along, or have the customer call you/);
  await press('Get my collection PIN');
  screen.getByText(/^Write this PIN down for the customer/);
});

it('keeps the photo of a part until it was sent, and knows one that arrived without an answer', async () => {
  const part = (photos: number) =>
    item('a', { can_request: false, return: returned({ evidence: Array(photos).fill({ kind: 'PHOTO' }) }) });
  const answers = answersFor([part(0)], { 'POST /consumer/returns/r1/evidence': noAnswer });
  await open(answers, { partItemIds: ['a'] });
  await press('Choose photo');
  await press('Send photo');
  screen.getByText('Return already requested. Photo not confirmed. Try sending it again.');
  screen.getByLabelText('Selected return photo');
  answers[RETURNS] = { items: [part(1)] };
  await press('Send photo');
  screen.getByText('Photos for Marevo (1 sent)');
  expect(screen.queryByLabelText('Selected return photo')).toBeNull();
});

it.each([
  ['of a thing', [], ['Add a photo to this return'], 'Send this photo again'],
  ['of a part', ['a'], ['Choose another', 'Choose photo', 'Send photo'], 'Send photo'],
])('takes no second photo %s for the first, which arrived without an answer', async (_, partItemIds, taps, again) => {
  const evidence: { kind: string }[] = [];
  const read = () => ({ items: [item('a', { can_request: false, return: returned({ evidence }) })] });
  const answers = answersFor([], { [RETURNS]: read });
  await open(answers, { partItemIds });
  const add = async () => {
    for (const tap of taps) if (screen.queryByRole('button', { name: tap })) await press(tap);
  };
  answers['POST /consumer/returns/r1/evidence'] = () => {
    evidence.push({ kind: 'PHOTO' });
    answers[RETURNS] = () => refusal(503, 'Busy');
    return noAnswer();
  };
  phone.photo = { base64: 'AAAA', mimeType: 'image/jpeg' };
  await add();
  Object.assign(answers, { [RETURNS]: read, 'POST /consumer/returns/r1/evidence': noAnswer });
  phone.photo = { base64: 'BBBB', mimeType: 'image/jpeg' };
  await add();
  screen.getByRole('button', { name: again });
});

it('takes back what was bought from a person without a reason', async () => {
  const answers = answersFor([item('a', { reason_optional: true, estimated_refund_amount: '45000' })], {
    [`POST ${AT}/a/c2c-return`]: null,
  });
  const { calls } = await open(answers, { personalSale: true });
  await press('Request a Return');
  screen.getByText('Return it to the pickup point where you collected it.');
  await press('Request return');
  expect(calls(`POST ${AT}/a/c2c-return`).map(({ body }) => body)).toEqual([{ reason: '' }]);
  expect(screen.queryByText('Request return')).toBeNull();
});

it.each([
  ['a return that was refused', 'AWAITING_SECOND_HANDOVER', 0],
  ['a return that brings money', 'MERCHANT_APPROVED_PAYBACK', 1],
])('names the fee of the way back of %s: %s', async (_, state, count) => {
  const return_cost = { fee: '3000', responsibility: 'CUSTOMER', text: 'The fee is taken off your refund.' };
  await open(answersFor([item('a', { can_request: false, return: returned({ state, return_cost }) })]));
  await press(/^See return details/);
  expect(screen.queryAllByText('The fee is taken off your refund.')).toHaveLength(count);
});
