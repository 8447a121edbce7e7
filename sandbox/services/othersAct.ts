import type { OpenRoutes } from '../server/Family';
import { Refusal } from '../server/Refusal';
import { stateOf, type World } from '../server/World';
import { applicationsWaiting } from './acts/applications';
import { assetsWaiting } from './acts/assets';
import { businessOrdersWaiting } from './acts/businessOrders';
import { listingsWaiting } from './acts/listings';
import { professionalsWaiting } from './acts/professionals';
import { refundsWaiting } from './acts/refunds';
import { returnsWaiting } from './acts/returns';
import { supportWaiting } from './acts/support';
import type { Waiting } from './acts/Waiting';
import { wholesaleWaiting } from './acts/wholesale';
import { actsAlone } from './isPlayed';

/** Everything that may wait for an answer. Each subject has its own list in `acts/`. */
const LISTS: ((world: World) => Waiting[])[] = [
  applicationsWaiting,
  assetsWaiting,
  businessOrdersWaiting,
  listingsWaiting,
  professionalsWaiting,
  refundsWaiting,
  returnsWaiting,
  supportWaiting,
  wholesaleWaiting,
];

const SOON = 10;

interface Others {
  /** When each thing that waits is answered, in ms. */
  dueAt: Map<string, number>;
  /**
   * When the last call came in: what is new has waited since then. Infinity until the first call, so that what a world
   * begins with waits for good.
   */
  lastCallAt: number;
}

const othersIn = stateOf<Others>(() => ({ dueAt: new Map(), lastCallAt: Infinity }));

const nameOf = ({ lever, body, stage }: Waiting) => JSON.stringify([lever, body, stage]);

/** What waits now, and when each is answered. What no longer waits is forgotten: if it comes again, its time begins anew. */
function waitingSince(world: World, beganAt: number): { one: Waiting; name: string; at: number }[] {
  const others = othersIn(world);
  const known = others.dueAt;
  const all = LISTS.flatMap((list) => list(world)).map((one) => {
    const name = nameOf(one);
    return { one, name, at: known.get(name) ?? beganAt + (one.seconds ?? SOON) * 1000 };
  });
  others.dueAt = new Map(all.map(({ name, at }) => [name, at]));
  return all;
}

function pull(world: World, levers: OpenRoutes, { lever, body }: Waiting): void {
  try {
    const answer = levers[`POST /${lever}`];
    if (!answer) throw new Error(`There is no lever "${lever}".`);
    answer({ world, body, address: '', params: {}, query: {}, headers: {} });
  } catch (error) {
    // A refusal means that this can't be answered any more, so it stays as it is.
    if (!(error instanceof Refusal)) console.error(error);
  }
}

/**
 * Lets everybody answer whom no visitor plays: shops, sellers, Marevo. There is no timer: before each call, all that
 * was due happens at its own time, the earliest first, as if somebody had looked on.
 */
export function othersAct(world: World, levers: OpenRoutes): void {
  const others = othersIn(world);
  const now = world.now();
  let beganAt = others.lastCallAt;
  for (;;) {
    const [next] = waitingSince(world, beganAt)
      .filter(({ at }) => at <= now)
      .sort((one, other) => one.at - other.at);
    if (!next) break;
    const { one, name, at } = next;
    const late = (now - at) / 1000;
    world.skip(-late);
    const acts = !one.from || actsAlone(world, one.from, one.to ?? '');
    // Somebody whom a visitor plays doesn't answer now: the next call tries again.
    others.dueAt.set(name, acts ? Infinity : now + 1);
    if (acts) pull(world, levers, one);
    world.skip(late);
    beganAt = at;
  }
  others.lastCallAt = now;
}
