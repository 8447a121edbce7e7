const SCHEME = /^https?:\/\//i;

/** Hosts that only the local network reaches; they have no certificate. */
const PRIVATE_HOST =
  /^(localhost|[^.]+\.local|(10|127)(\.\d+){3}|192\.168(\.\d+){2}|172\.(1[6-9]|2\d|3[01])(\.\d+){2})$/i;

/**
 * The address with a scheme and without "/" at its end, or an empty text. Calls carry the user's token, so only a
 * private address may do without encryption.
 */
export function normaliseServerAddress(text: string): string {
  const typed = text
    .trim()
    .replace(/[\s/]+$/, '')
    .replace(/^https?:$/i, '');
  if (!typed || /^https:\/\//i.test(typed)) return typed;
  const address = typed.replace(SCHEME, '');
  if (!isPrivate(address)) return `https://${address}`;
  return SCHEME.test(typed) ? typed : `http://${address}`;
}

function isPrivate(address: string): boolean {
  try {
    return PRIVATE_HOST.test(new URL(`http://${address}`).hostname);
  } catch {
    return false;
  }
}
