import { normalizeConsumerRegistrationPhone } from '../account/signUp/normalizeConsumerRegistrationPhone';

/** Whether this is a whole Ugandan number, which can be asked to pay. */
export const isPayingNumber = (typed: string): boolean =>
  normalizeConsumerRegistrationPhone(typed)?.startsWith('+256') === true;

/**
 * The texts of a field for a number that pays. While the user types, a hint says what is missing; once they leave the
 * field, it becomes an error. Coming only then, it would move "Pay" away from the mouse that is clicking it.
 */
export function payingNumberNotes(typed: string) {
  const isMissing = typed.trim() !== '' && !isPayingNumber(typed);
  const text = isMissing ? 'Type a whole Ugandan number, for example 0701 234 567.' : undefined;
  return { helperText: text, problem: text };
}
