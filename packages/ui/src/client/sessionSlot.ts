/** Returns whether the session is still the one under which the guard was made. */
export type SessionGuard = () => boolean;

/**
 * The one session under which a client sends its calls. Each change counts as another session, also when an equal record
 * follows, so no answer crosses from one customer to the next.
 */
export function sessionSlot<Session>(first: Session) {
  let session = first;
  let revision = 0;
  let isEnding = false;
  let reads = new AbortController();
  return {
    /** The record is replaced, never changed, so a call can keep the one it began with. */
    current: () => session,
    revision: () => revision,
    replace(next: Session): void {
      session = next;
      revision += 1;
      isEnding = false;
      const ended = reads;
      reads = new AbortController();
      ended.abort();
    },
    /** For `trackedFetchText`: the reads of this session end with it. */
    endOfSession: () => reads.signal,
    /** Lets the calls end that are on their way, and allows no new ones. */
    refuseNewCalls(): void {
      isEnding = true;
    },
    takesNewCalls: () => !isEnding,
    /** Take a guard before a wait. If it returns false afterwards, somebody else is being served: drop the result. */
    captureGuard(): SessionGuard {
      const captured = revision;
      return () => captured === revision;
    },
  };
}
