const ASSISTED_PUBLIC_PATHS = /^\/(wards|catalogue\/tree|categories)(\?|$)/;

/** A "." or ".." segment, or a character that servers or the phone may read as one or drop on the way. */
const MISLEADING = /\/\.{1,2}(\/|$)|[\\#\t\r\n]|%(2f|2e|5c)/i;

/** Whether anybody may read this. During an assisted session, such reads go out without the agent's token. */
export const isPublicRead = (method: string, path: string): boolean =>
  method === 'GET' && ASSISTED_PUBLIC_PATHS.test(path);

/** Whether an agent may make this call for a customer. */
export function isOpenToAssisted(method: string, path: string): boolean {
  const beforeQuery = path.split('?', 1)[0] ?? '';
  return isPublicRead(method, path) || (path.startsWith('/consumer/') && !MISLEADING.test(beforeQuery));
}
