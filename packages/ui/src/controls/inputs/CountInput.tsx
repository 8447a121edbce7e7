import type { ComponentProps } from 'react';
import { TextInput } from './TextInput';
import { useReplacing } from './useReplacing';

interface CountInputProps extends ComponentProps<typeof TextInput> {
  /** As typed. `typedCount` reads a number when it is used. */
  value: string;
  /** False while what the user types must not take the place of `value`. */
  isStanding?: boolean;
  /** Each tap selects the whole number, not only the first. */
  selectsAgain?: boolean;
}

/**
 * A field for a number, date or name that stands there already without having been typed. What the user types takes its
 * place, so that nobody gets 13 in place of 3.
 */
export function CountInput({ inputMode = 'numeric', isStanding, selectsAgain, ...rest }: CountInputProps) {
  return <TextInput {...rest} inputMode={inputMode} {...useReplacing({ ...rest, isStanding, selectsAgain })} />;
}
