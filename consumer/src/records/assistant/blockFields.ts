// Blocks come from the server in many versions: what has another type than expected counts as missing.

type Fields = Record<string, unknown>;

export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

export const numberOf = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** The records of a list. */
export const recordsOf = (value: unknown): Fields[] =>
  Array.isArray(value) ? value.filter((one) => typeof one === 'object' && one !== null) : [];

export const textsOf = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((one) => typeof one === 'string') : [];

/** An amount that the block can't do without. */
export function amountOf(value: unknown): number | string {
  if (typeof value === 'number' || (typeof value === 'string' && value !== '')) return value;
  throw new Error('A block lacks its amount.');
}
