import {
  CancelledError,
  type FetchQueryOptions,
  type QueryClient,
  type QueryFunction,
  type QueryKey,
} from '@tanstack/react-query';
import { ApiError } from '../network/ApiError';
import { readNow } from './readNow';

/** How long to wait before each further look, while the write does not show yet. */
const PAUSES_MS = [700, 1500, 3000];

/**
 * The limit for all looks together. A page that reads in between cuts a pause short, and the pause then begins anew.
 */
const LIMIT_MS = 5000;

/**
 * Reads how things stand after a write, on a server whose reads may lag a moment behind. It looks again until `isShown`
 * finds the write or, without `isShown`, until there is any answer. The last answer counts in any case, and `shows`
 * says whether it holds the write. For the query cache this is one read: pages keep what they show, and join it.
 */
export async function readResult<Answer, Key extends QueryKey>(
  queries: QueryClient,
  query: FetchQueryOptions<Answer, Error, Answer, Key>,
  isShown?: (answer: NoInfer<Answer>) => boolean,
): Promise<{ answer: Answer; shows: boolean }> {
  const ask = query.queryFn as QueryFunction<Answer, Key>;
  // Some servers answer null for what they don't know.
  const shows = isShown ?? ((answer) => answer !== null);
  const pauses = [...PAUSES_MS];
  // Not the phone's clock, which may be put right meanwhile.
  const endsAt = performance.now() + LIMIT_MS;
  let isLast = false;
  let isOver = false;
  let looks = 0;

  const look: QueryFunction<Answer, Key> = async (context) => {
    const turn = ++looks;
    const isDropped = () => isOver || turn !== looks;
    for (;;) {
      isLast ||= pauses.length === 0 || performance.now() >= endsAt;
      try {
        const answer = await ask(context);
        if (isLast || isDropped() || shows(answer)) return answer;
      } catch (error) {
        const isMissing = error instanceof ApiError && error.status === 404;
        if (isLast || isDropped() || isShown || !isMissing) throw error;
      }
      const pauseMs = Math.min(pauses[0] ?? 0, endsAt - performance.now());
      await new Promise((resolve) => setTimeout(resolve, pauseMs));
      // Another customer may be served by now.
      if (isDropped()) throw new CancelledError();
      pauses.shift();
    }
  };

  try {
    for (;;) {
      const answer = await readNow(queries, { ...query, queryFn: look });
      // This may be the answer to a page that has read the same meanwhile, and only once.
      if (shows(answer) || isLast) return { answer, shows: shows(answer) };
    }
  } finally {
    // The cache may call `look` again later, which then reads only once.
    isOver = true;
  }
}
