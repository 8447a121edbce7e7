import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { Button } from '../buttons/Button';
import { CountInput } from './CountInput';

function Items() {
  const [count, setCount] = useState('1');
  return (
    <>
      <CountInput label="Items" value={count} onChangeText={setCount} />
      <Button onPress={() => setCount('50')}>50</Button>
    </>
  );
}

const WHOLE = { start: 0, end: 1 };

it('selects the number that stands there, once for each time that it did not come from the keyboard', () => {
  render(<Items />);
  const field = screen.getByLabelText('Items');
  const selects = (selection: object | undefined) => expect(field.props.selection).toEqual(selection);
  const report = (selection: object) => fireEvent(field, 'selectionChange', { nativeEvent: { selection } });
  selects(undefined);
  fireEvent(field, 'focus');
  // Phones report the cursor of the tap before the selection.
  report({ start: 1, end: 1 });
  selects(WHOLE);
  report(WHOLE);
  selects(undefined);
  // A second tap.
  report({ start: 1, end: 1 });
  selects(undefined);
  for (const typed of ['5', '50', '5']) {
    fireEvent.changeText(field, typed);
    selects(undefined);
  }
  // On phones, the field keeps the focus while a button is tapped.
  fireEvent.press(screen.getByText('50'));
  selects({ start: 0, end: 2 });
  fireEvent.changeText(field, '7');
  selects(undefined);
});

it.each([
  ['moves the cursor', 'selectionChange', { nativeEvent: { selection: { start: 0, end: 0 } } }],
  ['finds the cursor there', 'press', undefined],
])('takes the first tap after the keyboard was closed for a first one, where it %s', (_, name, event) => {
  render(<Items />);
  const field = screen.getByLabelText('Items');
  const tapAgain = () => {
    fireEvent(field, name, event);
    return field.props.selection;
  };
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '3');
  expect(tapAgain()).toBeUndefined();
  // The phone's back button closes the keyboard without a blur, and no focus follows.
  act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
  expect(tapAgain()).toEqual(WHOLE);
});

it('goes on with a number after a look at another app, from which the keyboard comes back by itself', () => {
  render(<Items />);
  const field = screen.getByLabelText('Items');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, '1');
  act(() => void DeviceEventEmitter.emit('keyboardDidHide'));
  // Android tells of the text first, then of the cursor behind it.
  fireEvent.changeText(field, '12');
  fireEvent(field, 'selectionChange', { nativeEvent: { selection: { start: 2, end: 2 } } });
  expect(field.props.selection).toBeUndefined();
});
