export interface CallOptions {
  method?: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  /** Any JSON value. */
  body?: unknown;
  /** Only for a merchant's call: an agent's sends none of them. */
  headers?: Record<string, string>;
  /**
   * Set by the client when it repeats a call after the user has met the server's challenge, so that it doesn't ask
   * twice.
   */
  challenged?: boolean;
}
