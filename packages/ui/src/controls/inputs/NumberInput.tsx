import type { ComponentProps } from 'react';
import { TextInput } from './TextInput';

/** A text field that always opens the keypad for decimal numbers. Its value stays text. */
export function NumberInput(props: ComponentProps<typeof TextInput>) {
  // An input mode beats a keyboard type, so this overrides whichever of the two the caller gives.
  return <TextInput {...props} inputMode="decimal" />;
}
