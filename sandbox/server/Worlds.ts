import { randomBytes } from 'node:crypto';
import type { Situation } from './Family';
import { Refusal } from './Refusal';
import { World } from './World';

/** The world behind the plain paths, which `npm start` uses. */
export const DEMO = 'demo';

export class Worlds {
  private readonly worlds = new Map<string, World>();

  constructor(private readonly situations: Situation[]) {}

  open(name: string, id = randomBytes(6).toString('hex')): World {
    const parts = this.situations.filter((situation) => situation.name === name);
    if (parts.length === 0) {
      const names = [...new Set(this.situations.map((situation) => situation.name))];
      throw new Refusal(400, `There is no situation "${name}". There are: ${names.join(', ')}.`);
    }
    const world = new World(id);
    for (const part of parts) part.start(world);
    this.worlds.set(id, world);
    return world;
  }

  find(id: string): World {
    const world = this.worlds.get(id);
    if (world) return world;
    if (id === DEMO) return this.open(DEMO, DEMO);
    throw new Refusal(404, `There is no world "${id}".`);
  }

  /** Closing the demo world gives it a fresh start at its next call. */
  close(id: string): void {
    this.worlds.delete(id);
  }
}
