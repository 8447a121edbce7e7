/**
 * Whether the server has refused a write for good: nothing was done, and the user may change it and send it anew.
 * Anything else (no answer, a time-out, 408, 429, a 5xx) leaves the outcome open: read the state first, and send again
 * only under the same request key.
 */
export function isDefiniteRefusal(error: unknown, passing: readonly number[] = []): boolean {
  const status = error instanceof Error && 'status' in error ? Number(error.status) : 0;
  return status >= 400 && status < 500 && ![408, 429, ...passing].includes(status);
}
