import type { ComponentProps } from 'react';
import { TextInput } from '../../controls/inputs/TextInput';
import { type FormHold, textOf } from './useValues';

interface FormTextProps extends FormHold, Omit<ComponentProps<typeof TextInput>, 'value' | 'onChangeText'> {
  /** The name of the form's value. */
  name: string;
}

/** A text field for one value of a form. */
export const FormText = ({ values, set, name, ...field }: FormTextProps) => (
  <TextInput {...field} value={textOf(values[name])} onChangeText={(text) => set(name, text)} />
);
