/*
 * Checks which cart lines are drawn again after a tap, a refetch or a keystroke. `StoreLine` calls
 * `storeLineFacts` once for each time it is drawn, so a spy on that function records the product
 * names of the lines drawn. The order of steps matters: the record is emptied before the action
 * that is measured, or earlier drawings would count too.
 */
import { QueryObserver } from '@tanstack/react-query';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { openScreen, press, pressBack, settle } from '../../testing/openScreen';
import { cartQuery } from '../cartQuery';
import * as facts from './storeLineFacts';

/**
 * One id serves as line, product and name, so a recorded name also tells the test ID. The shared
 * merchant puts the lines into one card.
 */
const line = (id: string) => ({
  cart_item_id: id,
  merchant_product_id: id,
  merchantId: 's1',
  merchantBusinessName: 'Owino Traders',
  productName: id,
  quantity: 1,
  price_at_add: '24000.00',
});

it('draws a line again when it is tapped, and not for another one or for what happens on a page above', async () => {
  const drawing = jest.spyOn(facts, 'storeLineFacts');
  // Taking the calls out with `splice(0)` empties the record, so each answer covers only the time
  // since the one before. The set folds repeated drawings of a line into one name.
  const drawnSince = () => [...new Set(drawing.mock.calls.splice(0).map(([{ productName }]) => productName))];
  // The server's answer stays at quantity 1, so the 3 expected below comes from the two taps: 1,
  // 2, 3.
  const cart = { cart: { cart_id: 'c1', version: 1, status: 'OPEN' }, items: ['Rice', 'Beans', 'Salt'].map(line) };
  const { queries } = await openScreen('Cart', undefined, {
    'GET /consumer/cart': () => cart,
    'GET /consumer/orders': [],
    'PUT /consumer/cart/items': {},
  });
  await screen.findByTestId('cart-summary');
  // The frame around the pages reads the cart in this way, to count what is in it.
  new QueryObserver(queries, cartQuery).subscribe(() => undefined);
  expect(drawnSince()).toEqual(['Rice', 'Beans', 'Salt']);
  const more = () => fireEvent.press(within(screen.getByTestId('cart-item-Beans')).getByLabelText('Increase quantity'));
  more();
  more();
  await settle();
  expect(screen.getByTestId('cart-item-qty-Beans')).toHaveTextContent('3');
  expect(drawnSince()).toEqual(['Beans']);
  await press('My orders');
  await act(() => queries.invalidateQueries());
  await pressBack();
  // Beans is left out of this check, which is about the two lines that nobody touched.
  expect(drawnSince().filter((name) => name !== 'Beans')).toEqual([]);
});

it('draws only the line whose quantity is typed', async () => {
  const drawing = jest.spyOn(facts, 'storeLineFacts');
  // A `build_purchase` that is present is enough for the typed editor in place of the stepper,
  // even with a null pack.
  const cement = (id: string) => ({ ...line(id), build_purchase: { pack: null } });
  await openScreen('Cart', undefined, {
    'GET /consumer/cart': {
      cart: { cart_id: 'c1', version: 1, status: 'OPEN' },
      items: ['Cement', 'Sand'].map(cement),
    },
    'GET /consumer/orders': [],
  });
  await screen.findByTestId('cart-summary');
  fireEvent.press(screen.getByTestId('cart-item-qty-Sand'));
  // Opening the editor gives both lines a new `editor` object and so draws both. Those calls must
  // be forgotten before the keystroke.
  drawing.mockClear();
  fireEvent.changeText(screen.getByLabelText('Number of items'), '12');
  // No set here: Sand must be drawn exactly once for the keystroke.
  expect(drawing.mock.calls.map(([{ productName }]) => productName)).toEqual(['Sand']);
  expect(screen.getByLabelText('Number of items')).toHaveProp('value', '12');
});
