import { isRecord } from '../network/isRecord';
import { ANSWERED_LISTS } from './answeredLists';

const LISTS = new Map(Object.entries(ANSWERED_LISTS));

const NONE: readonly string[] = [];

/**
 * Puts an empty list wherever the answer to this path has none: some servers leave out an empty one, or write null for it.
 * It changes the answer itself, since a copy of a long one takes its time on a cheap phone.
 */
export function withEmptyLists<Answer>(answer: Answer, path: string): Answer {
  // The first word only says which client asks.
  const [, , ...words] = path.replace(/\?.*/, '').split('/');
  const lists = words.reduce((known, word) => LISTS.get(`/${word}`) ?? known, NONE);
  fill(answer, lists);
  return answer;
}

/** The rows of a list stand under what the list stands under. */
function fill(value: unknown, lists: readonly string[]): void {
  if (Array.isArray(value)) {
    for (const row of value) fill(row, lists);
  } else if (isRecord(value)) {
    for (const [name, held] of Object.entries(value)) {
      if (typeof held === 'object') fill(held, LISTS.get(name) ?? NONE);
    }
    for (const name of lists) value[name] ??= [];
  }
}
