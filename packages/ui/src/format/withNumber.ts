const RIGHT_TO_LEFT = /[\u0590-\u08ff\ufb1d-\ufdff\ufe70-\ufefc]/;

/** As in "Sarah (0701 234 567)". Without a mark, the parts of a number behind a name in Arabic letters are drawn in reverse. */
export function withNumber(name: string, number?: string | null): string {
  if (!number) return name;
  return `${name}${RIGHT_TO_LEFT.test(name) ? '\u200e' : ''} (${number})`;
}
