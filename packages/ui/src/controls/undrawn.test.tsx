import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { QuantityStepper } from '../commerce/QuantityStepper';
import { Button } from './buttons/Button';
import { Switch } from './inputs/Switch';
import { TextInput } from './inputs/TextInput';

const sent = jest.fn();
const removed = jest.fn();
const added = jest.fn();

function Order() {
  const [words, setWords] = useState('');
  const [quantity, setQuantity] = useState(2);
  const [isGift, setGift] = useState(false);
  const send = () => sent(words, quantity, isGift);
  return (
    <>
      <TextInput label="Words" value={words} onChangeText={setWords} onSubmitEditing={send} />
      <QuantityStepper value={quantity} onChange={setQuantity} onBelowMin={removed} />
      <Switch label="Gift" on={isGift} onChange={setGift} />
      {words !== 'closed' && <Button onPress={send}>Send</Button>}
      <Button onPress={() => added(quantity)}>{quantity === 2 ? 'Go to cart' : `Add ${quantity} to cart`}</Button>
    </>
  );
}

beforeEach(() => {
  jest.clearAllMocks();
  render(<Order />);
});

const type = (text: string) => () => fireEvent.changeText(screen.getByLabelText('Words'), text);
const submit = () => fireEvent(screen.getByLabelText('Words'), 'submitEditing');
const tap = (name: string) => () => fireEvent.press(screen.getByLabelText(name));
/** Hands over letters and taps as a busy phone does: nothing is drawn between them. */
const handOver = (...events: (() => void)[]) =>
  act(async () => {
    for (const event of events) event();
  });

const [less, more] = [tap('Decrease quantity'), tap('Increase quantity')];

it.each([
  ['acts on the last letter, too', [type('rice'), tap('Send')], ['rice', 2, false]],
  ['does so for the keyboard’s own key', [type('rice'), submit], ['rice', 2, false]],
  ['counts each of several taps', [more, more, more, tap('Send')], ['', 5, false]],
  ['removes nothing by a second "−"', [less, less, tap('Send')], ['', 1, false]],
  ['turns nothing off that the first of two taps turns on', [tap('Gift'), tap('Gift'), tap('Send')], ['', 2, true]],
])('%s', async (_, events, order) => {
  await handOver(...events);
  expect(sent.mock.calls).toEqual([order]);
  expect(removed).not.toHaveBeenCalled();
});

it('takes no tap on what has gone meanwhile, and goes on', async () => {
  await handOver(type('closed'), tap('Send'), more);
  expect(sent).not.toHaveBeenCalled();
  screen.getByLabelText('Quantity 3');
});

it('acts only while it says what its user saw, whatever is counted in it', async () => {
  await handOver(more, tap('Go to cart'));
  expect(added).not.toHaveBeenCalled();
  await handOver(more, tap('Add 3 to cart'));
  expect(added.mock.calls).toEqual([[4]]);
});
