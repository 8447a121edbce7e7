import { setOnline } from '@marevo/ui';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { OrderWork, orderWork } from '../../cart/placed/OrderWork';
import { findLostOrders } from '../../orders/lost/findLostOrders';
import { getDeliveryPin } from '../../session/savedDeliveryPins';
import {
  CART,
  canOrder,
  cart,
  EMPTY,
  FIND_FOOD,
  forgetOrders,
  given,
  late,
  MEAL,
  ORDER,
  openCheckout,
  order,
  PLACED,
  pricing,
  quote,
  RICE,
} from '../../testing/openCheckout';
import { noAnswer, press, refusal, settle } from '../../testing/openScreen';

beforeEach(forgetOrders);
afterEach(() => act(() => setOnline(true)));

// Has to stay the first test here: once this run of the app has sent parts itself, it knows of the earlier cart.
it('still finds the order that was lost when the app ended, after the next one was placed', async () => {
  const { orders, queries } = await openCheckout(
    { ...RICE, motors_purchase: {} },
    { 'GET /consumer/build-checkout/earlier': { order_id: 'tyres', deliveryPin: '9012' } },
  );
  act(() => new OrderWork('customer-1').set({ unclear: { cartId: 'earlier', canBeFound: true } }));
  await order();
  expect(orders()).toHaveLength(1);
  await act(() => findLostOrders({ customerId: 'customer-1', work: new OrderWork('customer-1'), queries }));
  expect(await getDeliveryPin('tyres')).toBe('9012');
});

it('orders goods again after a lost answer only while the cart is still there', async () => {
  const { orders, container } = await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = () => refusal(502, 'Down');
      return noAnswer();
    },
  });
  await order();
  act(() => setOnline(true));
  await settle();
  given[CART] = cart();
  await press('Check again');
  expect(screen.getByText(/^No order was found/)).toBeTruthy();
  expect(canOrder()).toBe(true);

  given[ORDER] = () => {
    given[CART] = cart(RICE, { cart_id: 'c2' });
    return refusal(502, 'Bad gateway');
  };
  await order();
  expect(screen.getByText(/^Your order may have gone through/)).toBeTruthy();
  expect(screen.queryByRole('button', { name: 'Check again' })).toBeNull();
  expect(canOrder()).toBe(false);
  expect(orders()).toHaveLength(2);

  given['GET /consumer/cart/pricing'] = pricing(95_000);
  given['POST /consumer/delivery-quote'] = quote(95_000);
  await press('Check My Orders');
  await settle();
  act(() => container.goBack());
  await settle();
  expect(canOrder()).toBe(true);
  expect(screen.getByText('UGX 100,000')).toBeTruthy();
});

const down = () => refusal(503, 'Busy');
let failures = 0;

it.each<[string, () => unknown, () => void]>([
  ['the connection is gone for a while', noAnswer, () => act(() => setOnline(true))],
  ['the first looks fail', () => (failures-- > 0 ? down() : cart()), () => undefined],
])('finds out by itself that an order did not arrive, also when %s', async (_, read, comeBack) => {
  failures = 2;
  await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = read;
      return down();
    },
  });
  await order();
  if (read === noAnswer) given[CART] = cart();
  comeBack();
  await settle();
  screen.getByText(/^No order was found/);
  expect(canOrder()).toBe(true);
});

it('does not send anybody to "My orders" again who has seen them while the cart was looked for', async () => {
  const cartRead = late(EMPTY);
  const { container } = await openCheckout(RICE, {
    [ORDER]: () => {
      given[CART] = cartRead.answer;
      return down();
    },
  });
  await order();
  await press('Check My Orders');
  await settle();
  await act(async () => cartRead.arrive());
  act(() => container.goBack());
  await settle();
  expect(screen.queryByText(/^Your order may have gone through/)).toBeNull();
});

it.each(['ordered', 'emptied'])(
  'calls no cart that was %s here one of another phone, though it is read late',
  async (how) => {
    const cartRead = late(EMPTY);
    const removal = late({});
    const { container } = await openCheckout(RICE, {
      [CART]: cart(RICE, { cart_id: how }),
      [ORDER]: () => {
        given[CART] = cartRead.answer;
        return PLACED;
      },
      'DELETE /consumer/cart/items': removal.answer,
    });
    if (how === 'ordered') await order();
    act(() => container.navigate('Cart'));
    await settle();
    if (how === 'ordered') {
      fireEvent.press(screen.getByTestId('cart-checkout'));
      screen.getByText('Updating your cart…');
      expect(container.getCurrentRoute()?.name).toBe('Cart');
      // The shortcut on the browse pages does this.
      act(() => {
        orderWork('customer-1').makeRoom();
        container.navigate('Checkout');
      });
    } else {
      await press('Remove Rice');
      act(() => container.goBack());
    }
    await settle();
    expect(container.getCurrentRoute()?.name).toBe('Checkout');
    if (how === 'emptied') given[CART] = EMPTY;
    await act(async () => {
      cartRead.arrive();
      removal.arrive();
    });
    await settle();
    await settle();
    screen.getByText('Your cart is empty.');
    expect(screen.queryByText(/another phone/)).toBeNull();
  },
);

it('leads from the cart to an order that may have been made, until its user has looked', async () => {
  const lose = () => {
    given[CART] = EMPTY;
    return refusal(502, 'Bad gateway');
  };
  const { container } = await openCheckout(RICE, { [ORDER]: lose });
  await order();
  act(() => container.navigate('Cart'));
  await settle();
  expect(screen.getByText(/^Your last order may have gone through/)).toBeTruthy();
  await press('Check My Orders');
  await settle();
  act(() => container.goBack());
  await settle();
  expect(screen.queryByText(/^Your last order may have gone through/)).toBeNull();
});

it('looks for the order of reviewed goods until it is found', async () => {
  const FIND = 'GET /consumer/build-checkout/c1';
  const { container } = await openCheckout(
    { ...RICE, motors_purchase: {} },
    { [ORDER]: refusal(502, 'Down'), [FIND]: {} },
  );
  await order();
  expect(canOrder()).toBe(false);
  const find = async () => {
    fireEvent.press(screen.getAllByRole('button', { name: 'Find my order' })[0]);
    await settle();
  };
  await find();
  expect(screen.getByText('No confirmed order found yet. Check again or open My Orders.')).toBeTruthy();
  given[FIND] = { order_id: 'o1', deliveryPin: '4821' };
  await find();
  expect(container.getCurrentRoute()).toMatchObject({ name: 'OrderDetail', params: { orderId: 'o1' } });
  await settle();
  expect(await getDeliveryPin('o1')).toBe('4821');
});

describe('food whose order got lost', () => {
  const lose = async (find: unknown) => {
    const shop = await openCheckout(MEAL, { [ORDER]: refusal(502, 'Down'), [FIND_FOOD]: find });
    await order();
    expect(screen.getByText('Did your food order go through?')).toBeTruthy();
    return shop;
  };

  it('can be ordered again when the server knows no order and the cart is still there', async () => {
    await lose({});
    given[CART] = cart({ ...MEAL, isRestaurant: false }, { version: 2 });
    await press('Find my food order');
    expect(screen.getByText(/^No order was found/)).toBeTruthy();
  });

  it('does not lock the customer out when the cart is another one by now', async () => {
    await lose({});
    given[CART] = cart(RICE, { cart_id: 'c2' });
    await press('Find my food order');
    expect(screen.getByText(/^No order confirmed yet/)).toBeTruthy();
    await press('Continue without it');
    await press('Go on');
    expect(canOrder()).toBe(true);
  });

  it('is no matter after a refusal', async () => {
    await openCheckout(MEAL, { [ORDER]: refusal(409, 'Changed', { error_code: 'CART_CHANGED' }) });
    await order();
    expect(screen.getByText(/^Your cart changed/)).toBeTruthy();
    expect(canOrder()).toBe(true);
  });
});
