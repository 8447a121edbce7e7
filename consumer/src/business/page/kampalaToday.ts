import { serverNow } from '@marevo/ui';

const AHEAD_MS = 3 * 3_600_000;

/** The day in Uganda, as "2026-12-24", whatever the phone's time zone. */
export const kampalaToday = (now = serverNow()): string => new Date(now + AHEAD_MS).toISOString().slice(0, 10);

/** The month in Uganda, as "2026-12". */
export const monthNow = (now = serverNow()): string => kampalaToday(now).slice(0, 7);
