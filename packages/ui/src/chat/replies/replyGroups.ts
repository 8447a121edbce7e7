import type { ReplyTemplate } from './replyTemplate';

export interface ReplyGroup {
  heading: string;
  replies: ReplyTemplate[];
}

interface ReplyChoice {
  saved: ReplyTemplate[];
  /** The groups leave these out, since the screen offers them already. */
  quick: ReplyTemplate[];
  /** Leaves out the app's own replies that still miss details. */
  simple: boolean;
}

/** The saved replies to offer, by category in the order of their first replies. */
export function replyGroups({ saved, quick, simple }: ReplyChoice): ReplyGroup[] {
  const groups = new Map<string, ReplyTemplate[]>();
  for (const reply of saved) {
    const isQuick = quick.some(({ id }) => id === reply.id);
    const isReady = !simple || reply.own || reply.missing.length === 0;
    if (isQuick || reply.usable === false || !isReady) continue;
    const heading = reply.category ?? 'More replies';
    groups.set(heading, [...(groups.get(heading) ?? []), reply]);
  }
  return [...groups].map(([heading, replies]) => ({ heading, replies }));
}
