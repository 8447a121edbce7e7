import type { Restaurant } from '../../samples/restaurants';
import type { World } from '../../server/World';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const KAMPALA = 3 * 60 * MINUTE;
const SUNDAY = 0;

/**
 * A restaurant's opening hours from yesterday to the day after tomorrow. Nobody cooks on Sundays; some close after
 * midnight.
 */
function openingsAround(now: number, { hours: [opens, closes] }: Restaurant) {
  const today = Math.floor((now + KAMPALA) / DAY) * DAY;
  return [-1, 0, 1, 2].flatMap((days) => {
    const day = today + days * DAY;
    if (new Date(day).getUTCDay() === SUNDAY) return [];
    const start = day - KAMPALA + opens * MINUTE;
    return { start, end: start + (closes - opens) * MINUTE + (closes > opens ? 0 : DAY) };
  });
}

/** When a restaurant that is away cooks again; 0 if it is not away. */
const backFrom = (world: World, { awayDays = 0 }: Restaurant): number =>
  awayDays && Date.parse(world.openedAt) + awayDays * DAY;

/** Whether a restaurant takes orders now. */
export function isCooking(world: World, restaurant: Restaurant): boolean {
  if (restaurant.state !== 'byHours') return restaurant.state === 'open';
  const now = world.now();
  if (backFrom(world, restaurant) > now) return false;
  return openingsAround(now, restaurant).some(({ start, end }) => start <= now && now < end);
}

/** When a restaurant opens that is closed now. */
export function nextOpening(world: World, restaurant: Restaurant): string | null {
  if (isCooking(world, restaurant)) return null;
  const from = Math.max(world.now(), backFrom(world, restaurant));
  const next = openingsAround(from, restaurant).find(({ start }) => start > from);
  return next ? new Date(next.start).toISOString() : null;
}
