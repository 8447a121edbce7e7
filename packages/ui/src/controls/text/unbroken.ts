import type { ReactNode } from 'react';

const WITHOUT_BREAK = '\u00a0';

/**
 * Keeps a currency with its figure, so that an amount stands on one line. With `whole`, keeps the whole text on one
 * line.
 */
export function unbroken(text: ReactNode, whole = false): ReactNode {
  if (Array.isArray(text)) return text.map((part) => unbroken(part, whole));
  if (typeof text !== 'string') return text;
  return text.replace(whole ? / /g : /(?<=\bUGX) (?=[-\d])/g, WITHOUT_BREAK);
}
