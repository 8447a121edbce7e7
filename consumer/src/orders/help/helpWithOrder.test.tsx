import { act, fireEvent, screen } from '@testing-library/react-native';
import { ORDER, record } from '../../testing/openOrder';
import { openScreen, press, refusal, settle } from '../../testing/openScreen';

it('shows whoever comes back why help was refused after they had left', async () => {
  let answer = (_: unknown) => undefined as unknown;
  const { container } = await openScreen(
    'OrderDetail',
    { orderId: 'order-00104231' },
    {
      [ORDER]: record(),
      'GET /consumer/delivery-assistance': { requests: [] },
      'POST /consumer/orders/order-00104231/delivery-assistance': () => new Promise((resolve) => (answer = resolve)),
    },
  );
  await press('More order details');
  await press('Ask for help with this delivery');
  fireEvent.changeText(screen.getByLabelText('What do you need help with?'), 'The gate is blue');
  await press('Send request');
  act(() => container.goBack());
  await act(async () => void answer(refusal(400, 'Call the shop.')));
  await settle();
  act(() => container.navigate('OrderDetail', { orderId: 'order-00104231' }));
  await settle();
  screen.getByText('Call the shop.');
  screen.getByDisplayValue('The gate is blue');
});

it('leads from its top to a report that waits for a photo, and says of a new one only where it was opened', async () => {
  const report = (dispute_id: string) => ({
    dispute_id,
    case_number: dispute_id,
    type_label: 'Defective',
    stage: 'Marevo needs a photo.',
    evidence_needed: true,
  });
  const answers: Record<string, unknown> = {
    [ORDER]: record(),
    'GET /consumer/disputes': { disputes: [report('d1')] },
  };
  const { container, queries } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  screen.getByText('Waiting on: you');
  await press('Add a photo: Defective');
  screen.getByText('Case d1 · Defective');
  expect(container.getCurrentRoute()?.params).toMatchObject({ toDetail: { id: 'd1' } });
  answers['GET /consumer/disputes'] = { disputes: [report('d2'), report('d1')] };
  await act(() => queries.refetchQueries());
  await settle();
  screen.getByText('Case d2 · Defective');
  screen.getByRole('button', { name: 'Add a photo: Defective' });
});

it('leads whoever reports wrong goods, or what fits no other reason, to their return', async () => {
  const item = { order_line_item_id: 'i1', product_name: 'Rice', quantity: 2, can_request: true };
  const answers = { [ORDER]: record(), [`${ORDER}/returns`]: { items: [item] } };
  const { container } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  await press('Get help with this order');
  await press('Some items are missing');
  expect(screen.queryByRole('button', { name: 'Go to returns' })).toBeNull();
  await press('Other problem');
  screen.getByRole('button', { name: 'Go to returns' });
  await press('I received the wrong items');
  await press('Go to returns');
  expect(container.getCurrentRoute()?.params).toMatchObject({ toReturn: { itemId: 'i1' } });
});

it('takes a second message to the support once another page was opened', async () => {
  const answers = { [ORDER]: record(), 'POST /consumer/support/cases': { case_id: 'c1' } };
  const { container } = await openScreen('OrderDetail', { orderId: 'order-00104231' }, answers);
  await press('Get help with this order');
  await press('My items are damaged');
  await press('Send to Marevo Support');
  screen.getByText('Sent. A person from support will look at this.');
  act(() => container.navigate('Cart'));
  await settle();
  act(() => container.goBack());
  await settle();
  screen.getByRole('button', { name: 'Get help with this order' });
});
