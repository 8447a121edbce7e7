import type { AppKey } from '../appKey';
import { watchReturnLinks } from './googleReturnLinks';

/** The user has come back from Google's page. Each return is an object of its own. */
export interface GoogleReturn {
  /** Missing when Google's page ended in an error. */
  code?: string;
}

let waiting: GoogleReturn | undefined;
const listeners = new Set<() => void>();
const watches = new Map<AppKey, () => void>();

/** Call it when the app starts: a return may arrive before the screen that takes it is shown. */
export function watchGoogleReturns(app: AppKey): void {
  watches.get(app)?.();
  watches.set(app, watchReturnLinks(app, receive));
}

function receive(link: string): void {
  const query = /^[^?#]*\?([^#]*)/.exec(link)?.[1];
  waiting = { code: new URLSearchParams(query).get('marevo_google_code') || undefined };
  for (const listener of listeners) listener();
}

/** The latest return, until a screen takes it. */
export const waitingReturn = () => waiting;

export function clearWaitingReturn(): void {
  waiting = undefined;
}

/** Calls the listener at every return, until the returned function is called. */
export function onGoogleReturn(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
