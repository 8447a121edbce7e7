/**
 * A path with its ids put in as single segments: path`/consumer/orders/${orderId}/pay`. An id that would lead to another
 * path is refused before anything is sent.
 */
export function path(parts: TemplateStringsArray, ...ids: (string | number)[]): string {
  return parts.reduce((text, part, index) => text + segment(ids[index - 1] ?? '') + part);
}

function segment(id: string | number): string {
  const text = String(id);
  if (text === '.' || text === '..') throw new Error('This link is not valid. Open the page again.');
  return encodeURIComponent(text);
}

/** The "?" part of a path: keys in their order, without those whose value is absent or empty. */
export function query(values: Record<string, string | number | boolean | null | undefined>): string {
  const parts = Object.entries(values)
    .filter(([, value]) => value !== undefined && value !== null && value !== '')
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`);
  return parts.length > 0 ? `?${parts.join('&')}` : '';
}
