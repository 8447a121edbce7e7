/** Joins a server path to the server's address; anything else is an address already. */
export function serverAddressOf(path: string, baseUrl: string): string {
  const isServerPath = path.startsWith('/') && !path.startsWith('//');
  return isServerPath ? baseUrl.replace(/\/$/, '') + path : path;
}
