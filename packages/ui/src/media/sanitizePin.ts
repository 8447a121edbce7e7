/** The digits of a text, at most `length` of them. The result stays text: a leading zero counts. */
export function sanitizePin(text: string, length = 4): string {
  return text.replace(/[^0-9]/g, '').slice(0, length);
}
