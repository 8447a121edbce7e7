import { pathSegment } from '../network/pathSegment';

/**
 * A path with its ids put in as single segments: path`/consumer/orders/${orderId}/pay`. An id that would lead to another
 * path is refused before anything is sent.
 */
export function path(parts: TemplateStringsArray, ...ids: (string | number)[]): string {
  return parts.reduce((text, part, index) => text + pathSegment(ids[index - 1] ?? '') + part);
}

type QueryValues = Record<string, string | number | boolean | null | undefined>;

/**
 * The "?" part of a path: keys in their order, without those whose value is absent or empty. What stands in `always`
 * comes first, even when it is empty.
 */
export const query = (values: QueryValues, always: Record<string, string> = {}): string =>
  joined([...Object.entries(always), ...given(values)], encodeURIComponent);

/**
 * The "?" part as a form writes it: a space becomes "+". The keys in `kept` stay in their place also when they are
 * empty.
 */
export const formQuery = (values: QueryValues, kept: readonly string[] = []): string =>
  joined(given(values, kept), formEncoded);

const given = (values: QueryValues, kept: readonly string[] = []) =>
  Object.entries(values).filter(([key, value]) => kept.includes(key) || (value ?? '') !== '');

function joined(pairs: [string, unknown][], encode: (text: string) => string): string {
  // Typed text may end in half an emoji, which can't be encoded.
  const part = (value: unknown) => encode(String(value).replace(/[\ud800-\udfff]/gu, '\ufffd'));
  const parts = pairs.map(([key, value]) => `${part(key)}=${part(value)}`);
  return parts.length > 0 ? `?${parts.join('&')}` : '';
}

const formEncoded = (text: string) =>
  encodeURIComponent(text)
    .replace(/%20/g, '+')
    .replace(/[!'()~]/g, (letter) => `%${letter.charCodeAt(0).toString(16).toUpperCase()}`);
