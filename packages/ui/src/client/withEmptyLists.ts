import { isRecord } from '../network/isRecord';
import { ANSWERED_LISTS } from './answeredLists';

const LISTS = new Map(Object.entries(ANSWERED_LISTS));

const NONE: readonly string[] = [];

/** The lists that were filled in, each with what the server had written. */
const filledIn = new WeakMap<object, unknown>();

/** For `JSON.stringify`: writes an answer as it came, without the lists that were filled in. */
export const asItCame = (_name: string, value: unknown): unknown =>
  Array.isArray(value) && filledIn.has(value) ? filledIn.get(value) : value;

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

/** Fills in the missing lists of a record, or of each row of a list. */
function fill(value: unknown, lists: readonly string[]): void {
  if (Array.isArray(value)) {
    for (const row of value) fill(row, lists);
  } else if (isRecord(value)) {
    for (const [name, held] of Object.entries(value)) {
      // `data` holds what people have typed into a form, and goes back to the server as it came.
      if (typeof held === 'object' && name !== 'data') fill(held, LISTS.get(name) ?? NONE);
    }
    for (const name of lists) {
      if (value[name] != null) continue;
      const list: unknown[] = [];
      filledIn.set(list, value[name]);
      value[name] = list;
    }
  }
}
