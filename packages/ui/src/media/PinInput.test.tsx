import { fireEvent, render, screen } from '@testing-library/react-native';
import { PinInput } from './PinInput';

it.each([
  [undefined, '', ''],
  [undefined, ' 0a1-2 3.45', '0123'],
  [6, '1234567', '123456'],
  [6, '１2٣4', '234'],
])('keeps at most %s digits of "%s"', (length, typed, kept) => {
  const onChange = jest.fn();
  render(<PinInput value="9" length={length} onChange={onChange} />);
  fireEvent.changeText(screen.getByLabelText('4-digit PIN'), typed);
  expect(onChange).toHaveBeenCalledWith(kept);
});

it.each([true, false])('hides what is typed: %s', (hidden) => {
  render(<PinInput label="Your app PIN" value="1" onChange={jest.fn()} hidden={hidden} />);
  expect(screen.getByLabelText('Your app PIN').props.secureTextEntry).toBe(hidden);
});
