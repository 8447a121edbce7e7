/** The text of an answer as JSON; `undefined` when it is none, as an empty text or a page of a proxy. */
export function readJson(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

/** The body of a refusal, when it is a record or a list. */
export const errorBody = (value: unknown): object | undefined =>
  typeof value === 'object' && value !== null ? value : undefined;
