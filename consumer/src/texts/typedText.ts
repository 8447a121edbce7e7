/** The beginning of typed text, at most so many characters long. An emoji at the end is kept whole or left out. */
export const cutText = (text: string, length: number): string =>
  text.slice(0, length).replace(text.length > length ? /[\ud800-\udbff]$/ : '', '');

/** What a field for whole numbers takes of a typed or pasted text. */
export const digitsOf = (text: string): string => text.replace(/\D/g, '');

/**
 * What a price field in shillings takes of a typed or pasted text, at most 14 digits. A decimal tail goes first: of
 * "150,000.00" the digits alone would be a hundred times too much.
 */
export const wholeShillings = (text: string): string => digitsOf(text.replace(/[.,]\d{0,2}\D*$/, '')).slice(0, 14);
