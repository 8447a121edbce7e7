import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { NamedAreaPicker } from './NamedAreaPicker';
import { placeText } from './placeText';

it('names no part of an address twice', () => {
  expect(placeText('Plot 5', 'plot 5 ', 'Kampala')).toBe('Plot 5, Kampala');
  expect(placeText(undefined, 5, '  ')).toBe('');
});

it('lists each district once, with a typed one first', () => {
  const units = ['Wakiso', 'Kampala', 'Kampala'].map((name) => ({ name }));
  const onChange = jest.fn();
  render(<NamedAreaPicker units={units} value="Kyebando" onChange={onChange} />);
  fireEvent.press(screen.getByRole('button', { name: 'District or city' }));
  const names = screen.getAllByRole('menuitem').map((option) => within(option).getByText(/./).children[0]);
  expect(names).toEqual(['Kyebando', 'Kampala', 'Wakiso']);
});

it('takes a typed name while there is no list, also when that arrives in the middle of it', () => {
  const [onChange, onRetry] = [jest.fn(), jest.fn()];
  const picker = { units: [], value: '', onChange, onRetry };
  render(<NamedAreaPicker {...picker} loading />);
  screen.getByText('Loading places… You can type the name.');
  fireEvent.changeText(screen.getByLabelText('District or city'), 'Gulu');
  expect(onChange).toHaveBeenCalledWith('Gulu');
  screen.rerender(<NamedAreaPicker {...picker} />);
  fireEvent.press(screen.getByRole('button', { name: 'Load places again' }));
  expect(onRetry).toHaveBeenCalledTimes(1);
  screen.rerender(<NamedAreaPicker {...picker} units={[{ name: 'Gulu' }]} value="Gu" />);
  screen.getByDisplayValue('Gu');
});
