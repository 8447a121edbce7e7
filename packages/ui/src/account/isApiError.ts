/** An answer of the server other than 2xx. */
export interface RefusedCall extends Error {
  status: number;
  /** The parsed answer. */
  body?: { code?: unknown; field?: unknown } | null;
}

/** False for a failure without an answer. */
export function isApiError(error: unknown): error is RefusedCall {
  return error instanceof Error && 'status' in error && typeof error.status === 'number';
}
