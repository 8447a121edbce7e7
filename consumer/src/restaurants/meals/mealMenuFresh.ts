import { serverNow } from '@marevo/ui';

const FRESH_MS = 60_000;

/** The server's clock is known to about a second, so an answer may seem to come from just ahead. */
const TOLERANCE_MS = 5_000;

/** Whether people may order by an answer that the server worked out at `checkedAt`. */
export function mealMenuFresh(checkedAt: string | null | undefined, online: boolean, now = serverNow()): boolean {
  const age = now - Date.parse(checkedAt ?? '');
  return online && age >= -TOLERANCE_MS && age <= FRESH_MS;
}
