import type { ComponentProps } from 'react';
import { TextInput } from '../controls/inputs/TextInput';
import { sanitizePin } from './sanitizePin';

interface PinInputProps
  extends Pick<ComponentProps<typeof TextInput>, 'id' | 'testID' | 'style' | 'editable' | 'onSubmitEditing'> {
  value: string;
  /** Receives digits only, at most `length` of them. */
  onChange: (pin: string) => void;
  label?: string;
  length?: number;
  /** Hides what is typed: for the user's own app PIN. */
  hidden?: boolean;
}

/** A field for a PIN or a code. */
export function PinInput({ onChange, label = '4-digit PIN', length, hidden, ...field }: PinInputProps) {
  return (
    <TextInput
      {...field}
      label={label}
      keyboardType="number-pad"
      secureTextEntry={hidden}
      autoComplete={hidden ? 'off' : undefined}
      onChangeText={(text) => onChange(sanitizePin(text, length))}
    />
  );
}
