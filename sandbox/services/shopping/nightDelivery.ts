import { stateOf, type World } from '../../server/World';

const HOUR = 3_600_000;
const KAMPALA = 3 * HOUR;

/** The hours during which a delivery costs more; none in most worlds, so that their prices hold at any time. */
export const nightIn = stateOf(() => ({ from: 0, to: 0 }));

/** Whether goods come to the door at night, too, as they do in worlds in which the night has its price. */
export function isBroughtAtNight(world: World): boolean {
  const { from, to } = nightIn(world);
  return from !== to;
}

const EXTRA = 4_000;

/** What a delivery at once costs on top of its price: nothing by day. */
export function nightExtra(world: World): number {
  const { from, to } = nightIn(world);
  const hour = ((world.now() + KAMPALA) / HOUR) % 24;
  const isNight = from <= to ? from <= hour && hour < to : from <= hour || hour < to;
  return isNight ? EXTRA : 0;
}

/** Between eight and twelve on the next day. */
export function nextMorning(world: World) {
  const midnight = Math.ceil((world.now() + KAMPALA) / (24 * HOUR)) * 24 * HOUR - KAMPALA;
  const at = (hour: number) => new Date(midnight + hour * HOUR).toISOString();
  return { earliest: at(8), latest: at(12) };
}
