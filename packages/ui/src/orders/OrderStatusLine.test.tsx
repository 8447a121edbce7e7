import { render, screen } from '@testing-library/react-native';
import { OrderStatusLine } from './OrderStatusLine';

it.each([
  ['OUT_FOR_DELIVERY', 'Out for delivery', 'On track', 'Step 4 of 6: On its way or ready'],
  ['RESOLVED_RELEASE', 'Resolved', 'On track', null],
  ['DISPUTED', 'In dispute', 'Needs attention', null],
])('tells where an order that is %s stands', (state, label, badge, step) => {
  render(<OrderStatusLine state={state} audience="customer" />);
  screen.getByText(label);
  screen.getByText(badge);
  expect(screen.queryByRole('progressbar')?.props.accessibilityLabel ?? null).toBe(step);
  expect(screen.queryAllByText('This order is off its normal journey.')).toHaveLength(state === 'DISPUTED' ? 1 : 0);
});

it('draws nothing when all parts are hidden and nobody is waited for', () => {
  render(<OrderStatusLine state="COMPLETE" audience="customer" hideLabel hideSteps />);
  expect(screen.toJSON()).toBeNull();
});
