import { typedAmount } from './typedAmount';

/** The unit of "40 bags", but not the end of "2 dozen" or "5k", which stand for a larger number. */
const UNIT = /(?<=\d)\s*(?!doz|hundred|thousand|million)[a-z]{3,}\s*$/i;

/**
 * The whole number that was typed or pasted, in plain digits: "1250" for "1,250", and "10" for "10.00". Empty when
 * nothing was typed, and undefined for what is no whole number, or can't be read surely: "2.5" is not 25.
 */
export function typedCount(text: string): string | undefined {
  const digits = typedAmount(text.replace(UNIT, ''), { cents: true, currency: '' });
  return digits?.includes('.') ? undefined : digits;
}

/** What to say below a field whose number can't be read. */
export const countProblem = (text: string): string | undefined =>
  typedCount(text) === undefined ? 'Enter a whole number.' : undefined;
