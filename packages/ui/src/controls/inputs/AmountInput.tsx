import { type ComponentProps, useState } from 'react';
import { formatMoneyText } from '../../format/formatUgx';
import { CountInput } from './CountInput';
import { TextInput } from './TextInput';
import { type AmountKind, typedAmount } from './typedAmount';

/** A `maxLength` would make "1,000,0" of a pasted "1,000,000". */
type TextOnly = 'onChange' | 'onChangeText' | 'keyboardType' | 'inputMode' | 'maxLength';

interface AmountInputProps extends Omit<ComponentProps<typeof TextInput>, TextOnly>, AmountKind {
  /** As typed. `typedAmount` reads it when it is reviewed or sent. */
  value: string;
  onChange: (typed: string) => void;
  /** For a price: nothing is sold for 0. */
  aboveZero?: boolean;
  /** The amount may stand there without having been typed: what is typed takes its place, as in a `CountInput`. */
  isGiven?: boolean;
}

/**
 * A field for an amount of money. It keeps what is typed, and shows below how much that is, since many digits are hard
 * to count. Once the user has left the field, it says why a text can't be taken.
 */
export function AmountInput({
  value,
  onChange,
  cents = false,
  currency = 'UGX',
  aboveZero = false,
  isGiven = false,
  helperText,
  error,
  ...rest
}: AmountInputProps) {
  const amount = typedAmount(value, { cents, currency });
  const problem = amount === undefined ? UNREAD[cents ? 'cents' : 'whole'] : aboveZero && amount === '0' && ZERO;
  const inWords = amount ? formatMoneyText(amount, currency) : undefined;
  // Chosen once: another field in its place would lose the focus while the user types.
  const [Field] = useState(() => (isGiven ? CountInput : TextInput));
  return (
    <Field
      {...rest}
      value={value}
      onChangeText={onChange}
      inputMode={cents ? 'decimal' : 'numeric'}
      helperText={helperText ?? (inWords === `${currency} ${value.trim()}` ? undefined : inWords)}
      // No error while the user types: on the way to "20,000" the field holds "20,0", and on the way to "0.50" a "0".
      error={problem ? undefined : error}
      problem={problem ? error || problem : undefined}
    />
  );
}

const UNREAD = {
  whole: 'Enter a whole amount, such as 20,000.',
  cents: 'Enter an amount, such as 20,000 or 12.50.',
};
const ZERO = 'Enter an amount above zero.';
