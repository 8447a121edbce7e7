/** Money, offers and advice of the moment: a kept answer would mislead. */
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
