import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { NumberInput } from './NumberInput';
import { Select } from './Select';
import { matchingOptions } from './selectOption';

const OPTIONS = ['Alpha', 'Beta', 'Gamma'].map((label) => ({ value: `${label}-zz`, label }));

it.each([
  [' AL ', ['Alpha']],
  ['a', ['Alpha', 'Beta', 'Gamma']],
  ['  ', ['Alpha', 'Beta', 'Gamma']],
  ['zz', []],
])('finds for "%s" %j', (search, labels) => {
  expect(matchingOptions(OPTIONS, search).map(({ label }) => label)).toEqual(labels);
});

it('picks an option, also the chosen one, and starts each search afresh', () => {
  const onValueChange = jest.fn();
  render(
    <Select label="Letter" id="letter" options={OPTIONS} value="Beta-zz" onValueChange={onValueChange} searchable />,
  );
  const field = screen.getByRole('button', { name: 'Letter' });
  expect(field).toHaveAccessibilityValue({ text: 'Beta' });

  fireEvent.press(field);
  fireEvent.changeText(screen.getByLabelText('Search Letter'), 'x');
  expect(screen.getByTestId('letter-empty')).toHaveTextContent('Nothing matches that search.');
  fireEvent.press(screen.getByLabelText('Close the list'));
  expect(onValueChange).not.toHaveBeenCalled();

  fireEvent.press(field);
  expect(screen.getByTestId('letter-search')).toHaveDisplayValue('');
  fireEvent.press(screen.getByRole('menuitem', { name: 'Beta', selected: true }));
  expect(onValueChange.mock.calls).toEqual([['Beta-zz']]);
  expect(screen.queryByRole('menuitem')).toBeNull();
});

it('opens a list that TalkBack scrolls, and begins with its options', () => {
  render(<Select label="Letter" options={OPTIONS} />);
  fireEvent.press(screen.getByRole('button', { name: 'Letter' }));
  expect(screen.UNSAFE_getByType(FlatList).props.role).toBeUndefined();
  expect(screen.getByLabelText('Close the list')).toHaveProp('importantForAccessibility', 'no');
});

it('changes nothing once it is disabled', () => {
  const onValueChange = jest.fn();
  const { rerender } = render(<Select options={OPTIONS} onValueChange={onValueChange} />);
  fireEvent.press(screen.getByRole('button', { name: 'Select…' }));
  rerender(<Select options={OPTIONS} onValueChange={onValueChange} disabled />);
  fireEvent.press(screen.getByRole('menuitem', { name: 'Alpha' }));
  fireEvent.press(screen.getByRole('button', { name: 'Select…' }));
  expect(screen.queryByRole('menuitem')).toBeNull();
  expect(onValueChange).not.toHaveBeenCalled();
});

it('keeps the keypad for decimal numbers', () => {
  render(<NumberInput label="Amount" keyboardType="email-address" inputMode="text" />);
  expect(screen.getByLabelText('Amount')).toHaveProp('inputMode', 'decimal');
});
