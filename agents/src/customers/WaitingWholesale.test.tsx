import { type Answers, answerCalls, press, refusal, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { Directory } from './Directory';

const ROSE = { reference: 'r1', customer: { display_name: 'Rose' }, contact_phone: '+256701556201', address: '' };
const WHOLESALE = 'GET /agents/wholesale-discovery/purchase-orders';
const order = (lifecycle: string, payment_pending = false) => ({
  purchase_order_id: `po ${lifecycle}`,
  lifecycle,
  payment_pending,
});

it("tells on the customer's page of wholesale orders to pay or collect, and reads them anew after a shop", async () => {
  setBaseUrl('https://api.test');
  setBearerToken('t1');
  const answers: Answers = {
    'GET /agents/customers': { customers: [ROSE] },
    'PUT /agents/assistance': { id: 'c1' },
    'GET /agents/assistance/c1/orders': [],
    [WHOLESALE]: {
      purchase_orders: [
        order('AWAITING_PAYMENT'),
        order('AWAITING_PAYMENT', true),
        order('AT_PUDO'),
        order('DISPATCHED'),
      ],
    },
  };
  const { calls } = answerCalls(answers, /\/[0-9a-f-]{36}/);
  const onShop = jest.fn();
  const directory = (visible = true) => (
    <QueryClientProvider client={queryCache}>
      <Directory visible={visible} askedAgain={0} onShop={onShop} />
    </QueryClientProvider>
  );
  render(directory());
  await settle();
  await press(/^Rose/);
  await settle();
  screen.getByText('2 wholesale orders to pay or collect');

  await press('Open order');
  expect(onShop.mock.lastCall[0]).toMatchObject({ mode: 'wholesale', orderId: 'po AWAITING_PAYMENT' });
  screen.rerender(directory(false));
  answers[WHOLESALE] = () => refusal(503, 'Busy');
  screen.rerender(directory());
  await settle();
  // The context of the shop is about to end, and would be refused.
  expect(calls(WHOLESALE)).toHaveLength(1);
  Object.assign(answers, {
    'PUT /agents/assistance': { id: 'c2' },
    'GET /agents/assistance/c2/orders': [],
  });
  delete answers['GET /agents/assistance/c1/orders'];
  await act(() => queryCache.invalidateQueries({ queryKey: ['agent-customer-history'] }));
  await settle();
  // The server is busy: these orders may still wait.
  expect(calls(WHOLESALE)).toHaveLength(2);
  screen.getByText('2 wholesale orders to pay or collect');
  answers[WHOLESALE] = { purchase_orders: [order('AT_PUDO')] };
  await act(() => queryCache.invalidateQueries({ queryKey: ['agent-customer-wholesale'] }));
  await settle();
  screen.getByText('1 wholesale order to pay or collect');

  await press('Buy wholesale');
  answers[WHOLESALE] = { purchase_orders: [] };
  // The shop was left offline: nobody has ended its context.
  act(() => onShop.mock.lastCall[0].onNotEnded());
  await settle();
  expect(screen.queryByText(/to pay or collect$/)).toBeNull();
});
