import { act, fireEvent, screen } from '@testing-library/react-native';
import type { OrderRecord } from '../../records/orders/orderRecord';
import { openPart, press, refusal, settle } from '../../testing/openScreen';
import { orderView } from '../detail/orderView';
import { PinBlock } from './PinBlock';

const HELP = 'POST /consumer/orders/order%201/assisted-pin-help';

const block = (
  pin: string | null | undefined,
  {
    state = 'OUT_FOR_DELIVERY',
    fulfillment_type = 'DELIVERY',
    ...more
  }: Partial<OrderRecord & OrderRecord['order']> = {},
) => {
  const order = { order_id: 'order 1', state, created_at: '2026-03-02T09:05:00Z', fulfillment_type };
  const record = { order, lines: [], ...more };
  return <PinBlock view={orderView({ record, failed: false, online: true, pin, refresh: () => undefined })} />;
};

it.each([
  ['an agent, who passes it on to the customer', true],
  ['the customer', false],
])('shows the PIN that this device holds, to be read out and to be scanned, to %s', async (_, assisted) => {
  await openPart(block('0421'), {}, { assisted });
  screen.getByLabelText('Confirmation PIN 0 4 2 1');
  screen.getByLabelText('Pickup PIN QR code');
  expect(screen.queryAllByText(/^Write this PIN down for the customer/)).toHaveLength(Number(assisted));
});

it.each([
  ['a closed order', '0421', 'COMPLETE'],
  ['a closed order without a PIN', null, 'CANCELLED'],
  ['an order that the shop declined', null, 'MERCHANT_REJECTED'],
  ['a PIN that is still being read', undefined, 'PREPARING'],
])('shows nothing for %s', async (_, pin, state) => {
  await openPart(block(pin, { state }), {});
  expect(screen.queryByText(/PIN/)).toBeNull();
});

const SARAH = { recipient: { name: 'Sarah Auma', phone: '0772610845' } };
const PART = { purchased_items: [{ order_line_item_id: 'i', order_line_id: 'l', quantity: 1, motors_purchase: {} }] };

const delivery = (id: string, line_state = 'PREPARING') => ({
  ...{ order_line_id: id, merchant_id: id, line_state, line_subtotal: '10000' },
  ...{ fulfillment_group_id: id, fulfillmentGroup: { type: 'DELIVERY' } },
});
const TWO_LORRIES = { lines: [delivery('bricks'), delivery('cement')] };
const ONE_CANCELLED = { lines: [delivery('bricks'), delivery('cement', 'CUSTOMER_CANCELLED')] };
const AND_AIRTIME = { lines: [delivery('bricks'), { ...delivery('airtime'), fulfillmentGroup: null }] };

// A parcel comes to its pickup point hours before its customer: the rider who brings it there must not get the PIN.
it.each<[boolean, Parameters<typeof block>[1], string]>([
  [false, {}, 'Your confirmation PIN — share it with your delivery partner (or the merchant, for pickup) only once'],
  [false, { fulfillment_type: 'PICKUP' }, 'Your confirmation PIN — give it only to the staff who hand you your order,'],
  [false, TWO_LORRIES, 'give it to each person who hands you a part of your order, only when you receive that part:'],
  [false, ONE_CANCELLED, 'only once your order arrives:'],
  [false, AND_AIRTIME, 'only once your order arrives:'],
  [false, { ...SARAH, ...TWO_LORRIES }, 'Sarah Auma, who gives it to each person who hands over a part of the order:'],
  [false, PART, 'Check that you received the right part'],
  [false, SARAH, 'Share this PIN only with Sarah Auma, who gives it when the order is there:'],
  [true, SARAH, 'The customer gives this PIN only to Sarah Auma, who gives it when the order is there:'],
  [
    false,
    { ...SARAH, fulfillment_type: 'PICKUP' },
    'Sarah Auma, who gives it only to the staff who hand over the order:',
  ],
  [
    false,
    { ...SARAH, ...PART },
    'Share this PIN only with Sarah Auma, who gives it after checking that it is the right',
  ],
])('says to whom the PIN is given; to an agent: %j, %j', async (assisted, order, text) => {
  await openPart(block('0421', order), {}, { assisted });
  screen.getByText(text, { exact: false });
});

const CODE = { id: 'a1', kind: 'DIGITAL', state: 'READY', can_open: true };
const line = (id: string, fulfillmentGroup: object | null) => ({
  ...{ order_line_id: id, merchant_id: 'm', line_state: 'NEW', line_subtotal: '10000', fulfillmentGroup },
});
const thing = (id: string) => ({ order_line_item_id: id, order_line_id: id, quantity: 1 });
const REPAIR = { lines: [line('a', null)], purchased_items: [thing('a')] };
const SUGAR_AND_AIRTIME = {
  lines: [line('a', null), line('s', { type: 'DELIVERY' })],
  purchased_items: ['a', 's'].map(thing),
};

it('says that the PIN is not the code that was bought with the goods', async () => {
  const { queries } = await openPart(block('0421', SUGAR_AND_AIRTIME), {});
  act(() => void queries.setQueryData(['order-non-physical', 'order 1'], { paid: true, items: [CODE] }));
  await settle();
  const shown = screen.queryAllByText(/\w \w+ \w/).map(({ props }) => props.children);
  const texts = [/^Write this PIN/, /^This is not the code/, /^Your confirm/];
  expect(shown).toEqual(texts.map((text) => expect.stringMatching(text)));
});

it.each([
  [{}, 'Your confirmation PIN — give it only to the shop, when the work is done:'],
  [SARAH, 'Share this PIN only with Sarah Auma, who gives it only to the shop, when the work is done:'],
])('keeps the PIN of a repair until the work is done: %j', async (recipient, text) => {
  const { queries } = await openPart(block('0421', { ...REPAIR, ...recipient }), {}, { assisted: false });
  const repair = { ...CODE, kind: 'SERVICE', can_open: false };
  act(() => void queries.setQueryData(['order-non-physical', 'order 1'], { paid: true, items: [repair] }));
  await settle();
  screen.getByText(text);
});

it('lets the agent ask for help once where the PIN is elsewhere, and again after a failure', async () => {
  const answers: Record<string, unknown> = { [HELP]: () => refusal(503, 'Busy') };
  const { calls } = await openPart(block(null), answers);
  const ask = screen.getByRole('button', { name: 'Get help with PIN' });
  fireEvent.press(ask);
  fireEvent.press(ask);
  await settle();
  expect(calls(HELP)).toHaveLength(1);
  screen.getByText('Could not request help. Try again.');
  answers[HELP] = {};
  await press('Get help with PIN');
  screen.getByText(/^Help requested\./);
  expect(screen.queryByText('Could not request help. Try again.')).toBeNull();
  expect(calls(HELP)[1]?.body).toEqual({});
});
