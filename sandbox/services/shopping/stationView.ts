import type { PickupPoint } from '../../records/pickupPoint';
import type { World } from '../../server/World';

const OPENS = 8;
const CLOSES = 20;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const KAMPALA = 3 * HOUR;

const clock = (hour: number) => `${String(hour).padStart(2, '0')}:00`;

/** A pickup point with its hours. All are open from eight to eight. */
export function stationView(world: World, { id, name, address }: PickupPoint) {
  const now = world.now() + KAMPALA;
  const hour = (now % DAY) / HOUR;
  const isOpen = hour >= OPENS && hour < CLOSES;
  const nextOpening = now - (now % DAY) + OPENS * HOUR + (hour < OPENS ? 0 : DAY) - KAMPALA;
  return {
    station: { id, name, address },
    status: isOpen ? 'OPEN' : 'CLOSED',
    today_hours: [{ opens_at: clock(OPENS), closes_at: clock(CLOSES) }],
    timezone: 'Africa/Kampala',
    exception: null,
    next_opening_at: new Date(nextOpening).toISOString(),
    is_open_now: isOpen,
    note: 'Hours may change on public holidays.',
  };
}
