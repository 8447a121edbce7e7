import { useCallback, useState } from 'react';
import type { FormValues } from '../../account/onboarding/partnerApplication';

/** Changes one value of a form. Several changes of one tap all take effect, each on top of the one before. */
export type SetValue = (name: string, value: unknown) => void;

/** What the pieces of a form are given. */
export interface FormHold {
  values: FormValues;
  set: SetValue;
}

/** Holds the values of a form while it is shown. `initial` is read when the form is made, and never again. */
export function useValues(initial: FormValues) {
  const [values, setValues] = useState(initial);
  const set: SetValue = useCallback((name, value) => setValues((now) => ({ ...now, [name]: value })), []);
  return { values, setValues, set };
}

/** A value as a text field shows it. */
export const textOf = (value: unknown): string => (value === undefined || value === null ? '' : String(value));
