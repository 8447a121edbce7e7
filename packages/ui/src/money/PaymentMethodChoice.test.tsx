import { fireEvent, render, screen } from '@testing-library/react-native';
import { PaymentMethodChoice } from './PaymentMethodChoice';

it.each([
  ['MTN', undefined, 'MTN Mobile Money'],
  ['PAYOUT_BALANCE', undefined, 'PAYOUT_BALANCE'],
  ['BANK', undefined, 'BANK'],
  ['BANK', 'Bank account (where available)', 'Bank account (where available)'],
  ['constructor', undefined, 'constructor'],
])('%s with the label %s reads %s', (method, label, name) => {
  render(<PaymentMethodChoice method={method} label={label} />);
  expect(screen.getByRole('button', { name })).not.toBeSelected();
});

it('is chosen by a press, unless disabled', () => {
  const onPress = jest.fn();
  const { rerender } = render(<PaymentMethodChoice method="MTN" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button'));
  rerender(<PaymentMethodChoice method="MTN" onPress={onPress} selected disabled />);
  fireEvent.press(screen.getByRole('button', { selected: true, disabled: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});
