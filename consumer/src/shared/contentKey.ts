/**
 * A key made of all that a report says: the same report gets the same key, also after the app was closed, and one that
 * differs in a single letter gets another. Not for secrets.
 */
export function contentKey(...parts: string[]): string {
  let one = 0xdeadbeef;
  let other = 0x41c6ce57;
  // The lengths keep "ab" + "c" apart from "a" + "bc".
  for (const letter of parts.map((part) => `${part.length}:${part}`).join('')) {
    const code = letter.codePointAt(0) ?? 0;
    one = Math.imul(one ^ code, 2654435761);
    other = Math.imul(other ^ code, 1597334677);
  }
  one = Math.imul(one ^ (one >>> 16), 2246822507) ^ Math.imul(other ^ (other >>> 13), 3266489909);
  other = Math.imul(other ^ (other >>> 16), 2246822507) ^ Math.imul(one ^ (one >>> 13), 3266489909);
  return [one, other].map((half) => (half >>> 0).toString(16).padStart(8, '0')).join('');
}
