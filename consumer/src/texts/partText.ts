const MAX_LENGTH = 80;

/** What sellers write where they know nothing. */
const PLACEHOLDER =
  /^(?:unknown|not sure|not known|n\/?a|none|any|all|universal|various|multiple|all models|all years|any vehicle|any model|fits all|[-?]+)$/i;

/** A text that belongs into no fact: markup and control characters. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: these are looked for
const FORBIDDEN = /[<>\u0000-\u001f\u007f]/;

/** What a fact of a vehicle part says, if it says anything. */
export function partText(value: unknown): string | undefined {
  if (typeof value !== 'string') return undefined;
  const text = value.trim().replace(/\s+/g, ' ');
  return text === '' || text.length > MAX_LENGTH || PLACEHOLDER.test(text) || FORBIDDEN.test(text) ? undefined : text;
}

/** Whether what is written on the old part is what the seller states. */
export function compareMarking(stated: unknown, typed: unknown): 'SAME' | 'DIFFERENT' | 'CHECK' {
  const [one, other] = [partText(stated), partText(typed)];
  if (!one || !other) return 'CHECK';
  return one.toLowerCase() === other.toLowerCase() ? 'SAME' : 'DIFFERENT';
}
