import { answers as phone } from '@marevo/device/testing';
import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { AT, answersFor, item, openReturns, RETURNS, returned } from '../../../testing/openReturns';
import { noAnswer, openPart, press, refusal, settle } from '../../../testing/openScreen';
import { OrderReturnsSection } from '../OrderReturnsSection';

afterEach(() => act(() => setOnline(true)));

it('hands an item over with the PIN and the place, also when the answer is lost', async () => {
  const answers = answersFor([item('a', { can_request: false, return: returned() })], {
    'POST /consumer/item-returns/r1/hand-over': () => {
      const state = 'RECEIVED_AT_RETURN_POINT';
      answers[RETURNS] = { items: [item('a', { can_request: false, return: returned({ state }) })] };
      return noAnswer();
    },
  });
  const { calls } = await openReturns(answers);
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
  await openReturns(answers);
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
  const { queries } = await openReturns(answersFor(ids.map((id) => item(id))));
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
  await openReturns(answersFor([item('a', current), item('b', { ...current, can_request: false, quantity: 2 })]));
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
  await openReturns(answersFor([item('a', { return: paid, quantity: 30 })]));
  screen.getByText('Returned: 10 items · UGX 330,000 refunded');
  screen.getByText('Request a Return');
});

it('offers another return beside one that is on its way, and in place of a cancelled one', async () => {
  const onItsWay = item('b', { return: returned({ return_case_id: 'r2', state: 'IN_RETURN_TRANSPORT' }) });
  const answers = answersFor([item('a', { return: returned() }), onItsWay]);
  await openReturns(answers);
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
  await openReturns(
    answersFor([item('a', { can_request: false, return_deadline_at, return: returned({ personal_sale }) })]),
  );
  screen.getByRole('button', { name: /^Cancel this return/ });
  expect(
    screen.queryAllByText(/if you cancel, you can't return it later, and give up a refund of UGX 45,000\./),
  ).toHaveLength(Number(isSaid));
});

it.each([false, true])(
  'names no place where the server leaves out the return point (of a person: %s)',
  async (personal_sale) => {
    await openReturns(
      answersFor([item('a', { can_request: false, return: returned({ destination: null, personal_sale }) })]),
    );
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
  const { calls } = await openReturns(answers);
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
  screen.getByText(/^Write down the place and the time for the customer\. Go along, or have the customer call you/);
  await press('Get my collection PIN');
  screen.getByText(/^Write this PIN down for the customer/);
});

it('keeps the photo of a part until it was sent, and knows one that arrived without an answer', async () => {
  const part = (photos: number) =>
    item('a', { can_request: false, return: returned({ evidence: Array(photos).fill({ kind: 'PHOTO' }) }) });
  const answers = answersFor([part(0)], { 'POST /consumer/returns/r1/evidence': noAnswer });
  await openReturns(answers, { partItemIds: ['a'] });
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
  await openReturns(answers, { partItemIds });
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
  const { calls } = await openReturns(answers, { personalSale: true });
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
  await openReturns(answersFor([item('a', { can_request: false, return: returned({ state, return_cost }) })]));
  await press(/^See return details/);
  expect(screen.queryAllByText('The fee is taken off your refund.')).toHaveLength(count);
});

it('asks for a refund once, though the return shows it a moment later', async () => {
  const choice = 'POST /consumer/returns/r1/payout-choice';
  const approved = returned({ state: 'MERCHANT_APPROVED_PAYBACK', available_choices: ['REFUND'] });
  const answers = answersFor([item('a', { return: approved })], { [choice]: {} });
  const { calls } = await openReturns(answers);
  await press('Send my refund');
  expect(screen.getByRole('button', { name: /^Send my refund/ })).toBeDisabled();
  const sent = returned({ state: 'REFUND_PENDING', refund_payout_status: 'PENDING' });
  answers[RETURNS] = { items: [item('a', { return: sent })] };
  await screen.findByText('Refund amount: UGX 45,000');
  expect(screen.queryByText('Send my refund')).toBeNull();
  expect(calls(choice)).toHaveLength(1);
});
