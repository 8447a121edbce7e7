import { SHARED_LISTS } from './answeredLists';

/**
 * Puts an empty list wherever an answer has null for one of these, or of those that clients share: some servers write an
 * empty one so. It changes the answer itself, since a copy of a long one takes its time on a cheap phone.
 */
export function withEmptyLists<Answer>(answer: Answer, lists: ReadonlySet<string>): Answer {
  if (Array.isArray(answer)) {
    for (const one of answer) withEmptyLists(one, lists);
  } else if (typeof answer === 'object' && answer !== null) {
    for (const [name, value] of Object.entries(answer)) {
      if (value !== null) withEmptyLists(value, lists);
      else if (lists.has(name) || SHARED_LISTS.has(name)) Reflect.set(answer, name, []);
    }
  }
  return answer;
}
