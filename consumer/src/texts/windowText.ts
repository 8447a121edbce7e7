import { formatDateTime } from '@marevo/ui';
import type { EstimateWindow } from '../records/orders/estimateWindow';
import { joined } from './joined';

/** Between which times something comes, by the clocks of Uganda. A missing end is left out. */
export const windowText = (window?: EstimateWindow | null, between = ' to '): string =>
  joined(
    [window?.earliest, window?.latest].map((time) => time && formatDateTime(time)),
    between,
  );
