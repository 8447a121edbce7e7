import type { ReactNode } from 'react';

/** True when the children are texts and numbers alone, which then need a text around them. */
export function isTextOnly(children: ReactNode): boolean {
  if (Array.isArray(children)) return children.every(isTextOnly);
  return children == null || ['string', 'number', 'boolean'].includes(typeof children);
}
