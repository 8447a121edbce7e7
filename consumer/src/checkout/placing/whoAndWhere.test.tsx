import { answers as phone } from '@marevo/device/testing';
import { MARK_IS_LOOSE, setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setAuthToken } from '../../api/clientSession';
import {
  CART,
  canOrder,
  cart,
  forgetOrders,
  given,
  isBelowButton,
  nameRecipient,
  ORDER,
  openCheckout,
  order,
  quote,
  RICE,
  recipient,
} from '../../testing/openCheckout';
import { press, refusal, type SentCall, settle, tapMap } from '../../testing/openScreen';

beforeEach(forgetOrders);
afterEach(() => act(() => setOnline(true)));

it('sends no half number of who receives a delivery', async () => {
  const { orders } = await openCheckout();
  await nameRecipient('Scovia');
  fireEvent.changeText(screen.getByLabelText('Recipient phone (optional)'), '0772 123 45');
  await order();
  screen.getByText(/^Type the whole phone number/);
  screen.getByText('Check the digits of this number.');
  expect(orders()).toEqual([]);
  await press('Collect from the store');
  await settle();
  await order();
  expect(orders()).toHaveLength(1);
});

it('sends no gift to nobody', async () => {
  const { orders } = await openCheckout();
  await press(/^More options/);
  await press('Send as a gift');
  await order();
  screen.getByText('Type who gets the gift.');
  expect(orders()).toEqual([]);
  fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), 'Okello');
  await order();
  expect(orders()).toMatchObject([{ recipientName: 'Okello', gift: {} }]);
});

describe('who receives the order', () => {
  const lookIntoCart = async (container: Awaited<ReturnType<typeof openCheckout>>['container']) => {
    act(() => container.goBack());
    act(() => container.navigate('Cart'));
    await settle();
    fireEvent.press(screen.getByTestId('cart-checkout'));
    await settle();
  };

  it('stays with the cart until it is ordered, also when nobody heard of that order', async () => {
    const { container, orders } = await openCheckout(RICE, { [ORDER]: refusal(409, 'Conflict') });
    await nameRecipient('Okello');
    await press('Send as a gift');
    await order();
    await lookIntoCart(container);
    expect(recipient()).toHaveProp('value', 'Okello');
    given[ORDER] = () => {
      given[CART] = cart(RICE, { cart_id: 'c2' });
      return refusal(502, 'Bad gateway');
    };
    await order();
    expect(orders()).toMatchObject(Array(2).fill({ recipientName: 'Okello', gift: {} }));
    await lookIntoCart(container);
    expect(recipient()).toBeNull();
  });

  it('can be corrected after a look into the cart: the field stays when it is emptied', async () => {
    const { container } = await openCheckout();
    await nameRecipient('Okello');
    await lookIntoCart(container);
    fireEvent.changeText(screen.getByLabelText('Recipient name (optional)'), '');
    expect(recipient()).toHaveProp('value', '');
  });

  it('is nobody whom the last customer has named', async () => {
    await openCheckout(RICE, {}, { assisted: false });
    await nameRecipient('Okello');
    setAuthToken('next-token', 'customer-2');
    await press('Deliver to a PUDO near me');
    await press(/^More options/);
    expect(recipient()).toHaveProp('value', '');
  });
});

it('tells why a new place is refused, and saves it once, also when the order must be sent again', async () => {
  const PLACES = 'GET /consumer/saved-locations';
  const SAVE = 'POST /consumer/saved-locations';
  const { orders, calls } = await openCheckout(RICE, {
    [ORDER]: refusal(409, 'Conflict'),
    [SAVE]: refusal(409, 'There is another place called "Work".'),
    'GET /wards': [{ ward_id: 'w1', name: 'Wandegeya' }],
  });
  await press('Deliver here');
  await press('Save this place');
  // The agent's own position gets no name by itself: it may be anything but "Home".
  screen.getByText('Choose a name for the new place to continue.');
  await press('Work');
  expect(canOrder()).toBe(false);
  await press('Which area is this?');
  fireEvent.press(screen.getByRole('menuitem', { name: 'Wandegeya' }));
  fireEvent.changeText(screen.getByLabelText('Help us find you (optional)'), 'Blue gate');
  await order();
  screen.getByText('There is another place called "Work".');
  // The place may have been saved or not, but nothing was ordered.
  given[SAVE] = () => new Response('{"saved_loc');
  given[PLACES] = refusal(503, 'Not now.');
  await order();
  expect(isBelowButton('The new place may not be saved yet, and nothing was ordered. Try again.')).toBe(true);
  given[PLACES] = [];
  given[SAVE] = ({ body }: SentCall) => {
    given[PLACES] = [{ saved_location_id: 'new', ...body }];
    given['POST /consumer/delivery-quote'] = { ...quote(90_000), delivery_quote: { ref: 'new' } };
    return { saved_location_id: 'new' };
  };
  await order();
  await order();
  expect(calls(SAVE)).toMatchObject(Array(3).fill({ body: { deliveryInstructions: 'Blue gate' } }));
  const toNewPlace = { deliverySavedLocationId: 'new', deliveryQuoteRef: 'new' };
  expect(orders()).toMatchObject([toNewPlace, toNewPlace]);
});

it('asks where a new place is before it is described', async () => {
  await openCheckout(RICE);
  await press('Add a place');
  await press('Save this place');
  screen.getByText('Use your location, or choose it on the map.');
  await press('Use my location');
  expect(screen.queryByText('Use your location, or choose it on the map.')).toBeNull();
});

it.each([
  ['an agent', true],
  ['no customer on their own phone', false],
])('tells %s that the order goes to where the phone was', async (_, assisted) => {
  await openCheckout(RICE, {}, { assisted });
  const isTold = () => screen.queryByText(/^Where this phone was/) !== null;
  expect(isTold()).toBe(false);
  await press('Add a place');
  await press('Use my location');
  expect(isTold()).toBe(assisted);
  await press('Choose on map');
  tapMap('location-use-map');
  await press('Use this place');
  expect(isTold()).toBe(false);
});

it('sends no order to the last place while another one is marked on the map', async () => {
  const { orders } = await openCheckout(RICE);
  await press('Add a place');
  await press('Use my location');
  await press('Choose on map');
  tapMap('location-use-map');
  expect(canOrder()).toBe(false);
  screen.getByText(MARK_IS_LOOSE);
  // Another way to get the order closes this step, and the map in it.
  await press('Collect from the store');
  expect(canOrder()).toBe(true);
  fireEvent.press(screen.getByTestId('mode-DOOR'));
  await settle();
  await press('Choose on map');
  tapMap('location-use-map', 200);
  await press('Use this place');
  await order();
  expect(orders()).toHaveLength(1);
  expect(orders()[0]?.deliveryCoordinates).not.toMatchObject({ lng: phone.position?.longitude });
});

it('asks nothing for a new place in the name of whoever is served next', async () => {
  const PLACES = 'GET /consumer/saved-locations';
  const { orders, calls } = await openCheckout(
    RICE,
    {
      'POST /consumer/saved-locations': ({ body }: SentCall) => {
        given[PLACES] = () => {
          setAuthToken('next-token', 'customer-2');
          return [{ saved_location_id: 'new', ...body }];
        };
        return { saved_location_id: 'new' };
      },
      'GET /wards': [{ ward_id: 'w1', name: 'Wandegeya' }],
    },
    { assisted: false },
  );
  await press('Add a place');
  await press('Use my location');
  await press('Save this place');
  await press('Work');
  await press('Which area is this?');
  fireEvent.press(screen.getByRole('menuitem', { name: 'Wandegeya' }));
  await order();
  expect(calls('POST /consumer/delivery-quote').map(({ body }) => body.deliverySavedLocationId)).not.toContain('new');
  expect(orders()).toEqual([]);
});
