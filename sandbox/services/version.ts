import { Refusal } from '../server/Refusal';

/** Refuses a change that was made on an older version of the record. */
export function checkVersion(record: { version: number | null }, expected: unknown): void {
  if (record.version === expected) return;
  throw new Refusal(409, 'This was changed meanwhile. Open it again to see the latest.', { code: 'VERSION_CONFLICT' });
}
