/** What a client may read beside the text: `code`, `name`, `field`, `reason` and the like. */
type Details = Record<string, unknown>;

/** Throw it to refuse a call. Some clients read the text from `message`, others from `error`, so both carry it. */
export class Refusal extends Error {
  readonly body: Details;

  constructor(
    readonly status: number,
    message: string,
    details: Details = {},
  ) {
    super(message);
    this.body = { message, error: message, ...details };
  }
}
