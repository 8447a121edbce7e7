import { createContext } from 'react';

type Watch = (onScroll: () => void) => () => void;

/** Tells when the page around has scrolled; answers how to stop. */
export const ScrollWatchContext = createContext<Watch>(() => () => undefined);

/** What a page that scrolls gives to those who watch it. */
export function makeScrollWatch() {
  const watchers = new Set<() => void>();
  const watch: Watch = (onScroll) => {
    watchers.add(onScroll);
    return () => void watchers.delete(onScroll);
  };
  const scrolled = () => {
    for (const onScroll of watchers) onScroll();
  };
  return { watch, scrolled };
}
