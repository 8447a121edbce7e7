const PRICE = /^\d+(\.\d{1,2})?$/;

/** What the server takes no more of: a trillion shillings. */
export const TOO_MANY_CENTS = 10 ** 14;

/** A price as a shop or a buyer types it, in whole cents; undefined while it is none. */
export function priceInCents(typed: string): number | undefined {
  const text = typed.trim();
  const cents = PRICE.test(text) ? Math.round(Number(text) * 100) : 0;
  return cents > 0 && cents < TOO_MANY_CENTS ? cents : undefined;
}
