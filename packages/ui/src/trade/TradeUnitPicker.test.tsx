import { fireEvent, render, screen } from '@testing-library/react-native';
import { TradeUnitPicker } from './TradeUnitPicker';
import { TRADE_UNIT_IMAGES } from './tradeUnitImages';
import { TRADE_UNITS } from './tradeUnits';

const names = () => screen.getAllByRole('button').map(({ props }) => props.accessibilityLabel);

it('has a picture of each unit: if not, run `npm run thumbnails`', () => {
  expect(Object.keys(TRADE_UNIT_IMAGES)).toEqual(TRADE_UNITS);
});

it('offers the usual units with the current one, and all on demand', () => {
  const onChange = jest.fn();
  render(<TradeUnitPicker value="tray" onChange={onChange} />);
  expect(names().slice(1, -1)).toEqual(['Dozen', 'Sack', 'Crate', 'Carton', 'Tray', 'kg', 'Litre', 'Box']);
  expect(screen.getByRole('button', { selected: true })).toHaveTextContent('TraySelected');
  fireEvent.press(screen.getByText('More ways to sell'));
  fireEvent.press(screen.getByRole('button', { name: 'Metre' }));
  fireEvent.press(screen.getByText('One stock item'));
  expect(onChange.mock.calls).toEqual([['METRE'], ['']]);
});
