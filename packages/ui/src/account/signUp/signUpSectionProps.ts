import type { SignUpChange, SignUpState } from './signUpState';

export interface SignUpSectionProps {
  form: SignUpState;
  change: (change: SignUpChange) => void;
  strict: boolean;
  locked: boolean;
}
