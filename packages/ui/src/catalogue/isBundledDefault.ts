/** Whether the server's picture is the one that the app carries itself. */
export function isBundledDefault(address?: string | null, defaultPath?: string, baseUrl?: string): boolean {
  if (!address || !defaultPath) return false;
  return address === defaultPath || (Boolean(baseUrl) && address === baseUrl?.replace(/\/$/, '') + defaultPath);
}
