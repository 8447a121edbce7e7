import type { PickupPoint } from '../../records/pickupPoint';
import type { World } from '../../server/World';

const OPENS = 8;
const CLOSES = 20;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const KAMPALA = 3 * HOUR;

const hourAt = (time: number) => ((time + KAMPALA) % DAY) / HOUR;

const isOpenAt = (time: number) => hourAt(time) >= OPENS && hourAt(time) < CLOSES;

const nextOpening = (time: number) =>
  new Date(time - ((time + KAMPALA) % DAY) + OPENS * HOUR + (hourAt(time) < OPENS ? 0 : DAY)).toISOString();

interface TimeWindow {
  earliest: string;
  latest: string;
}

/**
 * Moves a time window that begins or ends at night to the next opening: nobody brings goods at night, takes them in or
 * hands them out.
 */
export function inDaytime({ earliest, latest }: TimeWindow): TimeWindow {
  const [begins, ends] = [Date.parse(earliest), Date.parse(latest)];
  if (isOpenAt(begins) && isOpenAt(ends)) return { earliest, latest };
  const opening = nextOpening(begins);
  return { earliest: opening, latest: new Date(Date.parse(opening) + ends - begins).toISOString() };
}

const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`;

/** A pickup point with its hours. All are open from eight to eight. */
export function stationView(world: World, { id, name, address }: PickupPoint) {
  const now = world.now();
  const isOpen = isOpenAt(now);
  return {
    station: { id, name, address },
    status: isOpen ? 'OPEN' : 'CLOSED',
    today_hours: [{ opens_at: clock(OPENS), closes_at: clock(CLOSES) }],
    timezone: 'Africa/Kampala',
    exception: null,
    next_opening_at: nextOpening(now),
    is_open_now: isOpen,
    note: 'Hours may change on public holidays.',
  };
}
