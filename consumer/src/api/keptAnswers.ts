/** Money, offers and advice change quickly, so an older answer from the phone would mislead. */
const ALWAYS_LIVE_PATHS = [
  /^\/consumer\/instalments\//,
  /^\/consumer\/repeat-products$/,
  /^\/consumer\/home\/recommendations(\?|$)/,
  /^\/consumer\/assets\/selling\/listings(\/[^?]*)?(\?|$)/,
  /^\/consumer\/payment-methods\/available$/,
  /^\/consumer\/assets\/deals\/[^/?]+(\/checkout|\/payments\/[^/?]+)?(\?|$)/,
  /^\/consumer\/assets\/selling\/deals\/[^/?]+\/proceeds(\?|$)/,
  /^\/consumer\/orders\/[^/]+\/payment$/,
];

/** Whether a GET of this path is never answered from the device. */
export const isAlwaysLive = (path: string): boolean => ALWAYS_LIVE_PATHS.some((pattern) => pattern.test(path));

/** The lists of discovery, each with the field that holds it. */
const LIST_FIELDS: Partial<Record<string, string>> = {
  '/consumer/search': 'results',
  '/consumer/assets/search': 'results',
  '/consumer/c2c/listings': 'items',
  '/consumer/listings': 'listings',
  '/consumer/restaurants': 'restaurants',
};

/** Whether a kept answer may be shown offline. An empty list may not: it would say that there is nothing to buy. */
export function acceptCachedDiscoveryAnswer(path: string, kept: unknown): boolean {
  const field = LIST_FIELDS[path.split('?', 1)[0] ?? ''];
  if (field === undefined) return true;
  const list = (kept as Record<string, unknown> | null)?.[field];
  return Array.isArray(list) && list.length > 0;
}
