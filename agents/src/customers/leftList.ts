import { perSignIn } from '@marevo/ui/writes';

interface LeftList {
  /** What the agent has typed. */
  text: string;
  listPage?: string;
  at: number;
  /** What the list searches for when it opens next, in place of `text`. */
  name?: string;
}

/** What the agent looked for, and where they were in the list, when they left it for another tab. */
export const leftList = perSignIn((): LeftList => ({ text: '', at: 0 }));

/** The list of customers opens next with this name searched for, and only once: the agent hasn't typed it. */
export const searchNextFor = (name: string): void => void Object.assign(leftList(''), { name });
