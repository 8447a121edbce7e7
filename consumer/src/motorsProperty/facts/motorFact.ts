import { formatNumber } from '@marevo/ui';

const NOT_PROVIDED = 'Not provided';

/** The number that a seller's value stands for, if it is one. */
export function factNumber(value: unknown): number | undefined {
  const isGiven = typeof value === 'number' || (typeof value === 'string' && value.trim() !== '');
  return isGiven && Number.isFinite(Number(value)) ? Number(value) : undefined;
}

/** A number as facts and prices show it. */
export const factNumberText = (value: number): string => formatNumber(value, 3);

/** Whatever a seller gave, as people read it. */
export function motorFact(value: unknown): string {
  if (typeof value === 'boolean') return value ? 'Yes' : 'No';
  if (typeof value === 'number' && Number.isFinite(value)) return factNumberText(value);
  return typeof value === 'string' && value.trim() !== '' ? value.replaceAll('_', ' ') : NOT_PROVIDED;
}
