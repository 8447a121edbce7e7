import { isRecord } from '@marevo/ui/client';

/** The value as a record; null for a list and for anything else. Farm answers are read strictly, field by field. */
export const recordOf = (value: unknown): Record<string, unknown> | null => (isRecord(value) ? value : null);

export const isFilled = (value: unknown, longest = Number.POSITIVE_INFINITY): value is string =>
  typeof value === 'string' && value.trim() !== '' && value.length <= longest;

export const isTextOrNull = (value: unknown): value is string | null => value === null || typeof value === 'string';

export const isCount = (value: unknown, least = 0): value is number =>
  Number.isSafeInteger(value) && Number(value) >= least;

/** All rows of a list; null if one of them is malformed or comes twice. */
export function rowsOf<Row extends { id: string }>(list: unknown, rowOf: (entry: unknown) => Row | null): Row[] | null {
  if (!Array.isArray(list)) return null;
  const rows = list.map(rowOf);
  return rows.every((row) => row !== null) && new Set(rows.map(({ id }) => id)).size === rows.length ? rows : null;
}
