import { text } from '../../server/fields';
import { Refusal } from '../../server/Refusal';

const DAY = /^\d{4}-\d\d-\d\d$/;

/** A day such as 2026-12-04, as somebody typed it; null if nothing was typed. */
export function day(value: unknown): string | null {
  const written = text(value);
  if (!written) return null;
  if (!DAY.test(written) || Number.isNaN(Date.parse(written))) throw new Refusal(400, 'Write dates as 2026-12-04.');
  return written;
}
