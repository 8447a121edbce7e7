import { formatDate, formatDateTime, formatTime } from '@marevo/ui';
import type { EstimateWindow } from '../records/orders/estimateWindow';
import { joined } from './joined';

/** Between which times something comes, by the clocks of Uganda. A missing end is left out. */
export const windowText = (window?: EstimateWindow | null, between = ' to '): string =>
  joined(
    [window?.earliest, window?.latest].map((time) => time && formatDateTime(time)),
    between,
  );

const HALF_A_DAY_MS = 12 * 60 * 60 * 1000;

/** A `windowText` for one line of a phone: within one day, or one night, the day is named once. */
export function arrivalText(window?: EstimateWindow | null): string {
  const { earliest, latest } = window ?? {};
  if (!earliest || !latest) return windowText(window);
  const isOneDay = formatDate(earliest) === formatDate(latest);
  const isShort = isOneDay || Date.parse(latest) - Date.parse(earliest) < HALF_A_DAY_MS;
  return isShort ? `${formatDateTime(earliest)} to ${formatTime(latest)}` : windowText(window);
}
