const LOCAL_DIGITS = 9;

/** Whether a stored number can be the typed one. Its beginning may be hidden, or written with the country's code. */
export function isNumberOf(stored: string | null | undefined, typed: string): boolean {
  const visible = /[\d\s]*$/.exec(stored ?? '')?.[0] ?? '';
  return digitsOf(typed).endsWith(digitsOf(visible).slice(-LOCAL_DIGITS));
}

const digitsOf = (text: string) => text.replace(/\D/g, '');
