import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { AmountInput } from './AmountInput';
import { amountToType, typedAmount } from './typedAmount';

it.each<[typed: string, inShillings: string | undefined, withCents: string | undefined]>([
  ['', '', ''],
  ['  ', '', ''],
  ['20000', '20000', '20000'],
  ['020000', '20000', '20000'],
  ['0', '0', '0'],
  ['1,500', '1500', '1500'],
  ['20,000', '20000', '20000'],
  ['20 000', '20000', '20000'],
  ['1\u00a0500\u202f000', '1500000', '1500000'],
  ['1.500.000', '1500000', '1500000'],
  ['20.000', '20000', undefined],
  ['100000.00', '100000', '100000'],
  ['100000.', '100000', '100000'],
  ['2,000,000.00', '2000000', '2000000'],
  ['12.50', undefined, '12.50'],
  ['1.5', undefined, '1.5'],
  ['1,250.75', undefined, '1250.75'],
  ['UGX 20,000', '20000', '20000'],
  ['20,000 ugx', '20000', '20000'],
  ['Shs. 20,000', '20000', '20000'],
  ['20,000 shs', '20000', '20000'],
  ['20,000Ushs.', '20000', '20000'],
  ['20,000/=', '20000', '20000'],
  ['UGX 45,000/=', '45000', '45000'],
  ['٢٠,٠٠٠', '20000', '20000'],
  // The user may have meant something else by these.
  ['12,50', undefined, undefined],
  ['100000,00', undefined, undefined],
  ['1,50,000', undefined, undefined],
  ['0,500', undefined, undefined],
  ['1,500.000', undefined, undefined],
  ['12.505', '12505', undefined],
  ['1234.567', undefined, undefined],
  ['20 000 30 000', undefined, undefined],
  ['20k', undefined, undefined],
  ['-500', undefined, undefined],
  ['1e5', undefined, undefined],
  ['USD 20,000', undefined, undefined],
  ['UGX', undefined, undefined],
  ['shs', undefined, undefined],
  ['abc', undefined, undefined],
])('reads "%s" as %s, and with cents as %s', (typed, inShillings, withCents) => {
  expect(typedAmount(typed)).toBe(inShillings);
  expect(typedAmount(typed, { cents: true })).toBe(withCents);
});

it('takes no amount of another currency', () => {
  const dollars = { cents: true, currency: 'USD' };
  expect(['USD 2,000.50', '2000/=', 'UGX 2,000'].map((typed) => typedAmount(typed, dollars))).toEqual([
    '2000.50',
    undefined,
    undefined,
  ]);
});

it.each([
  ['21500.00', '21500'],
  [21500.5, '21500.5'],
  [null, ''],
])('opens the amount %j of the server as "%s"', (amount, text) => {
  expect(amountToType(amount)).toBe(text);
});

function Price() {
  const [price, setPrice] = useState('');
  return <AmountInput label="Price" value={price} onChange={setPrice} error={price === '5' ? 'Too low' : undefined} />;
}

it('keeps what is typed, and says what is wrong with it once it is left', () => {
  render(<Price />);
  const field = screen.getByLabelText('Price');
  fireEvent(field, 'focus');
  for (const typed of ['2', '20', '200', '2000', '20000']) fireEvent.changeText(field, typed);
  screen.getByText('UGX 20,000');
  fireEvent.changeText(field, '20,0');
  expect(field).toHaveProp('value', '20,0');
  expect(screen.queryByText(/^Enter|^UGX/)).toBeNull();
  fireEvent(field, 'blur');
  screen.getByText('Enter a whole amount, such as 20,000.');
  fireEvent.changeText(field, '5');
  screen.getByText('Too low');
});

it.each([
  ['0', 'Enter an amount above zero.'],
  ['0.00', 'Enter an amount above zero.'],
  ['0.50', undefined],
])('says of the price "%s", once it is left: %s', (typed, reason) => {
  render(<AmountInput aboveZero cents label="Price" value={typed} onChange={jest.fn()} />);
  const field = screen.getByLabelText('Price');
  fireEvent(field, 'focus');
  expect(screen.queryByText(/^Enter/)).toBeNull();
  fireEvent(field, 'blur');
  expect(screen.queryByText(/^Enter/)?.props.children).toBe(reason);
});
