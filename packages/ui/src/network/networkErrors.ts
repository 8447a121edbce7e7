/** A write without an answer may have been done: a user who reads only "No connection" would do it a second time. */
export const IT_MAY_HAVE_GONE_THROUGH = 'It may have gone through: check the status before you try again.';

const MAY_HAVE_GONE_THROUGH = `No answer from Marevo in time. ${IT_MAY_HAVE_GONE_THROUGH}`;

export const CHECK_THE_DATE = 'Check the date and time of this phone.';

/**
 * What to tell the user when nothing gets through. A phone whose date has fallen back to 1970 trusts no server, however
 * good its connection is.
 */
export const unreachable = (text: string): string => (new Date().getFullYear() < 2026 ? CHECK_THE_DATE : text);

/** No answer arrived. */
export class NetworkUnavailableError extends Error {
  override name = 'NetworkUnavailableError';

  constructor(
    message?: string,
    /** Whether a write began with a connection and lost it. */
    readonly mayHaveReachedServer = false,
  ) {
    super(mayHaveReachedServer ? (message ?? MAY_HAVE_GONE_THROUGH) : unreachable(message ?? 'No connection'));
  }
}

export class RequestTimeoutError extends Error {
  override name = 'RequestTimeoutError';

  constructor(readonly mayHaveReachedServer: boolean) {
    super(
      mayHaveReachedServer
        ? MAY_HAVE_GONE_THROUGH
        : 'No answer from Marevo in time. Check your connection and try again.',
    );
  }
}

/** The device itself has kept a write back: nothing was sent. */
export class NotSentError extends Error {
  override name = 'NotSentError';
}

/** Refused on the device while it is offline. */
export class OfflineAuthoritativeActionError extends NotSentError {
  override name = 'OfflineAuthoritativeActionError';

  constructor(action = 'this action') {
    super(unreachable(`No connection — cannot ${action}. Try again when you're back online.`));
  }
}

/**
 * The app serves somebody else by now than when the call was made. A write may have been done all the same, but the app
 * doesn't look for it: it would read, and perhaps change, what belongs to the next customer.
 */
export class SessionChangedError extends Error {
  override name = 'SessionChangedError';
}

/** The session has ended before anything was sent. The user who tapped has left, and need not be told. */
export class LeftUnsentError extends NotSentError {
  override name = 'LeftUnsentError';
}

/** Whether a call has ended with its session. */
export const isLeftBehind = (error: unknown): boolean =>
  error instanceof SessionChangedError || error instanceof LeftUnsentError;
