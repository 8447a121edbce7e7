import { digitsOf } from './digitsOf';

/**
 * What a price field in shillings takes of a typed or pasted text, at most 14 digits. A decimal tail goes first: of
 * "150,000.00" the digits alone would be a hundred times too much.
 */
export const wholeShillings = (text: string): string => digitsOf(text.replace(/[.,]\d{0,2}\D*$/, '')).slice(0, 14);
