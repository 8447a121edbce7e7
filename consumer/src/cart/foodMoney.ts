const AMOUNT = /^(\d+)(?:\.(\d{1,2}))?$/;

/** An amount of the server in whole cents; null for anything that is not exactly one. */
export function foodMoney(amount: unknown): number | null {
  if (typeof amount !== 'string' && typeof amount !== 'number') return null;
  const [, shillings, cents = ''] = AMOUNT.exec(String(amount)) ?? [];
  if (shillings === undefined) return null;
  const total = Number(shillings) * 100 + Number(cents.padEnd(2, '0'));
  return Number.isSafeInteger(total) ? total : null;
}
