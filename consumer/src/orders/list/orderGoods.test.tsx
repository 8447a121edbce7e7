import { isFailingRead, setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, openScreen, refusal, settle } from '../../testing/openScreen';

const bought = (order_id: string, ...purchased_items: object[]) => ({ order: { order_id }, purchased_items });
const sugar = { product_name: 'Sugar 1 kg', quantity: 2 };
const tablets = { product_name: 'Malaria tablets', quantity: 1, health_purchase: { facts: [] } };

const row = (order_id: string) => ({ order_id, state: 'PREPARING', created_at: '2026-03-01T09:05:00Z' });
const open = (orders: string[], answers: Answers) =>
  openScreen('Orders', undefined, { 'GET /consumer/orders': orders.map(row), ...answers });

it('says in its row what was bought, but names no medicine to people beside the phone', async () => {
  const { container, calls } = await open(['a', 'b'], {
    'GET /consumer/orders/a': bought('a', sugar),
    'GET /consumer/orders/b': bought('b', tablets, sugar),
  });
  await screen.findByLabelText(/^Order a, .+, placed .+, 2 × Sugar 1 kg$/);
  await screen.findByLabelText(/^Order b, .+, placed .+, 2 × Sugar 1 kg, Health products$/);

  await act(async () => container.navigate('Cart'));
  await act(async () => container.goBack());
  await settle();
  expect(calls('GET /consumer/orders/a')).toHaveLength(1);
});

it('tells which goods a shop has cancelled meanwhile', async () => {
  const items = [
    { ...sugar, order_line_id: 'a' },
    { product_name: 'Steam iron', quantity: 1, order_line_id: 'b' },
  ];
  const lineOf = (order_line_id: string, line_state = 'PREPARING') => ({ order_line_id, line_state });
  const answers = { 'GET /consumer/orders/a': { ...bought('a', ...items), lines: [lineOf('a'), lineOf('b')] } };
  const { container } = await open(['a'], answers);
  await screen.findByLabelText(/, 2 × Sugar 1 kg, 1 × Steam iron$/);

  await act(async () => container.navigate('Cart'));
  answers['GET /consumer/orders/a'].lines = [lineOf('a'), lineOf('b', 'ITEM_UNAVAILABLE')];
  const later = Date.now() + 600_000;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  await act(async () => container.goBack());
  await screen.findByLabelText(/, 2 × Sugar 1 kg, 1 × Steam iron \(cancelled\)$/);
});

it('reads one order at a time, none offline, and one that failed again once the phone is back online', async () => {
  const waiting: ((answer: unknown) => void)[] = [];
  const late = () => new Promise((answer) => waiting.push(answer));
  const { queries } = await open(['a', 'b'], { 'GET /consumer/orders/a': late, 'GET /consumer/orders/b': late });
  await settle();
  expect(waiting).toHaveLength(1);
  await act(async () => waiting[0]?.(refusal(503, 'Not now.')));
  await settle();
  await act(async () => waiting[1]?.(bought('b', sugar)));
  await screen.findByText('2 × Sugar 1 kg');
  expect(queries.getQueryCache().findAll({ queryKey: ['order-goods'], predicate: isFailingRead })).toEqual([]);

  await act(async () => setOnline(false));
  await settle();
  expect(waiting).toHaveLength(2);
  await act(async () => setOnline(true));
  await settle();
  expect(waiting).toHaveLength(3);
  await act(async () => waiting[2]?.(bought('a', { product_name: 'Steam iron', quantity: 1 })));
  await screen.findByText('1 × Steam iron');
});

it.each<[string, (shop: Awaited<ReturnType<typeof open>>, answers: Answers) => unknown]>([
  ['is gone from the list', () => fireEvent.changeText(screen.getByLabelText('Find an order by number'), 'a')],
  ['lies below another page', ({ container }) => container.navigate('Cart')],
  ['belongs to the last customer', (_, answers) => openScreen('Home', undefined, answers)],
])('reads nothing for a row that, once its turn comes, %s', async (_, leave) => {
  let answer = (_: unknown) => {};
  const readSecond = jest.fn();
  const answers = {
    'GET /consumer/orders/a': () => new Promise((done) => (answer = done)),
    'GET /consumer/orders/b': readSecond,
  };
  const shop = await open(['a', 'b'], answers);
  await leave(shop, answers);
  await settle();
  await act(async () => answer(bought('a', sugar)));
  await settle();
  expect(readSecond).not.toHaveBeenCalled();
});
