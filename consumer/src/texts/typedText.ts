/** The beginning of typed text, at most so many characters long. An emoji at the end is kept whole or left out. */
export const cutText = (text: string, length: number): string =>
  text.slice(0, length).replace(text.length > length ? /[\ud800-\udbff]$/ : '', '');
