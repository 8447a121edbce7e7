import type { World } from '../../server/World';
import { SERVICES } from './deliveryPrices';
import { isBroughtAtNight } from './nightDelivery';
import { inDaytime } from './stationView';

const HOUR = 3_600_000;
const USUAL_HOURS = 4;

interface Way {
  /** When the shop begins with the goods. */
  from: string;
  service: string;
  isInterCity?: boolean;
}

/** When goods are at the door. Another town is a day away. */
export function goodsArrival(world: World, { from, service, isInterCity }: Way) {
  const hours = SERVICES.find((one) => one.service === service)?.hours ?? USUAL_HOURS;
  const road = isInterCity ? 24 : 0;
  const after = (ahead: number) => new Date(Date.parse(from) + (road + ahead) * HOUR).toISOString();
  const soonest = { earliest: after(hours / 2), latest: after(hours) };
  return isBroughtAtNight(world) ? soonest : inDaytime(soonest);
}
