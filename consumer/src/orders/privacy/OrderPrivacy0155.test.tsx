import { act, screen } from '@testing-library/react-native';
import { ORDER, record } from '../../testing/openOrder';
import { type Answers, openPart, openScreen, press, settle } from '../../testing/openScreen';
import { OrderPrivacy0155 } from './OrderPrivacy0155';

const open = (answers: Answers) => openPart(<OrderPrivacy0155 orderId="o1" />, answers);
const PARTNER = 'GET /consumer/orders/o1/delivery-partner';
const CANCELLED = 'GET /consumer/orders/o1/merchant-cancellations';

const delivery = (delivery_id: string, current_partner: object | null, available = true) => ({
  delivery_id,
  current_partner,
  contact: { available },
});

it('names who delivers now, and offers a call only with a number', async () => {
  const musa = { display_name: 'Musa', vehicle_type: 'Motorcycle', phone_number: '0752 104 417' };
  const prossy = { display_name: 'Prossy', vehicle_type: 'Car', vehicle_identifier: 'UBB 1' };
  const { queries } = await open({
    [PARTNER]: { deliveries: [delivery('a', musa), delivery('b', prossy, false), delivery('c', null)] },
  });
  expect(screen.getByText('Musa · Motorcycle')).toBeVisible();
  expect(screen.getByText('Prossy · Car · UBB 1')).toBeVisible();
  expect(screen.getAllByText(/^Call/)).toEqual([screen.getByText('Call 0752 104 417')]);
  expect(screen.getAllByText('Contact has ended for this delivery.')).toHaveLength(1);

  const lineOf = (id: string, business_name: string) => ({ fulfillment_group_id: id, merchant: { business_name } });
  const lines = [lineOf('a', 'Kasozi'), lineOf('b', 'Owino')];
  act(() => void queries.setQueryData(['order-detail', 'o1'], { order: {}, lines }));
  await settle();
  screen.getByText('Brings your goods from Kasozi.');
});

it('tells what a shop cancelled, with other shops only where there are any', async () => {
  const cancelled = (id: string, alternatives: object[]) => ({
    merchant_cancellation_id: id,
    reason: `Out of stock ${id}`,
    effective_at: '2026-07-01T09:00:00Z',
    refunds: [{ amount: '4500.50', status: 'PAID' }],
    refund_note: 'To your account.',
    alternatives,
  });
  const other = { merchant_name: 'Owino', price: '4800' };
  await open({ [CANCELLED]: { cancellations: [cancelled('1', []), cancelled('2', [other])], note: 'May change.' } });
  expect(screen.getAllByText('Refund UGX 4,500.5:')).toHaveLength(2);
  expect(screen.getByText('Owino · UGX 4,800')).toBeVisible();
  expect(screen.getAllByText('Other stores selling it')).toHaveLength(1);
  expect(screen.getAllByText('May change.')).toHaveLength(1);
});

it.each([
  ['leads to the other stores that sell what was cancelled', {}, 1, {}],
  ['leads to a medicine as such', { health_purchase: {} }, 1, { presentation: 'HEALTH' }],
  ['leads to no meal, which has no page', { prepared_food: {} }, 1, undefined],
  ['does not guess which of several cancellations is about what', {}, 2, undefined],
])('%s', async (_, more, count, params) => {
  const item = { order_line_item_id: 'i1', order_line_id: 'l1', quantity: 1, product_name: 'Steam iron', ...more };
  const [line] = record().lines;
  const cancellations = Array.from({ length: count }, (_one, index) => ({
    merchant_cancellation_id: `c${index}`,
    reason: 'Out of stock',
    effective_at: '2026-03-02T10:00:00Z',
    alternatives: [{ merchant_name: 'Owino', price: '52000' }],
  }));
  const { container } = await openScreen(
    'OrderDetail',
    { orderId: 'order-00104231' },
    {
      [ORDER]: record({
        lines: line && [{ ...line, line_state: 'ITEM_UNAVAILABLE' }],
        purchased_items: [{ ...item, product_id: 'iron', merchant_product_id: 'iron--owino' }],
      }),
      [`${ORDER}/merchant-cancellations`]: { cancellations },
    },
  );
  expect(screen.getAllByText('Other stores selling it')).toHaveLength(count);
  expect(screen.queryAllByText('See Steam iron')).toHaveLength(params ? 1 : 0);
  if (!params) return;
  await press('See Steam iron');
  const shown = { productId: 'iron', cancelledId: 'iron--owino', ...params };
  expect(container.getCurrentRoute()).toMatchObject({ name: 'ProductDetail', params: shown });
});

it.each([
  ['this order', ['ITEM_UNAVAILABLE']],
  ['part of this order', ['PARTIALLY_FULFILLED']],
  ['part of this order', ['ITEM_UNAVAILABLE', 'PREPARING']],
  // Its customer did not want the rest.
  ['part of this order', ['CUSTOMER_CANCELLED']],
])('says that the merchant cancelled %s, whose parts are %j', async (what, states) => {
  const cancellation = { merchant_cancellation_id: '1', reason: 'Sold out', effective_at: '2026-07-01T09:00:00Z' };
  const { queries } = await open({ [CANCELLED]: { cancellations: [cancellation] } });
  const lines = states.map((line_state) => ({ line_state }));
  act(() => void queries.setQueryData(['order-detail', 'o1'], { order: {}, lines }));
  await settle();
  screen.getByText(`The merchant cancelled ${what}`);
});

it('shows nothing while nobody delivers and nothing is cancelled', async () => {
  await open({ [PARTNER]: { deliveries: [delivery('a', null)], note: 'A note.' }, [CANCELLED]: { cancellations: [] } });
  expect(screen.queryByText('A note.')).toBeNull();
});
