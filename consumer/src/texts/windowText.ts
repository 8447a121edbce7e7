import { formatDate, formatDateTime, formatTime } from '@marevo/ui';
import type { EstimateWindow } from '../records/orders/estimateWindow';
import { joined } from './joined';

/** Between which times something comes, by the clocks of Uganda. A missing end is left out. */
export const windowText = (window?: EstimateWindow | null, between = ' to '): string =>
  joined(
    [window?.earliest, window?.latest].map((time) => time && formatDateTime(time)),
    between,
  );

/** The same in one line of a phone: within one day, the day is named once. */
export const arrivalText = ({ earliest, latest }: { earliest: string; latest: string }): string =>
  formatDate(earliest) === formatDate(latest)
    ? `${formatDateTime(earliest)} to ${formatTime(latest)}`
    : windowText({ earliest, latest });
