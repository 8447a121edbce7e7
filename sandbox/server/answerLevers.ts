import { stateOf, type World } from './World';

export type Twist =
  /** The work is done, the answer does not arrive. */
  | { does: 'lose' }
  /** Nothing is done and the connection stays open. */
  | { does: 'keep silent' }
  /** The work is done at once, the answer waits. */
  | { does: 'wait'; ms: number }
  /** Nothing is done. */
  | { does: 'refuse'; status: number; body: unknown };

export interface AnswerLever {
  twist: Twist;
  /** Any method when missing. */
  method?: string;
  /** A path without query, where "*" stands for any text; any path when missing. */
  path?: string;
  /** How many more calls the lever meets. */
  times: number;
}

export const answerLeversIn = stateOf<AnswerLever[]>(() => []);

/** Whether a call goes to such a path, where "*" stands for any text. The query doesn't count. */
export function pathMatches(pattern: string, url: string): boolean {
  const [path = ''] = url.split('?', 1);
  const parts = pattern.split('*').map((part) => part.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'));
  return new RegExp(`^${parts.join('.*')}$`).test(path);
}

/** What a lever does to this call. If several levers fit, the one that was pulled first is used up first. */
export function takeTwist(world: World, method: string, url: string): Twist | undefined {
  const lever = answerLeversIn(world).find(
    (one) => one.times > 0 && (!one.method || one.method === method) && (!one.path || pathMatches(one.path, url)),
  );
  if (lever) lever.times -= 1;
  return lever?.twist;
}
