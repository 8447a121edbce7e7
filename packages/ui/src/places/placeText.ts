/** The parts of an address in one line, none of them twice. */
export function placeText(...parts: readonly unknown[]): string {
  const kept = new Map<string, string>();
  for (const part of parts) {
    const text = typeof part === 'string' ? part.trim() : '';
    const same = text.toLocaleLowerCase();
    if (text && !kept.has(same)) kept.set(same, text);
  }
  return [...kept.values()].join(', ');
}
