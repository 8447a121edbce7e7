/** The beginning of typed text, with at most `length` characters. An emoji at the end is kept whole or left out. */
export const cutText = (text: string, length: number): string =>
  text.slice(0, length).replace(text.length > length ? /[\ud800-\udbff]$/ : '', '');
