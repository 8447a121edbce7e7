/**
 * For `isDone` of something new that takes no request key: true once the list holds an entry like it that was not there
 * before. Until then nobody knows, since it may still arrive.
 */
export function addedSince<Entry>(before: readonly Entry[] | null | undefined, idOf: (entry: Entry) => string) {
  const known = before && new Set(before.map(idOf));
  return (now: readonly Entry[] | null | undefined, isLike: (entry: Entry) => boolean): true | 'unknown' =>
    (known && now?.some((entry) => !known.has(idOf(entry)) && isLike(entry))) || 'unknown';
}
