const LONGEST = 14;

/** What a price field takes of a typed or pasted text: digits, and up to two decimals. */
export function typedPrice(typed: string): string {
  const [whole = '', ...parts] = typed.replace(/[^\d.]/g, '').split('.');
  const decimals = parts.length > 0 ? `.${parts.join('').slice(0, 2)}` : '';
  return whole.slice(0, LONGEST) + decimals;
}
