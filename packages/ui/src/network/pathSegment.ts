/** An id as one segment of a path. Ids come from the server and from links: one that leads elsewhere is refused. */
export function pathSegment(id: string | number): string {
  const text = String(id);
  if (['', '.', '..'].includes(text)) throw new Error('This link is not valid. Open the page again.');
  return encodeURIComponent(text);
}
