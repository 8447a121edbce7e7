export interface CallOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** Any JSON value. */
  body?: unknown;
  /** Of a merchant's call; an agent's takes none. */
  headers?: Record<string, string>;
  /** Set by the client alone, on the one repetition after the user has met the server's challenge. */
  challenged?: boolean;
}
