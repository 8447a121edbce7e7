import { act, screen } from '@testing-library/react-native';
import { refreshLocationDiscovery } from '../../search/towns/refreshLocationDiscovery';
import { press, refusal, type SentCall, settle } from '../../testing/openScreen';
import { openCheckout, quote } from '../../testing/pricedCheckout';

const POINTS = 'GET /consumer/intercity-pudos';
const GULU = { pudo_id: 'i1', name: 'Gulu Bus Park', address: 'Gate 2', receives_from: ['Kampala'] };
const continues = () => screen.getByRole('button', { name: 'Continue to payment' });

const open = async (points: unknown, price: (sent: SentCall) => unknown = quote) => {
  const answer = (sent: SentCall) =>
    sent.body.fulfillmentMode === 'PUDO_TRANSFER_PICKUP' ? price(sent) : { ...quote(sent), inter_city: true };
  const shop = await openCheckout({ [POINTS]: points, 'POST /consumer/delivery-quote': answer });
  await press('Collect at the Marevo PUDO');
  await settle();
  return shop;
};

it('says that the city has no pickup point for goods from other cities once the server refuses them', async () => {
  await open([], () => refusal(409, 'Not there.'));
  screen.getByText(/^No PUDO in your city/);
  expect(continues()).toBeDisabled();
});

it('leaves the choice to Marevo also where the pickup points could not be read', async () => {
  await open(refusal(503, 'Busy.'));
  screen.getByText('Busy.');
  screen.getByText('You collect at the nearest pickup point');
  expect(continues()).toBeEnabled();
});

it('leaves the choice to Marevo, but asks again once the order goes where the tapped point is not', async () => {
  const { given, queries } = await open([GULU]);
  screen.getByText('You collect at the nearest pickup point');
  expect(continues()).toBeEnabled();
  await press('Gulu Bus Park');
  await settle();
  screen.getByText('You collect at Gulu Bus Park');
  given[POINTS] = [{ ...GULU, pudo_id: 'i2', name: 'Gulu Market' }];
  await act(() => refreshLocationDiscovery(queries));
  await settle();
  expect(continues()).toBeDisabled();
  screen.getByText('Choose a PUDO to continue.');
  given[POINTS] = [];
  await act(() => refreshLocationDiscovery(queries));
  await settle();
  expect(continues()).toBeDisabled();
  screen.getByText(/^No PUDO in your city/);
});
