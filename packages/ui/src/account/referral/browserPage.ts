// The account screens also run as a web page. A phone has neither an address nor this storage, and a browser may
// refuse the storage: then there is nothing to read, and writing does nothing.

/** A value of the page address's query. */
export function pageQuery(key: string): string | undefined {
  const query: unknown = globalThis.location?.search;
  return typeof query === 'string' ? (new URLSearchParams(query).get(key) ?? undefined) : undefined;
}

export const pageStorage = {
  get(key: string): string | undefined {
    try {
      return globalThis.localStorage?.getItem(key) ?? undefined;
    } catch {
      return undefined;
    }
  },
  set(key: string, value: string): void {
    try {
      globalThis.localStorage?.setItem(key, value);
    } catch {}
  },
  remove(key: string): void {
    try {
      globalThis.localStorage?.removeItem(key);
    } catch {}
  },
};
