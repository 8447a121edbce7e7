/** Answers that are secret, that hold a link for a short time only, or that mislead once they are old. */
const NEVER_KEPT = [
  /\/auth\//,
  /\/mfa\//,
  /\/otp/,
  /signed/,
  /\/files?\//,
  /live-map/,
  /tracking/,
  /\/exports?\//,
  /audit-export/,
  /\/health$/,
  /\/challenge/,
  /\/recruitment\//,
  /^\/merchants\/wholesale\/(wholesalers|sectors|compare|shopping-lists)([/?]|$)/,
  /^\/merchants\/wholesale\/purchase-orders\/[^/]+\/(quote|reorder-preview)(\?|$)/,
  /^\/pudo-partners\/nodes\/stations\/[^/]+\/assisted-orders([/?]|$)/,
];

export const isOfflineCacheablePath = (path: string): boolean => !NEVER_KEPT.some((pattern) => pattern.test(path));
