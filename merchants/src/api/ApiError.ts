/** An answer of the platform API outside 200 to 299, or a call that the app itself refuses. */
export class ApiError extends Error {
  override readonly name = 'ApiError';

  constructor(
    readonly status: number,
    message: string,
    /** The parsed answer, when it is a record or a list. */
    readonly body?: unknown,
  ) {
    super(message);
  }
}
