import { randomUUID } from 'node:crypto';
import type { Content } from '../server/answer';
import { stateOf, type World } from '../server/World';

/** Pictures and the like, by the last part of their link. */
export const storedFilesIn = stateOf(() => new Map<string, Content>());

/** Answers the link. Pictures load without a token, so nobody can guess it. */
export function storeFile(world: World, file: Content): string {
  const name = randomUUID();
  storedFilesIn(world).set(name, file);
  return `/files/${name}`;
}
