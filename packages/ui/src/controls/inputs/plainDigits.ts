/**
 * A number as its user sees it: chat apps put invisible marks of the writing direction around one, and the keyboards of some
 * languages type ٠١٢.
 */
export const plainDigits = (text: string): string =>
  text
    .replace(/[\u200e\u200f\u202a-\u202e\u2066-\u2069]/g, '')
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, (digit) => String(digit.charCodeAt(0) % 16));
