import { idOf } from './idOf';

let made = 0;

/** An id that no other record has. */
export function newId(kind: string): string {
  made += 1;
  return idOf(`${kind}-${made}`);
}
