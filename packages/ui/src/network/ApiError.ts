import { IT_MAY_HAVE_GONE_THROUGH } from './networkErrors';

/** An answer of the platform API that is no success, or a call that the app itself refuses. */
export class ApiError extends Error {
  override readonly name = 'ApiError';

  constructor(
    readonly status: number,
    message: string,
    /** The parsed answer, when it is a record or a list. */
    readonly body: object | null = null,
  ) {
    super(message);
  }
}

/** The server, or something on the way to it, failed without a word about what became of the call. */
export class NoReasonError extends ApiError {
  constructor(
    status: number,
    readonly mayHaveReachedServer: boolean,
    body?: object | null,
  ) {
    super(status, `Marevo could not answer. ${mayHaveReachedServer ? IT_MAY_HAVE_GONE_THROUGH : 'Try again.'}`, body);
  }
}
