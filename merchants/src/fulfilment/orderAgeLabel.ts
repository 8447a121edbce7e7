import { serverNow } from '@marevo/ui';

const MINUTE_MS = 60_000;

/** How long ago an order was placed, such as "Placed 2 h 5 min ago". */
export function orderAgeLabel(placedAt: string, now = serverNow()): string {
  const minutes = Math.floor((now - Date.parse(placedAt)) / MINUTE_MS);
  // Also true if the time can't be read.
  if (!(minutes >= 1)) return 'Placed just now';
  const hours = Math.floor(minutes / 60);
  if (hours === 0) return `Placed ${minutes} min ago`;
  return hours < 24 ? `Placed ${hours} h ${minutes % 60} min ago` : `Placed ${Math.floor(hours / 24)} d ago`;
}
