/** What a client may read beside the text: `code`, `name`, `field`, `reason` and the like. */
type Details = Record<string, unknown>;

/**
 * Below these paths, clients look for the text of a refusal in one field only. Below all others, some look into `error`
 * and some into `message`.
 */
const ONLY_ERROR = /^\/(consumer|merchants|agents\/wholesale-discovery)\b/;
const ONLY_MESSAGE = /^\/agents\b/;

/** Throw it to refuse a call. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    message: string,
    private readonly details: Details = {},
  ) {
    super(message);
  }

  /** The refusal as the clients of this path read it. */
  bodyAt(path: string): Details {
    const { message } = this;
    return {
      ...(!ONLY_ERROR.test(path) && { message }),
      ...((ONLY_ERROR.test(path) || !ONLY_MESSAGE.test(path)) && { error: message }),
      ...this.details,
    };
  }
}
