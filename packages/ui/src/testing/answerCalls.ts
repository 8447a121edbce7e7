import { RequestTimeoutError } from '../network/networkErrors';
import { forgetSignIn } from '../writes/perSignIn';
import { forgetRecordWork } from '../writes/records/RecordWork';

export interface SentCall {
  /** Such as "POST /consumer/cart/items". */
  call: string;
  /** What stood behind the "?". */
  query: string;
  // biome-ignore lint/suspicious/noExplicitAny: a test knows what it sent
  body: any;
}

/** A value is sent as JSON; a function may also fail, wait, or return a `Response`. */
type Answer = unknown | ((sent: SentCall) => unknown);

/** Answers by call; a test may change them on the way. A call without one is refused with 404. */
export type Answers = Record<string, Answer>;

export const refusal = (status: number, error: string, body: object = {}) =>
  new Response(JSON.stringify({ error, ...body }), { status });

/** Like a connection that breaks after the server has done its work. */
export const noAnswer = (): never => {
  throw new TypeError('Network request failed');
};

/** Like an answer that takes too long: the connection itself stands, and a write may have arrived. */
export const lateAnswer = ({ call = '' }: Partial<SentCall> = {}) =>
  Object.assign(new Response(), { text: () => Promise.reject(new RequestTimeoutError(!call.startsWith('GET '))) });

/** Leaves out empty lists, as some servers do. A whole answer, and a row of a list, stay. */
const withoutEmptyLists = (name: string, value: unknown) =>
  Array.isArray(value) && value.length === 0 && !/^\d*$/.test(name) ? undefined : value;

/** Stands in for a new server from now on. What arrives is noted in `sent`, its path without the `prefix` given. */
export function answerCalls(answers: Answers, prefix?: RegExp) {
  forgetSignIn();
  forgetRecordWork();
  const sent: SentCall[] = [];
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input, { method = 'GET', body } = {}) => {
    const { pathname, search } = new URL(String(input));
    const path = prefix ? pathname.replace(prefix, '') : pathname;
    const one = { call: `${method} ${path}`, query: search.slice(1), body: body ? JSON.parse(String(body)) : null };
    sent.push(one);
    if (!Object.hasOwn(answers, one.call)) return refusal(404, `The test answers no ${one.call}.`);
    const given = answers[one.call];
    const answer = typeof given === 'function' ? await given(one) : given;
    return answer instanceof Response ? answer : new Response(JSON.stringify(answer ?? null, withoutEmptyLists));
  });
  return { sent, calls: (call: string) => sent.filter((one) => one.call === call) };
}
