import type { PageScrolling } from './PageScrollContext';

/** Calls back once the page has not moved for `ms`. Returns a function that stops the waiting. */
export function whenAtRest(watch: PageScrolling['watch'], ms: number, then: () => void): () => void {
  const end = () => {
    clearTimeout(timer);
    stopWatching();
  };
  const timeUp = () => {
    end();
    then();
  };
  let timer = setTimeout(timeUp, ms);
  const stopWatching = watch(() => {
    clearTimeout(timer);
    timer = setTimeout(timeUp, ms);
  });
  return end;
}
