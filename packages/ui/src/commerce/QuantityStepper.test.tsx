import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { NO_SCROLLING, PageScrollContext } from '../surroundings/PageScrollContext';
import { QuantityStepper } from './QuantityStepper';

const onChange = jest.fn();
const onBelowMin = jest.fn();
const button = (name: string) => screen.getByRole('button', { name });

beforeEach(jest.clearAllMocks);

it('steps between its bounds', () => {
  const { rerender } = render(<QuantityStepper value={4} max={5} onChange={onChange} itemLabel="Rice" />);
  fireEvent.press(button('Decrease quantity'));
  fireEvent.press(button('Increase quantity'));
  expect(onChange.mock.calls).toEqual([[3], [5]]);
  expect(screen.getByLabelText('Quantity 4 of Rice')).toHaveTextContent('4');

  rerender(<QuantityStepper value={5} max={5} onChange={onChange} />);
  expect(button('Increase quantity')).toBeDisabled();
  rerender(<QuantityStepper value={0} onChange={onChange} />);
  expect(button('Decrease quantity')).toBeDisabled();
  expect(button('Increase quantity')).toBeEnabled();

  rerender(<QuantityStepper value={5} min={5} max={14} step={5} onChange={onChange} />);
  expect(button('Decrease quantity')).toBeDisabled();
  fireEvent.press(button('Increase quantity'));
  expect(onChange).toHaveBeenLastCalledWith(10);
  rerender(<QuantityStepper value={10} min={5} max={14} step={5} onChange={onChange} />);
  expect(button('Increase quantity')).toBeDisabled();
});

it('is read out when it changes, and not when its page opens', () => {
  const spoken = () => screen.getByLabelText(/^Quantity/).props.accessibilityLiveRegion;
  const { rerender } = render(<QuantityStepper value={4} onChange={onChange} />);
  expect(spoken()).toBe('none');
  rerender(<QuantityStepper value={5} onChange={onChange} />);
  expect(spoken()).toBe('polite');
  rerender(<QuantityStepper value={4} onChange={onChange} />);
  expect(spoken()).toBe('polite');
});

it('removes at the minimum', () => {
  const stepper = { value: 1, onChange, onBelowMin, itemLabel: 'Rice' };
  const { rerender } = render(<QuantityStepper {...stepper} />);
  fireEvent.press(button('Remove Rice'));
  expect(onBelowMin).toHaveBeenCalledTimes(1);
  expect(onChange).not.toHaveBeenCalled();
  rerender(<QuantityStepper {...stepper} disabled />);
  expect(button('Remove Rice')).toBeDisabled();
});

function Meals() {
  const [value, setValue] = useState(1);
  return <QuantityStepper value={value} max={50} canType onChange={setValue} />;
}

function showMeals() {
  const show = jest.fn(NO_SCROLLING.show);
  render(
    <PageScrollContext value={{ ...NO_SCROLLING, show }}>
      <Meals />
    </PageScrollContext>,
  );
  return show;
}

it('takes a typed number within its bounds, says in view when that is less, and goes on from there', () => {
  const show = showMeals();
  const field = () => screen.getByLabelText(/^Quantity/);
  const type = (text: string) => {
    fireEvent.changeText(field(), text);
    return field().props.value;
  };
  fireEvent(field(), 'focus');
  expect(type('25')).toBe('25');
  fireEvent.press(button('Increase quantity'));
  expect(['2.5', '0', '10'].map(type)).toEqual(['26', '1', '10']);
  expect(screen.queryByText(/^No more than/)).toBeNull();
  expect(show).not.toHaveBeenCalled();
  // The next digit belongs to the same number, and must not take the place of the limit.
  expect([type('100'), field().props.selection]).toEqual(['50', undefined]);
  screen.getByText('No more than 50 at once.');
  expect(show).toHaveBeenCalledTimes(1);
  // A tap begins another number: 50 would else become 5012, and that 50 again.
  fireEvent(field(), 'press');
  expect(field().props.selection).toEqual({ start: 0, end: 2 });
  fireEvent.press(button('Decrease quantity'));
  expect(screen.queryByText(/^No more than/)).toBeNull();

  expect(type('')).toBe('');
  fireEvent.press(button('Increase quantity'));
  expect(field().props.value).toBe('2');
  type('');
  fireEvent(field(), 'blur');
  expect(field().props.value).toBe('1');
});

it('brings the limit into view also if too high a number comes as a whole, such as a pasted one', () => {
  const show = showMeals();
  fireEvent.changeText(screen.getByLabelText(/^Quantity/), '100');
  screen.getByText('No more than 50 at once.');
  expect(show).toHaveBeenCalledTimes(1);
});
