// The server sends blocks in many versions. A field of an unexpected type counts as missing.

type Fields = Record<string, unknown>;

export const textOf = (value: unknown): string => (typeof value === 'string' ? value : '');

export const numberOf = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;

/** The records in a list. Anything else in it is left out. */
export const recordsOf = (value: unknown): Fields[] =>
  Array.isArray(value) ? value.filter((one) => typeof one === 'object' && one !== null) : [];

export const textsOf = (value: unknown): string[] =>
  Array.isArray(value) ? value.filter((one) => typeof one === 'string') : [];

/** An amount without which the block can't be shown. Fails if it is missing. */
export function amountOf(value: unknown): number | string {
  if (typeof value === 'number' || (typeof value === 'string' && value !== '')) return value;
  throw new Error('A block lacks its amount.');
}
