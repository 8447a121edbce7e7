import { answerCalls, noAnswer, press, refusal, settle } from '@marevo/ui/testing';
import { QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { setBaseUrl } from '../session/apiAddress';
import { setBearerToken } from '../session/bearerToken';
import { queryCache } from '../session/queryCache';
import { Directory } from './Directory';

const ROSE = { reference: 'r1', customer: { display_name: 'Rose' }, contact_phone: '+256701556201', address: '' };
const orderOf = (number: string) => ({ order_id: number, order_number: number, state: 'OUT_FOR_DELIVERY' });
const ORDERS = 'GET /agents/assistance/c1/orders';
const question = () => screen.queryByText(/^Ask whether these orders are theirs/);

async function open(customers: object[]) {
  setBaseUrl('https://api.test');
  setBearerToken('t1');
  queryCache.clear();
  const answers: Record<string, unknown> = {
    'GET /agents/customers': { customers },
    'POST /agents/customers': ROSE,
    'PUT /agents/assistance': { id: 'c1' },
    [ORDERS]: [orderOf('MRV-1')],
  };
  answerCalls(answers, /\/[0-9a-f-]{36}/);
  render(
    <QueryClientProvider client={queryCache}>
      <Directory visible askedAgain={0} onShop={jest.fn()} />
    </QueryClientProvider>,
  );
  await settle();
  return answers;
}

it('asks whose the orders are that the number of a new customer has already, also if they come late', async () => {
  const answers = await open([]);
  const orders = answers[ORDERS];
  answers[ORDERS] = noAnswer;
  await press('Add a customer');
  fireEvent.changeText(screen.getByLabelText('Customer name'), 'Rose');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0701556201');
  await press('Save customer');
  await settle();
  answers[ORDERS] = orders;
  await press(/^Try again/);
  await settle();
  expect(question()).toBeVisible();
});

it.each(['c2', 'c1'])('shows no orders of the old number under a corrected one, with the context %s', async (id) => {
  const answers = await open([ROSE]);
  await press(/^Rose/);
  await settle();
  screen.getByText('MRV-1');
  expect(question()).toBeNull();
  Object.assign(answers, {
    'PATCH /agents/customers/r1': { ...ROSE, contact_phone: '+256789111222' },
    'PUT /agents/assistance': { id },
    [`GET /agents/assistance/${id}/orders`]: () => new Promise(() => undefined),
  });
  await press('Edit details');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0789111222');
  await press('Save customer');
  await settle();
  screen.getByText('+256789111222');
  expect(screen.queryByText('MRV-1')).toBeNull();
});

it('shows no orders of a customer for whom another one opens, who has the corrected number already', async () => {
  const answers = await open([ROSE]);
  await press(/^Rose/);
  await settle();
  screen.getByText('MRV-1');
  await press('Edit details');
  const agnes = { ...ROSE, reference: 'r2', customer: { display_name: 'Agnes' }, contact_phone: '+256789111222' };
  Object.assign(answers, {
    'GET /agents/customers': { customers: [agnes] },
    'PATCH /agents/customers/r1': refusal(409, 'Agnes has this phone number in your list already.'),
    [ORDERS]: () => new Promise(() => undefined),
  });
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0789111222');
  await press('Save customer');
  await settle();
  await press('Open Agnes');
  await settle();
  screen.getByText('+256789111222');
  expect(screen.queryByText('MRV-1')).toBeNull();
});

it('opens a customer for whom the server has no number', async () => {
  await open([{ ...ROSE, contact_phone: null }]);
  await press(/^Rose/);
  await settle();
  await press('Edit details');
  expect(screen.getByLabelText('Phone number')).toHaveProp('value', '');
});

it('opens a customer anew who had no number, once the agent has added one', async () => {
  const answers = await open([{ ...ROSE, contact_phone: null }]);
  await press(/^Rose/);
  await settle();
  Object.assign(answers, {
    'PATCH /agents/customers/r1': ROSE,
    'PUT /agents/assistance': { id: 'c2' },
    'GET /agents/assistance/c2/orders': [orderOf('MRV-2')],
  });
  await press('Edit details');
  fireEvent.changeText(screen.getByLabelText('Phone number'), '0701556201');
  await press('Save customer');
  await settle();
  screen.getByText('MRV-2');
});
