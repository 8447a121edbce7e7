import { type ComponentProps, useState } from 'react';
import { formatNumber } from '../../format/formatUgx';
import { TextInput } from './TextInput';
import { type AmountKind, typedAmount } from './typedAmount';

/** A `maxLength` would make "1,000,0" of a pasted "1,000,000". */
type TextOnly = 'onChange' | 'onChangeText' | 'keyboardType' | 'inputMode' | 'maxLength';

interface AmountInputProps extends Omit<ComponentProps<typeof TextInput>, TextOnly>, AmountKind {
  /** As typed. `typedAmount` reads it when it is reviewed or sent. */
  value: string;
  onChange: (typed: string) => void;
}

/**
 * A field for an amount of money. It keeps what is typed, shows how much that is where many digits are hard to count,
 * and says why a text can't be read once its user has gone on.
 */
export function AmountInput({
  value,
  onChange,
  cents = false,
  currency = 'UGX',
  helperText,
  error,
  onFocus,
  onBlur,
  ...rest
}: AmountInputProps) {
  const [isTyping, setTyping] = useState(false);
  const amount = typedAmount(value, { cents, currency });
  const reason = cents ? 'Enter an amount, such as 20,000 or 12.50.' : 'Enter a whole amount, such as 20,000.';
  const isPlain = !amount || formatNumber(amount) === value.trim();
  return (
    <TextInput
      {...rest}
      value={value}
      onChangeText={onChange}
      inputMode={cents ? 'decimal' : 'numeric'}
      helperText={helperText ?? (isPlain ? undefined : `${currency} ${formatNumber(amount)}`)}
      // On the way to "20,000" stands "20,0", which is no mistake yet.
      error={amount === undefined ? (isTyping ? undefined : (error ?? reason)) : error}
      onFocus={(event) => {
        setTyping(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setTyping(false);
        onBlur?.(event);
      }}
    />
  );
}
