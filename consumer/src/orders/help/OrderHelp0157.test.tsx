import { act, fireEvent, screen } from '@testing-library/react-native';
import { type Answers, noAnswer, openPart, press, refusal, settle } from '../../testing/openScreen';
import { OrderHelp0157 } from './OrderHelp0157';
import { SecureLocations0157 } from './SecureLocations0157';

const OFFERS = 'GET /consumer/orders/o1/alternative-offers';
const DECIDE = 'POST /consumer/alternative-offers/a1';
const REQUESTS = 'GET /consumer/delivery-assistance';
const ASK = 'POST /consumer/orders/o1/delivery-assistance';
const PLACES = 'GET /consumer/secure-locations';

const open = (answers: Answers, props: object = {}) =>
  openPart(<OrderHelp0157 orderId="o1" deliveries={[]} {...props} />, answers);
const delivery = (id: string) => `GET /consumer/deliveries/${id}/secure-location`;
const offer = { offer_id: 'a1', merchant: 'Owino Traders', price: '88000.50', from_your_city: true };
const request = {
  request_id: 'r1',
  type: 'LOST_KEY',
  status: 'IN_PROGRESS',
  handled_by: 'Marevo',
  created_at: '2026-07-01T09:00:00Z',
};
const button = (name: string) => screen.getByRole('button', { name });

it('takes one decision on an offer, and says what comes next until it has left the cart', async () => {
  const answers: Answers = {
    [OFFERS]: { offers: [offer] },
    [DECIDE]: () => {
      answers[OFFERS] = { offers: [] };
      return { next_step: { text: 'Open your cart.' } };
    },
  };
  const { calls, queries } = await open(answers);
  expect(screen.getByText('Owino Traders · UGX 88,000.5 · in your city')).toBeVisible();
  const accept = button('Accept');
  fireEvent.press(accept);
  fireEvent.press(accept);
  await press('No thanks');
  expect(calls(DECIDE).map(({ body }) => body)).toEqual([{ decision: 'ACCEPT' }]);
  expect(screen.queryByText('Another merchant can supply this')).toBeNull();
  const iron = { merchant_product_id: 'iron', productName: 'Steam iron', price_at_add: '88000.5', quantity: 2 };
  const other = { ...iron, merchant_product_id: 'fan', productName: 'Fan', price_at_add: '7000' };
  for (const items of [[other], [other, iron]]) {
    queries.setQueryData(['cart'], { items });
    await settle();
    expect(screen.getByText('Open your cart.')).toBeVisible();
  }
  screen.getByText('2 × Steam iron');
  queries.setQueryData(['cart'], { items: [] });
  await settle();
  expect(screen.queryByText('Open your cart.')).toBeNull();
});

it('promises money back for the part of another shop only where the order is paid', async () => {
  const { queries } = await open({ [OFFERS]: { offers: [offer] } });
  for (const state of ['PENDING', 'PAID']) {
    act(() => void queries.setQueryData(['order-detail', 'o1'], { order: {}, lines: [], payment: { state } }));
    await settle();
    expect(screen.queryAllByText(/you get back what you paid for it/)).toHaveLength(state === 'PAID' ? 1 : 0);
  }
});

it('calls no offer accepted that has ended before', async () => {
  const answers: Answers = { [OFFERS]: { offers: [offer] }, 'GET /consumer/cart': { items: [] } };
  answers[DECIDE] = () => {
    answers[OFFERS] = { offers: [] };
    return refusal(503, 'Busy');
  };
  await open(answers);
  await press('Accept');
  expect(screen.getByText('This offer has ended. Check your cart before you go on.')).toBeVisible();
});

it('finds a request for help whose answer was lost, and keeps the text of one that was refused', async () => {
  const answers: Answers = { [REQUESTS]: { requests: [request] }, [ASK]: refusal(409, 'Too many requests.') };
  const { calls } = await open(answers);
  expect(screen.getByText('LOST_KEY')).toBeVisible();
  expect(screen.getByText('in progress')).toBeVisible();
  await press('Ask for help with this delivery');
  const field = screen.getByLabelText('What do you need help with?');
  fireEvent.changeText(field, '  ');
  expect(button('Send request')).toBeDisabled();
  fireEvent.changeText(field, ' The gate is blue ');
  await press('It is late');
  await press('Send request');
  expect(calls(ASK)[0]?.body).toEqual({ type: 'DELIVERY_DELAY', description: ' The gate is blue ' });
  expect(screen.getByRole('alert')).toHaveTextContent('Too many requests.');
  expect(field.props.value).toBe(' The gate is blue ');

  answers[ASK] = () => {
    answers[REQUESTS] = { requests: [request, { ...request, request_id: 'r2', type: 'DELIVERY_DELAY' }] };
    return noAnswer();
  };
  await press('Send request');
  expect(calls(ASK)).toHaveLength(2);
  expect(screen.queryByLabelText('What do you need help with?')).toBeNull();
  expect(screen.getByText('It is late')).toBeVisible();

  // The kind stays for the next time.
  answers[ASK] = {};
  await press('Ask for help with this delivery');
  fireEvent.changeText(screen.getByLabelText('What do you need help with?'), 'It is still not here');
  await press('Send request');
  expect(calls(ASK)[2]?.body).toEqual({ type: 'DELIVERY_DELAY', description: 'It is still not here' });
});

it('takes no second request for the first, which arrived without an answer', async () => {
  const answers: Answers = { [REQUESTS]: { requests: [] } };
  await open(answers);
  const ask = async (words: string) => {
    await press('Ask for help with this delivery');
    fireEvent.changeText(screen.getByLabelText('What do you need help with?'), words);
    await press('Send request');
  };
  answers[ASK] = () => {
    answers[REQUESTS] = () => refusal(503, 'Busy');
    return noAnswer();
  };
  await ask('The gate is blue');
  await press('Close');
  const first = { ...request, type: 'DELIVERY_COORDINATION', message: 'The gate is blue' };
  Object.assign(answers, { [REQUESTS]: { requests: [first] }, [ASK]: noAnswer });
  await ask('Call my sister');
  screen.getByDisplayValue('Call my sister');
});

it('shows the requests that could not be read before it sends another', async () => {
  const answers: Answers = { [REQUESTS]: () => refusal(503, 'Busy'), [ASK]: {} };
  const { calls } = await open(answers);
  await press('Ask for help with this delivery');
  fireEvent.changeText(screen.getByLabelText('What do you need help with?'), 'The gate is blue');
  answers[REQUESTS] = { requests: [request] };
  await press('Send request');
  expect(screen.getByText('LOST_KEY')).toBeVisible();
  expect(screen.getByRole('alert')).toHaveTextContent(/^What was sent before is now shown above/);
  expect(calls(ASK)).toEqual([]);
  await press('Send request');
  expect(calls(ASK)[0]?.body).toEqual({ type: 'DELIVERY_COORDINATION', description: 'The gate is blue' });
});

it('shows food orders only the help that was asked for, and reads no offers for them', async () => {
  const { calls } = await open({ [REQUESTS]: { requests: [] } }, { foodOrder: true });
  expect(calls(OFFERS)).toEqual([]);
  expect(screen.queryByText('Get help with delivery')).toBeNull();
});

it('leaves each parcel at a place of its own, once the place is approved', async () => {
  const place = { location_id: 'p1', name: 'Reception', type: 'RECEPTION', status: 'PENDING_APPROVAL' };
  const choose = 'POST /consumer/deliveries/d1/secure-location';
  const answers: Answers = {
    [delivery('d1')]: { eligible: true },
    [delivery('d2')]: { eligible: false, message: 'It is too large.' },
    [PLACES]: { locations: [place] },
    [choose]: { secure_location: 'Reception, Plot 4' },
  };
  const deliveries = [
    { id: 'd1', label: 'Kasozi' },
    { id: 'd2', label: 'Owino' },
    { id: 'd3', label: 'Unread' },
  ];
  const { queries, calls } = await open(answers, { deliveries });
  expect(screen.queryByText('Leave parcel safely · Kasozi')).toBeNull();
  expect(screen.getByText('It is too large.')).toBeVisible();
  expect(screen.queryByText('Leave parcel safely · Unread')).toBeNull();
  answers[PLACES] = { locations: [{ ...place, status: 'ACTIVE' }] };
  await queries.invalidateQueries({ queryKey: ['secure-locs'] });
  await settle();
  await press('Leave at Reception');
  expect(calls(choose)[0]?.body).toEqual({ locationId: 'p1' });
  expect(screen.getByText('Leave parcel at: Reception, Plot 4')).toBeVisible();
  answers[choose] = null;
  await press('Leave at Reception');
  expect(screen.getByText('Leave parcel at: Reception')).toBeVisible();
});

it('keeps the list of safe places: adds one, and removes one at a time', async () => {
  const place = (location_id: string, status: string) => ({ location_id, name: location_id, type: 'DESK', status });
  const { calls } = await openPart(<SecureLocations0157 />, {
    [PLACES]: {
      locations: [place('Gate', 'PENDING_APPROVAL'), place('Shop', 'ACTIVE')],
      types: [{ type: 'DESK', label: 'Security desk' }],
    },
    'DELETE /consumer/secure-locations/Gate': refusal(409, 'A parcel is on its way there.'),
    'PUT /consumer/secure-locations': {},
  });
  expect(screen.getByText('Gate · Security desk')).toBeVisible();
  expect(screen.getAllByText('waiting for approval')).toHaveLength(1);
  const remove = button('Remove Gate');
  fireEvent.press(remove);
  fireEvent.press(remove);
  await press('Remove Shop');
  expect(calls('DELETE /consumer/secure-locations/Gate')).toHaveLength(1);
  expect(screen.getByRole('alert')).toHaveTextContent('A parcel is on its way there.');
  await press('Security desk');
  fireEvent.changeText(screen.getByLabelText('Where is this place?'), 'Plot 4');
  await press('Save place');
  expect(calls('PUT /consumer/secure-locations')[0]?.body).toMatchObject({ type: 'DESK', addressReference: 'Plot 4' });
  expect(screen.getByLabelText('Where is this place?').props.value).toBe('');
});
