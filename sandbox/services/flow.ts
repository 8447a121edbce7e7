import { randomUUID } from 'node:crypto';
import { Refusal } from '../server/Refusal';
import { stateOf, type World } from '../server/World';

const LIFE_SECONDS = 10 * 60;

/**
 * Something that a person begins in one call and finishes in another, such as a sign-in.
 * A secret token stands for it, for ten minutes or until it is finished.
 */
export function flow<Data>() {
  const openIn = stateOf(() => new Map<string, { data: Data; endsAt: number }>());
  return {
    begin(world: World, data: Data): string {
      const token = randomUUID();
      openIn(world).set(token, { data, endsAt: world.now() + LIFE_SECONDS * 1000 });
      return token;
    },
    read(world: World, token: unknown): Data {
      const found = openIn(world).get(String(token));
      if (found && found.endsAt > world.now()) return found.data;
      throw new Refusal(410, 'This step has expired. Start again.', { code: 'AUTH_FLOW_EXPIRED' });
    },
    finish(world: World, token: unknown): void {
      openIn(world).delete(String(token));
    },
  };
}
