let aheadMs = 0;

/** How far the server's clock is ahead of the phone's, in ms; 0 until an answer has told the time. */
export const serverAheadMs = (): number => aheadMs;

/**
 * The time as the server sees it, in ms since the epoch. Compare the server's times with it, since a phone's own clock
 * may be wrong by hours. Until an answer has told the time, it is the phone's.
 */
export const serverNow = (): number => Date.now() + aheadMs;

/** The server's clock showed the second in the answer's `Date` at some moment between `sentAt` and now. */
export function learnServerTime({ headers }: Response, sentAt: number): void {
  const second = Date.parse(headers.get('date') ?? '');
  // An answer with an age is a copy that was kept on the way, and has the date of its original.
  if (Number.isNaN(second) || headers.has('age')) return;
  const least = second - Date.now();
  const most = second + 1000 - sentAt;
  aheadMs = Math.min(Math.max(aheadMs, least), most);
}
