import { idOf } from './idOf';

let made = 0;

/** Tells records apart. */
export function newId(kind: string): string {
  made += 1;
  return idOf(`${kind}-${made}`);
}
