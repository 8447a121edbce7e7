import { randomUUID } from 'node:crypto';
import type { Content } from '../server/answer';
import { stateOf, type World } from '../server/World';

/** Pictures and the like, by the last part of their link. */
export const storedFilesIn = stateOf(() => new Map<string, Content>());

/** The type of a picture, read from its first bytes: the type that a client names may be wrong. */
export function photoType(data: Buffer): 'image/jpeg' | 'image/png' | undefined {
  if (data.subarray(0, 3).equals(Buffer.from([0xff, 0xd8, 0xff]))) return 'image/jpeg';
  if (data.subarray(0, 4).equals(Buffer.from([0x89, 0x50, 0x4e, 0x47]))) return 'image/png';
  return undefined;
}

/** Keeps a file and returns its link. Nobody can guess it, since pictures load without a token. */
export function storeFile(world: World, file: Content): string {
  const name = randomUUID();
  storedFilesIn(world).set(name, file);
  return `/files/${name}`;
}
