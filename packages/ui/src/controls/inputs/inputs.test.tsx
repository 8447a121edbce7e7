import { fireEvent, render, screen } from '@testing-library/react-native';
import { operationsTheme } from '../../theme/themes';
import { tintForeground } from '../../theme/tints';
import { SearchField } from './SearchField';
import { TextInput } from './TextInput';

const focusColor = tintForeground(operationsTheme.primaryAction, operationsTheme);

it('shows the focus also when the screen listens to it', () => {
  const onBlur = jest.fn();
  render(<TextInput label="Name" onBlur={onBlur} />);
  const field = screen.getByLabelText('Name');
  fireEvent(field, 'focus');
  expect(field).toHaveStyle({ borderColor: focusColor });
  fireEvent(field, 'blur');
  expect(field).toHaveStyle({ borderColor: operationsTheme.border });
  expect(onBlur).toHaveBeenCalledTimes(1);
});

it('is named by its label, since Android reads what a field holds in place of its own name', () => {
  render(<TextInput label="Phone number" placeholder="07XX XXX XXX" value="0772345678" />);
  const label = screen.getByText('Phone number');
  expect(label).not.toHaveProp('importantForAccessibility', 'no');
  expect(screen.getByDisplayValue('0772345678')).toHaveProp('accessibilityLabelledBy', label.props.nativeID);
});

it('keeps its keyboard while what was typed is saved', () => {
  const onChangeText = jest.fn();
  const field = (busy: boolean) => (
    <TextInput label="Name" value="Amina" onChangeText={onChangeText} editable={!busy} />
  );
  const { rerender } = render(field(false));
  fireEvent(screen.getByLabelText('Name'), 'focus');
  rerender(field(true));
  expect(screen.getByLabelText('Name')).toHaveProp('editable', true);
  fireEvent.changeText(screen.getByLabelText('Name'), 'Amin');
  expect(onChangeText).not.toHaveBeenCalled();
  fireEvent(screen.getByLabelText('Name'), 'blur');
  expect(screen.getByLabelText('Name')).toHaveProp('editable', false);
});

it('puts an error in place of the hint, for the eye and the ear', () => {
  render(<TextInput id="amount" label="Amount" helperText="In UGX" error="Too much" editable={false} />);
  expect(screen.getByText('Too much')).toHaveProp('accessibilityLiveRegion', 'polite');
  expect(screen.queryByText('In UGX')).toBeNull();
  const field = screen.getByTestId('amount');
  expect(field).toHaveProp('accessibilityHint', 'Too much');
  expect(field).toHaveStyle({ borderColor: operationsTheme.alert, opacity: 0.6 });
});

it('clears a search without starting one', () => {
  const onChangeText = jest.fn();
  const onSubmit = jest.fn();
  const field = <SearchField label="Search orders" value="rice" onChangeText={onChangeText} onSubmit={onSubmit} />;
  const { rerender } = render(field);
  fireEvent.press(screen.getByRole('button', { name: 'Clear search' }));
  expect(onChangeText).toHaveBeenCalledWith('');
  expect(onSubmit).not.toHaveBeenCalled();
  fireEvent(screen.getByPlaceholderText('Search orders'), 'submitEditing');
  expect(onSubmit).toHaveBeenCalledTimes(1);
  rerender(<SearchField label="Search orders" value="" onChangeText={onChangeText} />);
  expect(screen.queryByRole('button')).toBeNull();
});

it('lets the next search take the place of the last one, and a narrowed list be narrowed further', () => {
  const selected = (onSubmit?: () => void) => {
    render(<SearchField label="Search orders" value="rice" onChangeText={jest.fn()} onSubmit={onSubmit} />);
    fireEvent(screen.getByLabelText('Search orders'), 'focus');
    return screen.getByLabelText('Search orders').props.selection;
  };
  expect(selected(jest.fn())).toEqual({ start: 0, end: 4 });
  expect(selected()).toBeUndefined();
});

it('takes a number as it looks, from a chat or a keyboard of another language, and leaves words alone', () => {
  const take = jest.fn();
  render(
    <>
      <TextInput label="Phone" keyboardType="phone-pad" onChangeText={take} />
      <TextInput label="Code" inputMode="numeric" onChangeText={take} />
      <SearchField label="Order" value="" onChangeText={take} />
      <TextInput label="Name" onChangeText={take} />
    </>,
  );
  const arabicName = '\u2067\u0645\u0661\u2069';
  fireEvent.changeText(screen.getByLabelText('Phone'), '\u202a+256 772 345 678\u202c');
  fireEvent.changeText(screen.getByLabelText('Code'), '\u0660\u0661\u0669\u06f3');
  fireEvent.changeText(screen.getByLabelText('Order'), '\u2068104224\u2069');
  fireEvent.changeText(screen.getByLabelText('Name'), arabicName);
  expect(take.mock.calls.flat()).toEqual(['+256 772 345 678', '0193', '104224', arabicName]);
});
